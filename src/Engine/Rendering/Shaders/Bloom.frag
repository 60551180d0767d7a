in vec2 point;

uniform sampler2D _MainTex;
uniform vec4 _MainTexSize;
uniform float _Intensity;
uniform float _Threshold;
uniform float _ThresholdSoftness;
uniform vec4 _Color;

out vec4 result;

vec3 Around(float reach)
{
    vec2 step = _MainTexSize.zw * reach;
    return 0.25 * (texture(_MainTex, point + step).rgb + texture(_MainTex, point - step).rgb
        + texture(_MainTex, point + vec2(step.x, -step.y)).rgb + texture(_MainTex, point + vec2(-step.x, step.y)).rgb);
}

void main()
{
#ifdef PASS0
    // Only what is brighter than the threshold glows; the softness lets colours in slowly.
    vec3 seen = Around(1.0);
    // A light is bright in two colours at least; what only catches the evening sun is bright in red.
    float bright = max(min(seen.r, seen.g), min(max(seen.r, seen.g), seen.b));
    float part = clamp((bright - _Threshold + 0.5 * _ThresholdSoftness) / max(_ThresholdSoftness, 1e-4), 0.0, 1.0);
    result = vec4(seen * part * part, 1);
#elif defined(PASS3)
    result = vec4(Around(0.5) * _Color.rgb * _Intensity, 0);
#else
    result = vec4(Around(1.0), 1);
#endif
}
