in vec2 point;

uniform sampler2D _CausticsTexture;
uniform float _Intensity;
uniform float _UVScale;
uniform float _Speed;

out vec4 result;

void main()
{
    // Two layers of the pattern wander against each other; where both are bright, light gathers.
    vec2 p = point * _UVScale;
    float t = Time * _Speed * 0.02;
    float light = min(texture(_CausticsTexture, p + vec2(t, t * 0.6)).r, texture(_CausticsTexture, p * 1.13 - vec2(t * 0.8, t)).r);
    result = vec4(vec2(0.5 + 0.5 * light * _Intensity), 0, 1);
}
