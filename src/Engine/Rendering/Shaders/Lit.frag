in vec3 worldPosition;
in vec3 worldNormal;
in vec4 vertexColor;

uniform vec4 Color;
uniform vec3 CameraPosition;
uniform vec3 SunDirection;
uniform vec3 SunColor;
uniform vec3 SkyColor;
uniform vec3 EquatorColor;
uniform vec3 GroundColor;
uniform vec4 HazeColor;
uniform float HazeStart;
uniform float HazeEnd;

out vec4 result;

void main()
{
    vec3 normal = normalize(worldNormal);
    vec3 ambient = mix(EquatorColor, normal.y > 0 ? SkyColor : GroundColor, abs(normal.y));
    vec3 light = ambient + SunColor * max(dot(normal, -SunDirection), 0);
    vec4 surface = vertexColor * Color;
    float haze = clamp((distance(worldPosition, CameraPosition) - HazeStart) / (HazeEnd - HazeStart), 0, 1) * HazeColor.a;
    result = vec4(mix(surface.rgb * light, HazeColor.rgb, haze), surface.a);
}
