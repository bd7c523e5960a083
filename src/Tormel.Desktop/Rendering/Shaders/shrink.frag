#version 330
// A picture at half its size and upside down, as the interface reads it.
in vec2 at;
out vec4 result;
uniform sampler2D picture;

void main()
{
    result = texture(picture, vec2(at.x, 1.0 - at.y));
}
