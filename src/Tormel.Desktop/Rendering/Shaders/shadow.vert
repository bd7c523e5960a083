#version 330
layout(location = 0) in vec3 position;
layout(location = 4) in vec4 placeX;
layout(location = 5) in vec4 placeY;
layout(location = 6) in vec4 placeZ;
layout(location = 7) in vec4 sizeAndArrow;

uniform mat4 lightView;

void main()
{
    vec4 p = vec4(position + sign(position) * (sizeAndArrow.xyz - 1.0) * 0.5, 1.0);
    gl_Position = lightView * vec4(dot(placeX, p), dot(placeY, p), dot(placeZ, p), 1.0);
}
