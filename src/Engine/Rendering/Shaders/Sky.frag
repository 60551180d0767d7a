in vec3 way;

uniform vec4 _Color;
uniform vec4 _HorizonColor;

// Where the sky begins and where it has its full colour, as heights of the look.
uniform vec4 _SkyRange;

out vec4 result;

void main()
{
    vec3 look = normalize(way);
    float sunward = max(dot(normalize(look.xz), normalize(-SunDirection.xz)), 0.0);
    float rise = smoothstep(_SkyRange.x, _SkyRange.y, look.y);
    vec3 color = mix(_HorizonColor.rgb, _Color.rgb, rise);

    // Long thin veils over the land.
    vec2 p = vec2(atan(look.x, look.z) * 7.0, (look.y - _SkyRange.x) * 60.0);
    vec2 bend = Wave(vec2(p.y * 0.143, p.x * 0.111 - Time * 0.002));
    vec2 veil = Wave(vec2(p.x * 0.159 + Time * 0.003, p.y * 0.223) - bend * vec2(0.127, 0.175));
    color += vec3(0.22, 0.15, 0.1) * smoothstep(0.2, 0.9, veil.x * veil.y) * (1.0 - 0.5 * rise);
    color += SunColor * 0.16 * sunward * sunward * (1.0 - rise);
    result = vec4(Show(color), 1);
}
