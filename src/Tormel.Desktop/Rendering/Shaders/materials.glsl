// What a surface can be made of. Only the blocks that need it are drawn with the dear ones.
#ifdef RICH
float random(vec3 p)
{
    p = fract(p * 0.1031);
    p += dot(p, p.zyx + 31.32);
    return fract((p.x + p.y) * p.z);
}

float noise(vec3 p)
{
    vec3 cell = floor(p), at = p - cell;
    at = at * at * (3.0 - 2.0 * at);
    vec2 e = vec2(0.0, 1.0);
    vec4 low = vec4(random(cell), random(cell + e.yxx), random(cell + e.xyx), random(cell + e.yyx));
    vec4 high = vec4(random(cell + e.xxy), random(cell + e.yxy), random(cell + e.xyy), random(cell + e.yyy));
    vec4 flat_ = mix(low, high, at.z);
    vec2 line = mix(flat_.xz, flat_.yw, at.x);
    return mix(line.x, line.y, at.y);
}

// Rings of a trunk that runs along the block, cut at a slant.
vec3 withGrain(vec3 base)
{
    vec3 p = localPoint + dot(base, vec3(3.1, 7.3, 5.7));
    float radius = length(localPoint.xy * vec2(0.8, 1.1) + vec2(0.75, 0.55)) + noise(p * vec3(1.3, 1.3, 0.5)) * 0.5;
    float ring = fract(radius * 4.5);
    float line = smoothstep(0.1, 0.9, ring) * (1.0 - smoothstep(0.9, 1.0, ring));
    float fibre = noise(p * vec3(40.0, 40.0, 2.0));
    return base * (1.1 - structure.x * (0.3 * line + 0.14 * fibre));
}

// Small pockets of air at three depths below the surface.
float bubbles(vec3 view)
{
    float sum = 0.0;
    for (int i = 1; i <= 3; i++)
    {
        vec3 p = (localPoint - localNormal * float(i) * 0.09) * 5.5 + float(i) * 7.7;
        vec3 cell = floor(p);
        vec3 middle = vec3(random(cell), random(cell + 3.3), random(cell + 6.1)) * 0.5 + 0.25;
        float size = 0.07 + 0.13 * random(cell + 9.7);
        float d = length(p - cell - middle);
        sum += (1.0 - smoothstep(size * 0.7, size, d)) * step(0.45, random(cell + 1.9)) * (0.4 + 0.6 * d / size);
    }
    return sum;
}

// The far side of a clear block as seen through it: brightness of its face, and how near its edges are.
vec2 farSide()
{
    vec3 reach = size * 0.5 - 0.03;
    vec3 ray = refract(normalize(localRay), localNormal, 0.78);
    vec3 steps = (sign(ray) * reach - localPoint) / (ray + 1e-5);
    float far = min(steps.x, min(steps.y, steps.z));
    vec3 place = abs(localPoint + ray * far) / reach;
    float highest = max(place.x, max(place.y, place.z));
    float second = place.x + place.y + place.z - highest - min(place.x, min(place.y, place.z));
    float face = far == steps.x ? 0.82 : far == steps.y ? 1.12 : 0.96;
    return vec2(face, smoothstep(0.78, 0.9, second) * (1.0 - smoothstep(0.93, 1.0, second) * 0.6));
}

// Thin lamps a little inside each edge, in a soft glow of their own.
vec3 withTubes(vec3 base)
{
    vec3 deep = size * 0.5 - abs(localPoint);
    float lowest = min(deep.x, min(deep.y, deep.z));
    float toEdge = deep.x + deep.y + deep.z - lowest - max(deep.x, max(deep.y, deep.z));
    float away = abs(toEdge - 0.105);
    float blur = fwidth(toEdge);
    float tube = 1.0 - smoothstep(0.022, 0.03 + blur, away);
    return mix(base * (0.13 + 0.3 * exp(-away * 16.0)) + vec3(0.006, 0.004, 0.02), base * 1.25 + 0.12, tube);
}

#endif

#ifdef PAINT
// White clay above the level of the paint, with a wet, bright line between them.
vec3 withPaint(vec3 base, out float wet)
{
    vec3 p = localPoint;
    float level = -arrow - 0.001;
    float ripple = sin(p.x * 8.0 + p.z * 5.0) * 0.6 + sin(p.x * 13.0 - p.z * 11.0 + 1.7) * 0.4;
    float above = p.y - level - ripple * 0.03 * smoothstep(0.0, 0.1, level);
    float pixel = fwidth(p.y) + 1e-4;
    float dry = smoothstep(-pixel, pixel, above);
    float light = dot(base, vec3(0.3, 0.59, 0.11));
    vec3 clay = vec3(0.76, 0.73, 0.89) * (0.62 + 0.38 * light);
    // The line throws a thin shade on the clay over it.
    clay *= 1.0 - 0.3 * (1.0 - smoothstep(0.0, 0.05, above)) * step(0.0001, level);
    wet = (1.0 - dry) * smoothstep(-0.075, -0.02, above);
    return mix(base * (1.0 + 0.45 * wet) + 0.10 * wet, clay, dry);
}
#endif
