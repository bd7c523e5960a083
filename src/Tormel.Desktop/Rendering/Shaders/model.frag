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

float toSegment(vec2 p, vec2 a, vec2 b)
{
    vec2 ap = p - a, ab = b - a;
    return length(ap - ab * clamp(dot(ap, ab) / dot(ab, ab), 0.0, 1.0));
}

float toTriangle(vec2 p, vec2 a, vec2 b, vec2 c)
{
    vec2 ab = b - a, bc = c - b, ca = a - c;
    vec2 pa = p - a, pb = p - b, pc = p - c;
    vec2 qa = pa - ab * clamp(dot(pa, ab) / dot(ab, ab), 0.0, 1.0);
    vec2 qb = pb - bc * clamp(dot(pb, bc) / dot(bc, bc), 0.0, 1.0);
    vec2 qc = pc - ca * clamp(dot(pc, ca) / dot(ca, ca), 0.0, 1.0);
    float turn = sign(ab.x * ca.y - ab.y * ca.x);
    vec2 d = min(min(vec2(dot(qa, qa), turn * (pa.x * ab.y - pa.y * ab.x)),
                     vec2(dot(qb, qb), turn * (pb.x * bc.y - pb.y * bc.x))),
                     vec2(dot(qc, qc), turn * (pc.x * ca.y - pc.y * ca.x)));
    return -sqrt(d.x) * sign(d.y);
}

float toArrow(vec2 p)
{
    float shaft = toSegment(p, vec2(-0.215, 0.0), vec2(0.02, 0.0)) - 0.068;
    float head = toTriangle(p, vec2(-0.005, 0.155), vec2(0.225, 0.0), vec2(-0.005, -0.155)) - 0.04;
    return min(shaft, head);
}

vec3 strongest(vec3 v)
{
    vec3 a = abs(v);
    return a.x >= a.y && a.x >= a.z ? vec3(sign(v.x), 0.0, 0.0)
        : a.y >= a.z ? vec3(0.0, sign(v.y), 0.0) : vec3(0.0, 0.0, sign(v.z));
}

// Colour of the picture on this side. It stands upright for the player however the pile is turned.
vec4 pictureAt(vec3 point, float width)
{
    vec3 out_ = strongest(localNormal);
    vec3 top = strongest(localUp * (1.0 - abs(out_)));
    vec3 right = cross(out_, top);
    vec2 p = vec2(dot(point, right), -dot(point, top)) / width + 0.5;
    vec2 dx = dFdx(p), dy = dFdy(p);
    float place = signData.x - 1.0;
    if (place < 0.0 || min(p.x, p.y) < 0.025 || max(p.x, p.y) > 0.975)
        return vec4(0.0);
    vec2 corner = vec2(mod(place, 12.0), floor(place / 12.0));
    vec2 size = vec2(textureSize(signs, 0));
    vec2 cells = vec2(12.0, 12.0 * size.y / size.x);
    vec4 c = textureGrad(signs, (corner + p) / cells, dx / cells, dy / cells);
    c.rgb = pow(c.rgb / max(c.a, 0.01), vec3(2.2)) * signPaint.rgb;
    c.a *= signPaint.a;
    return c;
}

// Distance to the sign on this side of the block: an arrow along the way out, a disc in front, a ring behind.
float toSign(out float pixel)
{
    vec3 side = abs(localNormal);
    // A long block has a longer shaft, not a wider arrow: the head stands in its first cell.
    float extra = size.z - 1.0;
    float along = localPoint.z - extra * 0.5;
    along += clamp(-0.1 - along, 0.0, extra);
    vec2 flatPoint = side.x > side.y ? vec2(along, localPoint.y) : vec2(along, localPoint.x);
    float middle = length(localPoint.xy);
    pixel = max(fwidth(localPoint.x) + fwidth(localPoint.y) + fwidth(localPoint.z), 1e-4) * 0.5;
    float highest = max(side.x, max(side.y, side.z));
    float second = side.x + side.y + side.z - highest - min(side.x, min(side.y, side.z));
    if (highest - second < 0.25)
        return 1.0;
    if (arrow > 2.5)
    {
        if (side.z == highest)
            return localNormal.z > 0.0 ? middle - 0.34 : abs(middle - 0.33) - 0.035;
        float disc = length(flatPoint + vec2(0.06, 0.0)) - 0.31;
        return min(disc, toTriangle(flatPoint, vec2(0.06, 0.215), vec2(0.375, 0.0), vec2(0.06, -0.215)) - 0.04);
    }
    if (side.z < highest)
        return toArrow(flatPoint);
    if (localNormal.z < 0.0)
        return abs(middle - 0.15) - 0.045;
    // A fraction tells that the front stays empty.
    return fract(arrow) > 0.1 ? 1.0 : middle - 0.185;
}

float lookAt(float depth, vec2 offset) { return step(depth, texture(shadowMap, shadowPoint.xy + offset).r); }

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
        float line = smoothstep(0.035 + blur, 0.0, abs(toEdge + signData.w) - 0.002);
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
    color += (base * 0.6 + 0.04) * across * across * structure.y * shade;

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
