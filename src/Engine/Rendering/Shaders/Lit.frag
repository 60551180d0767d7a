in vec4 shaded;
in vec3 sunny;
in vec3 shadowPoint;

uniform sampler2DShadow ShadowTexture;
uniform vec4 _OutlineColor;

#ifdef ICON
in vec2 iconPoint;

uniform sampler2D _MainTex;
#endif
#ifdef GROUND
in vec3 mist;
in vec2 groundPoint;

uniform sampler2D _GroundTexture;
#endif

out vec4 result;

// The look-up itself mixes four places of the map, which is all the softness that the eye asks for.
float Light()
{
    if (ShadowStrength == 0.0)
        return 1.0;
    return mix(1.0, texture(ShadowTexture, shadowPoint), ShadowStrength);
}

void main()
{
#ifdef DEPTH
#elif defined(OUTLINE)
    result = _OutlineColor;
#else
    vec3 light = shaded.rgb + sunny * Light();
#ifdef GROUND
    light = light * ToLight(texture(_GroundTexture, groundPoint).rgb) + mist;
#endif
    result = vec4(Show(light), shaded.a);
#ifdef ICON
    // A black picture adds nothing.
    result.rgb += texture(_MainTex, iconPoint).rgb;
#endif
#endif
}
