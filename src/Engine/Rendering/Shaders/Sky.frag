in vec3 way;

uniform vec4 _Color;
uniform vec4 _HorizonColor;

out vec4 result;

void main()
{
    vec3 look = normalize(way);
    float sunward = max(dot(look, -SunDirection), 0.0);
    vec3 color = mix(_HorizonColor.rgb, _Color.rgb, smoothstep(-0.2, 0.32, look.y));
    // Long thin clouds, low over the land.
    vec2 p = look.xz / max(look.y + 0.42, 0.05);
    float streaks = sin(p.x * 2.3 + Time * 0.012 + 1.4 * sin(p.y * 1.9)) * sin(p.y * 5.1 + 0.9 * sin(p.x * 2.7 - Time * 0.009));
    color += vec3(0.2, 0.17, 0.13) * smoothstep(0.25, 0.95, streaks);
    color += SunColor * (0.28 * pow(sunward, 5.0) + 0.5 * pow(sunward, 90.0));
    result = vec4(Show(color), 1);
}
