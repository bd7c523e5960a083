#version 330
// A model at its place. Blocks of several cells stretch in their flat middle, so their edges stay as round.
layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 4) in vec4 placeX;
layout(location = 5) in vec4 placeY;
layout(location = 6) in vec4 placeZ;
layout(location = 7) in vec4 sizeAndArrow;
layout(location = 8) in vec4 tint;
layout(location = 9) in vec4 flash;
layout(location = 10) in vec4 arrowColor;
layout(location = 11) in vec4 signAt;
layout(location = 12) in vec4 signColor;
layout(location = 13) in vec4 fillColor;

uniform mat4 viewProjection;
uniform mat4 lightView;
uniform float shadowLift;
uniform vec3 eye;
uniform vec3 screenUp;

out vec3 worldPoint;
out vec3 worldNormal;
out vec3 localPoint;
out vec3 localNormal;
out vec3 shadowPoint;
flat out vec3 size;
flat out float arrow;
flat out vec4 flashColor;
flat out vec4 arrowPaint;
out vec4 paint;
out vec3 fromMiddle;
out vec3 localRay;
flat out vec3 localUp;
flat out vec4 signData;
flat out vec4 signPaint;
flat out vec4 fillPaint;

vec3 linear(vec3 c) { return pow(c, vec3(2.2)); }

void main()
{
    localUp = placeX.xyz * screenUp.x + placeY.xyz * screenUp.y + placeZ.xyz * screenUp.z;
    signData = signAt;
    signPaint = vec4(linear(signColor.rgb), signColor.a);
    fillPaint = vec4(linear(fillColor.rgb), fillColor.a);
    size = sizeAndArrow.xyz;
    arrow = sizeAndArrow.w;
    localPoint = position + sign(position) * (size - 1.0) * 0.5;
    localNormal = normal;
    vec4 p = vec4(localPoint, 1.0);
    worldPoint = vec3(dot(placeX, p), dot(placeY, p), dot(placeZ, p));
    fromMiddle = worldPoint - vec3(placeX.w, placeY.w, placeZ.w);
    vec3 ray = worldPoint - eye;
    localRay = placeX.xyz * ray.x + placeY.xyz * ray.y + placeZ.xyz * ray.z;
    worldNormal = normalize(vec3(dot(placeX.xyz, normal), dot(placeY.xyz, normal), dot(placeZ.xyz, normal)));
    shadowPoint = (lightView * vec4(worldPoint + worldNormal * shadowLift, 1.0)).xyz * 0.5 + 0.5;
    paint = vec4(linear(color.rgb * mix(vec3(1.0), tint.rgb, color.a)), tint.a);
    flashColor = flash;
    arrowPaint = vec4(linear(arrowColor.rgb), arrowColor.a);
    gl_Position = viewProjection * vec4(worldPoint, 1.0);
}
