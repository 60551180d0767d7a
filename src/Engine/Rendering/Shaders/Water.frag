in vec3 place;
in float depth;
in vec4 haze;
in vec4 shadowPoint;

uniform sampler2DShadow ShadowTexture;
uniform vec4 _WaterColor;
uniform vec4 _WaterEdgeColor;
uniform vec4 _SunReflectionColor;
uniform vec4 _SunReflectionDirection;
uniform vec4 _HorizonColor;
uniform float _WaterEdgeWidth;
uniform float _WaveStrength;
uniform float _FoamIntensity;

out vec4 result;

void main()
{
    vec2 p = place.xz;
    // Three trains of waves; their slopes turn the surface.
    vec3 t = Time * vec3(0.9, 0.7, 1.3);
    vec3 phase = vec3(dot(p, vec2(0.9, 0.5)) + t.x, dot(p, vec2(-0.45, 1.1)) + t.y, dot(p, vec2(2.1, -1.7)) + t.z);
    phase.xy += 0.8 * sin(phase.yx * 0.7);
    vec3 slope = cos(phase) * vec3(0.05, 0.05, 0.035) * _WaveStrength;
    vec3 normal = normalize(vec3(-slope.x * 0.9 + slope.y * 0.45 - slope.z, 1, -slope.x * 0.5 - slope.y * 1.1 + slope.z * 0.8));

    vec3 eye = normalize(CameraPosition - place);
    float shade = ShadowSettings.y == 0.0 ? 1.0 : mix(1.0, texture(ShadowTexture, shadowPoint.xyz), ShadowSettings.y * 0.7);
    float deep = 1.0 - exp(-max(depth, 0.0) * 1.1);
    vec3 body = mix(ToLight(_WaterEdgeColor.rgb), ToLight(_WaterColor.rgb), deep);
    vec3 color = body * (SkyColor + SunColor * 0.75 * shade);

    // Seen flat, water shows the sky: the high blue first, the glow above the horizon last.
    float flatness = 1.0 - max(dot(normal, eye), 0.0);
    float mirror = 0.04 + 0.7 * pow(flatness, 4.0);
    color = mix(color, mix(SkyColor * vec3(0.75, 1.0, 1.25), _HorizonColor.rgb * 0.95, pow(flatness, 6.0)), mirror);
    vec3 bounced = reflect(_SunReflectionDirection.xyz, normal);
    // The sun breaks into sparks, which far away melt into a glow.
    float spark = smoothstep(
        0.72, 1.0, sin(p.x * 9.0 + t.z * 1.7 + 3.0 * sin(p.y * 2.9)) * sin(p.y * 17.0 - t.x * 1.3 + 3.0 * sin(p.x * 3.1)));
    spark = mix(0.12, spark, smoothstep(75.0, 35.0, distance(place, CameraPosition)));
    color += _SunReflectionColor.rgb * shade * pow(max(dot(bounced, eye), 0.0), 30.0) * (0.06 + 0.9 * spark);

    // Foam runs along the shore and comes and goes.
    float lap = depth + 0.05 * sin(phase.x * 1.7) + 0.035 * sin(phase.z);
    float edge = smoothstep(_WaterEdgeWidth, _WaterEdgeWidth * 0.45, lap);
    float ripple = smoothstep(0.84, 0.97, sin(depth * 11.0 - Time * 1.1 + sin(phase.y) * 0.9)) * smoothstep(0.75, 0.12, depth) * 0.45;
    float foam = clamp((edge + ripple) * _FoamIntensity * 0.1, 0.0, 1.0);
    color = mix(color, vec3(0.98, 0.97, 0.92) * (SkyColor + SunColor * shade * 0.8), foam * 0.8);

    // Clear at the shore, and closed from a depth of 1 on.
    float cover = clamp(smoothstep(-0.02, 0.05, depth) * (0.5 + 0.5 * min(depth, 1.0)) + foam * 0.4, 0.0, 1.0);
    result = vec4(Show(mix(color, haze.rgb, haze.a)), cover);
}
