in vec2 point;

uniform sampler2D _CausticsTexture;
uniform float _Intensity;
uniform float _UVScale;
uniform float _Speed;

out vec4 result;

void main()
{
    // Two layers of the pattern wander against each other; where both are bright, light gathers. Turned and not scaled, the second
    // still fits to itself at the picture's edges.
    vec2 p = point * _UVScale;
    float t = Time * _Speed * 0.02;
    float first = texture(_CausticsTexture, p + vec2(t, t * 0.6)).r;
    float second = texture(_CausticsTexture, vec2(p.y, -p.x) - vec2(t * 0.8, t)).r;
    float light = max(min(first, second) * 2.0, 0.3 * max(first, second));
    result = vec4(vec2(0.5 + 0.5 * light * _Intensity), 0, 1);
}
