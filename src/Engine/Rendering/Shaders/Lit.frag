in vec4 surface;
in vec3 ambient;
in vec3 sunlight;
in vec4 haze;
in vec4 shadowPoint;
in vec2 mapPoint;

uniform sampler2DShadow ShadowTexture;
uniform sampler2D _GroundTexture;
uniform vec4 _OutlineColor;

out vec4 result;

// Four soft samples around the point are as good as nine hard ones.
float Light()
{
    if (ShadowSettings.y == 0.0)
        return 1.0;
    vec2 far = ShadowSettings.xx * 0.75;
    vec2 near = ShadowSettings.xx * 0.25;
    vec3 p = shadowPoint.xyz;
    float light = texture(ShadowTexture, p + vec3(-far.x, near.y, 0)) + texture(ShadowTexture, p + vec3(near.x, far.y, 0))
        + texture(ShadowTexture, p + vec3(far.x, -near.y, 0)) + texture(ShadowTexture, p + vec3(-near.x, -far.y, 0));
    return mix(1.0, light * 0.25, ShadowSettings.y);
}

void main()
{
#ifdef DEPTH
#elif defined(OUTLINE)
    result = _OutlineColor;
#else
    vec3 color = surface.rgb;
#ifdef GROUND
    color *= ToLight(texture(_GroundTexture, mapPoint).rgb);
#endif
    vec3 light = color * (ambient + sunlight * Light());
    result = vec4(Show(mix(light, haze.rgb, haze.a)), surface.a);
#endif
}
