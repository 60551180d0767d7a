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

uniform float ShadowStrength;

// A pixel of the shadow map in world units.
uniform float ShadowTexel;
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

// As round as a sine, but cheaper; one wave for each unit.
vec3 Wave(vec3 x)
{
    vec3 t = fract(x) * 2.0 - 1.0;
    return 4.0 * t * (abs(t) - 1.0);
}

vec2 Wave(vec2 x) { return Wave(vec3(x, 0)).xy; }
float Wave(float x) { return Wave(vec3(x, 0, 0)).x; }

// Slow patches of thin cloud between the sun and the ground.
float CloudShade(vec2 place)
{
    vec2 p = place * 0.0072 + vec2(Time * 0.0056, Time * 0.0032);
    vec2 clouds = Wave(p + 0.23 * Wave(p.yx * vec2(0.8, 0.6)));
    return 1.0 - 0.22 * smoothstep(0.15, 0.8, clouds.x * clouds.y);
}

vec3 Sway(vec3 place, float amount)
{
    vec2 beat = Wave(Time * vec2(0.33, 0.68) + place.xz * vec2(0.13, 0.3) + place.zx * 0.08);
    float gust = Wave(Time * 0.11 + place.x * 0.014 - place.z * 0.01);
    float lean = amount * _WindStrength * (0.6 + 0.4 * gust) * (0.5 + 0.35 * beat.x + 0.15 * beat.y);
    return place + vec3(lean, -0.25 * lean * lean, lean * 0.45);
}
