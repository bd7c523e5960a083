#version 330
in vec3 worldPoint;
in vec3 worldNormal;
in vec3 localPoint;
in vec3 localNormal;
in vec3 shadowPoint;
flat in vec3 size;
flat in float arrow;
flat in vec4 flashColor;
flat in vec4 arrowPaint;
in vec4 paint;
in vec3 fromMiddle;
in vec3 localRay;
flat in vec3 localUp;
flat in vec4 signData;
flat in vec4 signPaint;
flat in vec4 fillPaint;

out vec4 result;

uniform vec3 eye;
uniform vec3 light;
uniform vec3 up;
uniform vec3 outwards;
uniform vec3 keyColor;
uniform vec3 skyColor;
uniform vec3 groundColor;

// Distance tint: colour and strength; depth is measured along the view from the pile's middle.
uniform vec4 haze;
uniform vec4 hazePlane;

// From where mist begins behind the pile (0) to where it hides everything (1).
uniform vec4 mistPlane;

uniform sampler2D shadowMap;
uniform int shadowReach;
uniform float shadowSpread;
uniform float shadowBias;

// Which cells are taken, z slices side by side.
uniform sampler2D cells;
uniform vec3 cellCount;
uniform mat4 toCells;

// What the surface is made of.
uniform vec4 gloss;      // power and strength of a sharp and of a wide highlight
uniform vec4 surface;    // rim light, mirrored sky, light that shines through, own glow
uniform vec4 structure;  // wood grain, fuzz, bubbles, opacity
uniform float fibres;      // how rough the fuzz is where they are seen one by one
uniform float shell;       // how solid the glints of a clear thing stay
uniform float open;        // share of all shade that it is spared
uniform sampler2D signs;   // pictures in rows of twelve, as many as are in use
uniform float tubes;      // lamps along the edges of a dark block
uniform sampler2D skyPicture;
uniform vec2 pictureSize;

// Blocks that shine on others: middle and brightness, half size, colour.
uniform vec4 glowPlace[2];
uniform vec3 glowReach[2];
uniform vec3 glowColor[2];

// How far a point lies towards the light: large piles are darker at their foot.
uniform vec4 rise;

#include "signs.glsl"

float litShare()
{
    if (shadowPoint.z > 1.0)
        return 1.0;
    vec2 texel = shadowSpread / vec2(textureSize(shadowMap, 0));
    float depth = shadowPoint.z - shadowBias;
    // Most places are wholly lit or wholly in the dark: five looks tell, and only an edge needs the rest.
    int reach = shadowReach;
    float ends = float(reach);
    float first = lookAt(depth, vec2(0.0))
        + lookAt(depth, texel * vec2(ends, ends)) + lookAt(depth, texel * vec2(-ends, ends))
        + lookAt(depth, texel * vec2(ends, -ends)) + lookAt(depth, texel * vec2(-ends, -ends));
    if (first < 0.5 || first > 4.5)
        return first * 0.2;
    float sum = 0.0;
    for (int x = -reach; x <= reach; x++)
        for (int y = -reach; y <= reach; y++)
            sum += lookAt(depth, texel * vec2(x, y));
    float width = float(reach * 2 + 1);
    return sum / (width * width);
}

float taken(vec3 world)
{
    vec3 p = (toCells * vec4(world, 1.0)).xyz;
    p.xy = clamp(p.xy, vec2(0.5), cellCount.xy - 0.5);
    float z = clamp(p.z - 0.5, 0.0, cellCount.z - 1.001);
    float slice = floor(z);
    vec2 at = vec2(p.x + slice * cellCount.x, p.y) / vec2(cellCount.x * cellCount.z, cellCount.y);
    return mix(texture(cells, at).r, texture(cells, at + vec2(1.0 / cellCount.z, 0.0)).r, z - slice);
}

#include "materials.glsl"

void main()
{
    vec3 normal = normalize(worldNormal);
#ifdef RICH
    if (fibres > 0.0)
    {
        vec3 p = localPoint * 20.0;
        normal = normalize(normal + (vec3(noise(p), noise(p + 19.0), noise(p + 37.0)) - 0.5) * 0.3 * fibres);
    }
#endif
    vec3 view = normalize(eye - worldPoint);
    vec3 halfway = normalize(view + light);
    float lit = litShare();

    float shade = 1.0;
    if (cellCount.x > 0.0)
    {
        // Looking a little behind the surface also deepens sides that have many blocks behind them.
        vec3 start = worldPoint - outwards;
        shade = 1.0 - 0.62 * taken(start + normal * 0.55) - 0.34 * taken(start + normal * 1.35);
        shade = clamp(shade * 1.06, 0.22, 1.0);
    }

    shade = mix(shade, 1.0, open);
    lit = mix(lit, 1.0, open);

    vec3 base = paint.rgb;
#ifdef RICH
    if (structure.x > 0.0)
        base = withGrain(base);
    if (tubes > 0.0)
        base = withTubes(base);
#endif
    float wet = 0.0;
#ifdef PAINT
    if (arrow < 0.0)
        base = withPaint(base, wet);
#endif
    if (signData.z > 0.0)
    {
        float height = dot(localPoint, strongest(localUp)) + 0.5;
        float edge = fwidth(height);
        base = mix(base, fillPaint.rgb, 1.0 - smoothstep(signData.z - edge, signData.z + edge, height));
    }
    if (signData.w < 0.0)
    {
        // The middle one of the three distances to the sides tells how far the nearest edge is.
        vec3 deep = size * 0.5 - abs(localPoint);
        float toEdge = deep.x + deep.y + deep.z - min(deep.x, min(deep.y, deep.z)) - max(deep.x, max(deep.y, deep.z));
        float blur = fwidth(toEdge);
        float line = 1.0 - smoothstep(0.0, 0.035 + blur, abs(toEdge + signData.w) - 0.002);
        base = mix(base, arrowPaint.rgb, 1.0 - smoothstep(-blur, blur, toEdge + signData.w));
        base *= 1.0 - 0.3 * line;
    }
    vec3 albedo = base;
    float mark = 0.0;
    float card = 1.0;
    if (arrow > 0.0)
    {
        float pixel;
        float distance = toSign(pixel);
        // A hollow arrow is an outline of the full one.
        if (arrow > 1.5 && arrow < 2.5)
            distance = max(distance, -distance - 0.045);
        float groove = 1.0 - smoothstep(0.03 - pixel, 0.03 + pixel, distance);
        mark = (1.0 - smoothstep(-pixel, pixel, distance)) * arrowPaint.a;
        // The groove in the block's own colour keeps white readable on amber.
        albedo = mix(base, base * base * 0.62 + base * 0.10, groove * 0.72 * arrowPaint.a);
        albedo = mix(albedo, arrowPaint.rgb, mark);
    }
    if (signData.x > 0.0)
    {
        bool inBadge = arrow > 2.5;
        vec3 side = abs(localNormal);
        float highest = max(side.x, max(side.y, side.z));
        bool isEnd = side.z == highest;
        vec4 picture = pictureAt(localPoint + (inBadge && !isEnd ? vec3(0.0, 0.0, 0.06) : vec3(0.0)), signData.y);
        // The narrow sides of a card would show slices of its picture.
        if (highest < 0.9 || (signData.w > 0.5 && !isEnd))
            picture.a = 0.0;
        albedo = signData.w > 0.5 ? picture.rgb : mix(albedo, picture.rgb, picture.a);
        if (signData.w > 0.5)
            card = picture.a;
        mark = max(mark, picture.a);
    }

    float across = 1.0 - clamp(dot(normal, view), 0.0, 1.0);
    float plain = 1.0 - mark;
    // Light that comes through softens the side away from the lamp.
    float facing = max((dot(normal, light) + surface.z * 0.5) / (1.0 + surface.z * 0.5), 0.0);
    vec3 ambient = mix(groundColor, skyColor, smoothstep(-1.0, 1.0, dot(normal, up)));
    ambient *= 1.0 + clamp(dot(rise.xyz, worldPoint) + rise.w, -0.26, 0.1);
    vec3 bounce = base * (1.0 - shade) * 0.22;
    vec3 color = albedo * (ambient * mix(shade, 1.0, mark * 0.45) + keyColor * facing * mix(lit, 1.0, mark * 0.18) + bounce);
    color += albedo * mark * 0.16;
    // Painted shade is never dull: it keeps the strongest part of the colour, so that amber doesn't turn brown.
    float pale = min(base.r, min(base.g, base.b));
    color += base * (base - pale) * plain * (1.0 - lit * min(facing * 2.0, 1.0)) * 0.3;
    color += (albedo * 0.6 + 0.04 * plain) * across * across * structure.y * shade;

#ifdef RICH
    if (structure.z > 0.0)
        color += (base * 0.5 + 0.12) * bubbles(view) * structure.z * plain;
    if (structure.w < 1.0)
    {
        // Clear blocks bend the sky behind the pile and let nothing else through, so a pile stays easy to read.
        vec2 bend = (normal - view * dot(normal, view)).xy * 0.07 + localPoint.xy * 0.02;
        vec3 behind = pow(texture(skyPicture, gl_FragCoord.xy / pictureSize + bend).rgb, vec3(2.2));
        vec2 far = farSide();
        vec3 through = (behind * mix(base, vec3(1.0), 0.08) * 1.25 + base * 0.2) * far.x;
        through = mix(through, base * 1.3 + 0.1, far.y * 0.75);
        color = mix(color, through * mix(shade, 1.0, 0.5), (1.0 - structure.w) * plain * (1.0 - across * 0.6));
    }
    if (surface.z > 0.0)
    {
        // Light gathers on the side away from the lamp.
        float gathered = smoothstep(-0.1, 0.75, -dot(fromMiddle, light));
        color += base * surface.z * (gathered * 0.9 + across * 0.35) * mix(shade, 1.0, 0.4) * plain;
    }
    if (surface.y > 0.0)
    {
        // A horizon in the mirrored sky makes metal look like metal.
        float height = dot(reflect(-view, normal), up);
        // Below the horizon it has no hue: a pink ground would make silver brown.
        vec3 ground = vec3(dot(groundColor, vec3(0.33))) * vec3(0.62, 0.66, 0.74);
        vec3 mirrored = mix(ground, skyColor * 1.25, smoothstep(-0.25, 0.35, height));
        mirrored += keyColor * smoothstep(0.55, 0.95, height) * 0.55;
        color = mix(color, mirrored * mix(base * 1.5 + 0.05, vec3(1.0), across * across) * mix(shade, 1.0, 0.35), surface.y * plain);
    }
#endif
#if defined(RICH) || defined(GLOWING)
    color += base * surface.w * plain;
    if (surface.w > 0.0)
        for (int i = 0; i < 2; i++)
        {
            vec3 away = max(abs(worldPoint - glowPlace[i].xyz) - glowReach[i], 0.0);
            float near = glowPlace[i].w / (1.0 + 2.2 * dot(away, away));
            color += (base * 0.5 + 0.25) * glowColor[i] * glowColor[i] * near;
        }
#endif

    float shine = max(dot(normal, halfway), 0.0);
    float highlight = (pow(shine, gloss.x) * gloss.y + pow(shine, gloss.z) * gloss.w) * lit;
    // A flat side that faces the lamp would flash as a whole and drown its arrow; on a curve a glint stays small.
    highlight *= mix(0.35, 1.0, smoothstep(0.0, 0.004, length(fwidth(worldNormal))));
    color += highlight * (1.0 - mark * 0.7 + wet * 1.5);
    color += pow(across, 4.0) * skyColor * surface.x * shade;

    float away = dot(hazePlane.xyz, worldPoint) + hazePlane.w;
    color = mix(color, haze.rgb, haze.a * smoothstep(-1.0, 1.0, away));
    color = mix(color, haze.rgb, clamp(dot(mistPlane.xyz, worldPoint) + mistPlane.w, 0.0, 1.0));
    color /= 1.0 + max(color - 0.8, 0.0) * 0.6;
    color = mix(pow(color, vec3(1.0 / 2.2)), flashColor.rgb, flashColor.a);
    if (signData.w > 0.5)
        color = mix(pow(albedo, vec3(1.0 / 2.2)), flashColor.rgb, flashColor.a);
    float solid = paint.a * card;
#ifdef RICH
    // Glints and the outline of ice and slime stay solid.
    if (signData.w < 0.5)
        solid = clamp(solid + shell * (highlight * 0.8 + pow(across, 2.5) * 0.55 + mark), 0.0, 1.0);
#endif
    result = vec4(color, solid);
}
