layout(location = 0) in vec3 position;
layout(location = 3) in vec2 uv;
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;

out vec3 place;
out float depth;
out float deep;
out float steepness;
out vec4 haze;
out vec3 shadowPoint;

void main()
{
    vec4 local = vec4(position, 1);
    place = vec3(dot(rowX, local), dot(rowY, local), dot(rowZ, local));
    depth = uv.x;
    steepness = uv.y;
    deep = 1.0 - exp(-max(depth, 0.0) * 1.1);
    haze = Haze(place);
    shadowPoint = (ShadowMatrix * vec4(place, 1)).xyz * 0.5 + 0.5;
    gl_Position = ToScreen(place);
}
