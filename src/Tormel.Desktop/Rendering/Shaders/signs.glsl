// Arrows, discs, rings and pictures on the sides of a block.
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
    // A fraction tells more: from an eighth on it is a ball, from a quarter on the front stays empty.
    float more = fract(arrow);
    if (side.z < highest)
    {
        // On a ball the arrows of two sides would run into each other.
        float scale = mod(more, 0.25) > 0.1 ? 0.72 : 1.0;
        return toArrow(flatPoint / scale) * scale;
    }
    if (localNormal.z < 0.0)
        return abs(middle - 0.15) - 0.045;
    return more > 0.2 ? 1.0 : middle - 0.185;
}

float lookAt(float depth, vec2 offset) { return step(depth, texture(shadowMap, shadowPoint.xy + offset).r); }
