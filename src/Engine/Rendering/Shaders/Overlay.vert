layout(location = 0) in vec3 position;
layout(location = 3) in vec2 uv;
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;

out vec2 point;

void main()
{
    vec4 local = vec4(position, 1);
    vec3 place = vec3(dot(rowX, local), dot(rowY, local), dot(rowZ, local));
#ifdef CELLS
    // Above the ground that it lies on.
    place.y += 0.04;
#endif
    point = uv;
    gl_Position = ToScreen(place);
}
