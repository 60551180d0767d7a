in vec3 color;
in vec3 veil;

out vec4 result;

void main()
{
    // Long thin veils over the land. They close around the whole sky.
    vec2 bend = Wave(vec2(veil.y * 0.143, veil.x * 0.11368 - Time * 0.002));
    vec2 thread = Wave(vec2(veil.x * 0.15915 + Time * 0.003, veil.y * 0.223) - bend * vec2(0.127, 0.175));
    result = vec4(Show(color + vec3(0.22, 0.15, 0.1) * smoothstep(0.2, 0.9, thread.x * thread.y) * veil.z), 1);
}
