layout(location = 0) in vec3 position;

uniform mat4 ScreenToWorld;

out vec3 way;

void main()
{
    vec4 far = ScreenToWorld * vec4(position.xy, 1, 1);
    way = far.xyz / far.w - CameraPosition;
    gl_Position = vec4(position.xy, 1, 1);
}
