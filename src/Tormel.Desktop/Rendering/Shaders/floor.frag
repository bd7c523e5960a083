#version 330
// Only the shade that something throws on a floor.
in vec3 shadowPoint;
out vec4 result;

uniform sampler2D shadowMap;
uniform int shadowReach;
uniform float shadowSpread;
uniform float shadowBias;
uniform float strength;
uniform float softness;

void main()
{
    vec2 texel = shadowSpread * softness / vec2(textureSize(shadowMap, 0));
    float sum = 0.0, all = 0.0;
    for (int x = -shadowReach; x <= shadowReach; x++)
        for (int y = -shadowReach; y <= shadowReach; y++)
        {
            float weight = max(0.0, 1.0 - length(vec2(x, y)) / float(shadowReach + 1));
            sum += weight * step(texture(shadowMap, shadowPoint.xy + texel * vec2(x, y)).r, shadowPoint.z - shadowBias);
            all += weight;
        }
    float shade = sum / all * strength;
    result = vec4(vec3(0.075, 0.16, 0.22) * shade, shade);
}
