#version 330
// The sky behind the scene, with the soft shadow that the pile throws on it.
in vec2 at;
out vec4 result;
uniform sampler2D picture;
uniform vec4 pile;  // middle and radii as shares of the picture

void main()
{
    vec3 color = texture(picture, at).rgb;
    if (pile.z > 0.0)
    {
        float away = length((at - pile.xy) / pile.zw);
        float strength = 1.0 - smoothstep(0.0, 1.3, away);
        color *= mix(vec3(1.0), vec3(0.60, 0.62, 0.84), strength * 0.4);
    }
    result = vec4(color, 1.0);
}
