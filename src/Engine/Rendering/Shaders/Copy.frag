in vec2 point;

uniform sampler2D _MainTex;

out vec4 result;

void main()
{
    result = texture(_MainTex, point);
}
