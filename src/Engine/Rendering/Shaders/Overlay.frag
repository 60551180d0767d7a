in vec2 point;

uniform vec4 _Color;

#ifdef CELLS
uniform sampler2D _MainTex;
uniform float _GridSizeX;
uniform float _GridSizeY;
uniform vec4 _UsableColor;
uniform vec4 _BlockedColor;
uniform vec4 _ImmovableColor;
uniform vec4 _SelectedColor;
uniform vec4 _ConflictColor;
uniform vec4 _PreferredColor;
#endif

out vec4 result;

#ifdef CELLS
vec4 ColorOf(int state)
{
    switch (state)
    {
        case 1: return _UsableColor;
        case 3: return _ImmovableColor;
        case 4: return _BlockedColor;
        case 7: return _SelectedColor;
        case 8:
        case 9: return _ConflictColor;
        case 10: return _PreferredColor;
        default: return vec4(0);
    }
}
#endif

void main()
{
    result = _Color;
#ifdef CELLS
    vec2 size = vec2(_GridSizeX, _GridSizeY);
    vec2 cell = point * size;
    result *= ColorOf(int(texture(_MainTex, (floor(cell) + 0.5) / size).r * 255.0 + 0.5));
    // Round corners and a gap tell the cells apart.
    float edge = length(max(abs(fract(cell) - 0.5) - 0.3, 0.0));
    result.a *= smoothstep(0.17, 0.13, edge);
#endif
}
