in vec2 point;
in vec2 swirl;
in vec4 seen;

out vec4 result;

void main()
{
    vec2 lumps = Wave(swirl);
    float inside = 0.8 - dot(point, point) + 0.15 * lumps.x * lumps.y;
    result = vec4(seen.rgb, seen.a * smoothstep(0.0, 0.7, inside));
}
