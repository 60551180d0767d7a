// What all shaders know. Colours count in linear light; Show() turns them into what the screen wants.

uniform mat4 ViewProjection;
uniform vec3 CameraPosition;
uniform vec4 ViewSize;
uniform float Time;
uniform vec3 SunDirection;
uniform vec3 SunColor;
uniform vec3 SkyColor;
uniform vec3 EquatorColor;
uniform vec3 GroundColor;
uniform vec4 _RimLightColor;
uniform vec4 _AmbientOcclusionColor;
uniform vec4 _FogColor;
uniform vec4 _TerrainColor;
uniform vec4 _DepthColor;
uniform vec4 _DepthColorRange;
uniform float _WindStrength;

// 1 pixel of the shadow map, the shadows' strength, 1 pixel in world units.
uniform vec4 ShadowSettings;
uniform mat4 ShadowMatrix;

// Where the far world begins to sink, and how much.
uniform vec4 HorizonBend;

vec4 ToScreen(vec3 place)
{
    float beyond = max(distance(place.xz, CameraPosition.xz) - HorizonBend.x, 0.0);
    return ViewProjection * vec4(place.x, place.y - beyond * beyond * HorizonBend.y, place.z, 1);
}

vec3 ToLight(vec3 seen) { return seen * seen; }

vec3 Show(vec3 light)
{
#ifdef ENABLE_TONE_MAPPING
    return sqrt(light / (0.28 * light + 0.86));
#else
    return sqrt(light * 0.88);
#endif
}

// How far the colour of the depths has taken over at a height.
float Depth(float height)
{
    float range = _DepthColorRange.x - _DepthColorRange.y;
    return range == 0.0 ? 0.0 : clamp((_DepthColorRange.x - height) / range, 0.0, 1.0);
}

vec3 Ambient(vec3 normal)
{
    return mix(EquatorColor, normal.y > 0.0 ? SkyColor : GroundColor, abs(normal.y));
}

// The haze's colour and how much of it lies between the eye and the place.
vec4 Haze(vec3 place)
{
    vec3 way = place - CameraPosition;
    float distance = length(way);
    // A high eye looks through less of the low mist.
    float clear = 14.0 + 1.7 * max(CameraPosition.y, 0.0);
    float amount = 1.0 - exp(-0.1 * _FogColor.a * max(distance - clear, 0.0));
    // Looking towards the sun the haze glows.
    float sunward = max(dot(way / distance, -SunDirection), 0.0);
    return vec4(_FogColor.rgb + SunColor * 0.25 * sunward * sunward, amount);
}

// Slow patches of thin cloud between the sun and the ground.
float CloudShade(vec2 place)
{
    vec2 p = place * 0.045 + vec2(Time * 0.035, Time * 0.02);
    float clouds = sin(p.x + 1.7 * sin(p.y * 0.8)) * sin(p.y * 1.3 + 1.3 * sin(p.x * 0.6 + 1.0));
    return 1.0 - 0.22 * smoothstep(0.15, 0.8, clouds);
}

vec3 Sway(vec3 place, float amount)
{
    float gust = 0.6 + 0.4 * sin(Time * 0.7 + place.x * 0.09 - place.z * 0.06);
    float beat = sin(Time * 2.1 + place.x * 0.8 + place.z * 0.5) + 0.4 * sin(Time * 4.3 + place.z * 1.9);
    float lean = amount * _WindStrength * gust * (0.5 + 0.5 * beat);
    return place + vec3(lean, -0.25 * lean * lean, lean * 0.45);
}
