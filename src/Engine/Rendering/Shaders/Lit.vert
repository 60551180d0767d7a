layout(location = 0) in vec3 position;
layout(location = 1) in vec3 normal;
layout(location = 2) in vec4 color;
layout(location = 3) in vec2 uv;
layout(location = 4) in vec4 traits;
layout(location = 5) in vec4 outward;
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;
layout(location = 9) in vec4 tint;

uniform vec4 _Color;

// Of all instances together.
uniform vec4 SharedTint;
uniform sampler2D TerrainColorTexture;
uniform vec4 _TerrainCoords;
uniform float _OutlineWidth;
uniform vec4 _CharacterPosition;

#ifdef DYED
// A dye that is clear hides what it would colour: a face without a beard.
uniform vec4 _ColorR;
uniform vec4 _ColorG;
uniform vec4 _ColorB;
uniform vec4 _ColorA;
#endif
#ifdef CROP
// At 0.5 a crop gives way like any other plant. Each plant takes its own share of the colour.
uniform float _CropBendStrength;
uniform vec4 _VariationColor;
// Where the player holds a tool over the field; w is 1 while that lasts.
uniform vec4 _ToolPosition;
#endif

// Light that always arrives, and what the sun adds where nothing shades it; both seen through the haze.
out vec4 shaded;
out vec3 sunny;
out vec3 shadowPoint;
#ifdef ICON
out vec2 iconPoint;
#endif
#ifdef GROUND
out vec3 mist;
out vec2 groundPoint;
#endif

// Plants lean away from the farmer's legs.
vec3 GiveWay(vec3 place, vec4 visitor, float amount)
{
    vec2 away = place.xz - visitor.xz;
    float push = amount * max(1.0 - dot(away, away) * 1.4, 0.0);
    return place + vec3(away.x * 2.2, -0.5, away.y * 2.2) * push;
}

void main()
{
    vec4 local = vec4(position, 1);
    vec3 place = vec3(dot(rowX, local), dot(rowY, local), dot(rowZ, local));
    vec4 paint = color;
#ifdef CROP
    float bend = traits.y * _CropBendStrength * 2.0;
    place = Sway(GiveWay(GiveWay(place, _CharacterPosition, bend), _ToolPosition, bend * _ToolPosition.w), bend);
    paint.rgb *= mix(vec3(1), _VariationColor.rgb, _VariationColor.a * fract(rowX.w * 7.31 + rowZ.w * 3.77));
#elif defined(LAWN)
    place = Sway(GiveWay(place, _CharacterPosition, traits.y), traits.y);
#elif defined(WIND)
    place = Sway(place, traits.y);
#endif
#ifdef DYED
    float dye = traits.w * 255.0;
    paint *= dye < 0.5 ? vec4(1) : dye < 1.5 ? _ColorR : dye < 2.5 ? _ColorG : dye < 3.5 ? _ColorB : _ColorA;
    if (paint.a == 0.0)
        place = vec3(rowX.w, rowY.w, rowZ.w);
#endif

#ifdef DEPTH
    gl_Position = ViewProjection * vec4(place, 1);
#else
    // Dividing by the squared scale keeps normals upright on unevenly scaled objects.
    mat3 turn = transpose(mat3(rowX.xyz, rowY.xyz, rowZ.xyz));
    vec3 scale = max(vec3(dot(turn[0], turn[0]), dot(turn[1], turn[1]), dot(turn[2], turn[2])), vec3(1e-12));

#ifdef OUTLINE
    gl_Position = ToScreen(place);
    vec4 further = ToScreen(place + normalize(turn * outward.xyz) * 0.1);
    vec2 way = (further.xy / further.w - gl_Position.xy / gl_Position.w) * ViewSize.xy;
    gl_Position.xy += way / max(length(way), 1e-4) * 2.0 * 3.0 * ViewSize.zw * gl_Position.w;
#else
#ifdef LAWN
    // Small plants take their light from above, as the ground does, and there are very many of them.
    vec3 face = vec3(0, 1, 0);
    vec3 ambient = SkyColor;
    vec3 sunlight = SunColor * max(-SunDirection.y, 0.0) * CloudShade(place.xz);
#else
    vec3 face = normalize(turn * (normal / scale));

    vec3 eye = normalize(CameraPosition - place);
    float rim = 1.0 - max(dot(face, eye), 0.0);
    vec3 nook = mix(_AmbientOcclusionColor.rgb, vec3(1), traits.x);
    vec3 ambient = (Ambient(face) + _RimLightColor.rgb * rim * rim * rim) * nook + traits.z * vec3(2.6, 1.7, 0.8);
    vec3 sunlight = SunColor * max(dot(face, -SunDirection), 0.0) * CloudShade(place.xz) * mix(0.55, 1.0, traits.x);
#endif
    gl_Position = ToScreen(place);

    vec4 seen = paint * tint * (_Color * SharedTint);
    vec3 surface = ToLight(seen.rgb);
    vec4 haze = Haze(place);
#ifdef TERRAIN_COLOR
    // Red is the ground's brightness, 0.5 as it is; blue is mist that lies on it.
    vec3 map = textureLod(TerrainColorTexture, (place.xz - _TerrainCoords.xy) * _TerrainCoords.zw, 0.0).rgb;
    surface *= map.r * 2.0;
    haze.a = max(haze.a, map.b);
#endif
    surface = mix(surface, ToLight(_DepthColor.rgb), Depth(place.y)) * (1.0 - haze.a);
#ifdef GROUND
    surface *= mix(vec3(1), _TerrainColor.rgb * 2.0, _TerrainColor.a);
    groundPoint = uv;
    mist = haze.rgb * haze.a;
    shaded = vec4(surface * ambient, seen.a);
#else
    shaded = vec4(surface * ambient + haze.rgb * haze.a, seen.a);
#endif
    sunny = surface * sunlight;
#ifdef ICON
    iconPoint = uv;
#endif

    // A step along the normal keeps a surface from shading itself.
    shadowPoint = (ShadowMatrix * vec4(place + face * ShadowTexel * 1.5, 1)).xyz * 0.5 + 0.5;
#endif
#endif
}
