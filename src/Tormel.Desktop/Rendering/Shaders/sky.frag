#version 330
in vec2 at;
out vec4 result;

uniform vec2 window;       // in units of 1/800 of a 1280 x 800 window
uniform vec3 gradient[4];  // from the top
uniform float glow;
uniform float cloudAlpha;
uniform float starAlpha;
uniform vec4 clouds[6];    // place as shares of the window, size, alpha
uniform vec4 cubes[6];     // place as shares of the window, size, turn
uniform vec3 cubeColors[6];
uniform float cubeAlpha;
uniform float cubeRoundness;
uniform float drift;
uniform vec2 middle;       // where the pile is, as shares of the window

float random(vec2 p)
{
    vec3 q = fract(vec3(p.xyx) * 0.1031);
    q += dot(q, q.yzx + 33.33);
    return fract((q.x + q.y) * q.z);
}

vec3 backdrop(float y)
{
    vec3 color = mix(gradient[0], gradient[1], clamp(y / 0.42, 0.0, 1.0));
    color = mix(color, gradient[2], clamp((y - 0.42) / 0.34, 0.0, 1.0));
    return mix(color, gradient[3], clamp((y - 0.76) / 0.24, 0.0, 1.0));
}

float toBox(vec2 p, vec2 half_, float radius)
{
    vec2 d = abs(p) - half_ + radius;
    return length(max(d, 0.0)) + min(max(d.x, d.y), 0.0) - radius;
}

// Five balls on a flat foot.
float toCloud(vec2 p)
{
    float d = toBox(p - vec2(5.0, 24.0), vec2(127.0, 20.0), 20.0);
    d = min(d, length(p - vec2(-90.0, 10.0)) - 34.0);
    d = min(d, length(p - vec2(-48.0, -10.0)) - 48.0);
    d = min(d, length(p - vec2(8.0, -30.0)) - 62.0);
    d = min(d, length(p - vec2(66.0, -6.0)) - 46.0);
    return min(d, length(p - vec2(104.0, 14.0)) - 30.0);
}

float soft(float distance, float blur) { return 1.0 - smoothstep(-blur * 1.7, blur * 1.7, distance); }

float stars(vec2 p)
{
    vec2 tile = floor(p / 62.0);
    vec2 place = (vec2(random(tile), random(tile + 71.0)) * 0.9 + 0.05) * 62.0;
    float radius = 0.5 + random(tile + 13.0) * 1.1;
    float shine = random(tile + 29.0) * 0.63 + 0.23;
    float share = 1.0 - smoothstep(radius - 0.4, radius + 0.6, length(p - tile * 62.0 - place));
    return share * shine * step(random(tile + 5.0), 0.72);
}

void main()
{
    vec2 share = vec2(at.x, 1.0 - at.y);
    vec2 p = share * window;
    vec3 color = backdrop(share.y);

    float away = length(p - middle * window) / (window.y * 0.62);
    float halo = away < 0.45 ? mix(1.0, 0.431, away / 0.45) : mix(0.431, 0.0, min((away - 0.45) / 0.55, 1.0));
    color = mix(color, vec3(1.0), halo * glow);

    for (int i = 0; i < 6; i++)
    {
        vec4 cloud = clouds[i];
        vec2 q = (p - cloud.xy * window - vec2(drift * cloud.z, 0.0)) / cloud.z;
        float blur = cloud.z > 1.5 ? 7.0 : cloud.z > 0.8 ? 5.0 : 3.0;
        color = mix(color, vec3(1.0), soft(toCloud(q), blur / cloud.z) * cloud.w * cloudAlpha);
    }
    for (int i = 0; i < 6; i++)
    {
        vec4 cube = cubes[i];
        vec2 q = p - cube.xy * window;
        float s = sin(cube.w), c = cos(cube.w);
        q = vec2(c * q.x + s * q.y, c * q.y - s * q.x);
        float d = toBox(q, vec2(cube.z * 0.5), cube.z * 0.5 * cubeRoundness);
        color = mix(color, cubeColors[i], soft(d, cube.z * 0.115) * cubeAlpha);
    }
    if (starAlpha > 0.0 && share.y < 0.6)
        color = mix(color, vec3(1.0), stars(p) * starAlpha);

    // A little noise keeps the long gradients free of steps.
    float noise = random(gl_FragCoord.xy) + random(gl_FragCoord.yx + 17.0) - 1.0;
    result = vec4(color + noise / 255.0, 1.0);
}
