layout(location = 0) in vec3 position;

uniform mat4 ScreenToWorld;
uniform vec4 _ZenithColor;
uniform vec4 _HorizonColor;

// Where the sky begins and where it has its full colour, as heights of the look.
uniform vec4 _SkyRange;

out vec3 color;
out vec3 veil;

vec3 Look(vec2 point)
{
    vec4 far = ScreenToWorld * vec4(point, 1, 1);
    return normalize(far.xyz / far.w - CameraPosition);
}

void main()
{
    vec3 look = Look(position.xy);
    vec3 middle = Look(vec2(0));
    float rise = smoothstep(_SkyRange.x, _SkyRange.y, look.y);
    float sunward = max(dot(normalize(look.xz), normalize(-SunDirection.xz)), 0.0);
    color = mix(_HorizonColor.rgb, _ZenithColor.rgb, rise) + SunColor * 0.16 * sunward * sunward * (1.0 - rise);

    // Counted from the picture's middle, the angle has its jump behind the eye.
    float aside = atan(look.x * middle.z - look.z * middle.x, dot(look.xz, middle.xz));
    veil = vec3((atan(middle.x, middle.z) + aside) * 7.0, (look.y - _SkyRange.x) * 60.0, 1.0 - 0.5 * rise);
    // What lies lower is the camera's background.
    gl_Position = vec4(position.xy, look.y < _SkyRange.x - 0.08 ? 2 : 1, 1);
}
