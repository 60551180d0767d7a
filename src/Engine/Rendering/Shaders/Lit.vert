layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 uv;
layout(location = 4) in vec4 rowX;
layout(location = 5) in vec4 rowY;
layout(location = 6) in vec4 rowZ;
layout(location = 7) in vec4 tint;

uniform mat4 ViewProjection;

out vec3 worldPosition;
out vec3 worldNormal;
out vec4 vertexColor;

void main()
{
    vec4 local = vec4(position, 1);
    worldPosition = vec3(dot(rowX, local), dot(rowY, local), dot(rowZ, local));

    // Dividing by the squared scale keeps normals upright on unevenly scaled objects.
    mat3 turn = transpose(mat3(rowX.xyz, rowY.xyz, rowZ.xyz));
    vec3 scale = max(vec3(dot(turn[0], turn[0]), dot(turn[1], turn[1]), dot(turn[2], turn[2])), vec3(1e-12));
    worldNormal = turn * (normal / scale);

    vertexColor = color * tint;
    gl_Position = ViewProjection * vec4(worldPosition, 1);
}
