// A line around what covers a picture. The passes between hold, for each pixel, the way to its nearest covered one in red and green;
// 128 is the pixel itself, and a clear pixel knows of none.

uniform sampler2D _MainTex;
uniform sampler2D _OriginalBuffer;
uniform vec4 _AxisWidth;
uniform vec4 _OutlineColor;
uniform float _OutlineWidth;

out vec4 result;

vec2 WayOf(vec4 seed) { return round(seed.xy * 255.0) - 128.0; }
vec4 SeedOf(vec2 way) { return vec4((way + 128.0) / 255.0, 0, 1); }

void main()
{
    ivec2 pixel = ivec2(gl_FragCoord.xy);
#ifdef PASS0
    result = texelFetch(_MainTex, pixel, 0).a > 0.5 ? SeedOf(vec2(0)) : vec4(0);
#elif defined(PASS1)
    result = vec4(0);
    float nearest = 127.0;
    for (int side = -1; side <= 1; side++)
    {
        ivec2 other = clamp(pixel + side * ivec2(_AxisWidth.xy), ivec2(0), textureSize(_MainTex, 0) - 1);
        vec4 seed = texelFetch(_MainTex, other, 0);
        vec2 way = WayOf(seed) + vec2(other - pixel);
        if (seed.a > 0.5 && length(way) < nearest)
        {
            nearest = length(way);
            result = SeedOf(way);
        }
    }
#else
    vec4 seed = texelFetch(_MainTex, pixel, 0);
    float line = seed.a * _OutlineColor.a * clamp(_OutlineWidth + 1.0 - length(WayOf(seed)), 0.0, 1.0);
    vec4 picture = texelFetch(_OriginalBuffer, pixel, 0);
    result = picture + vec4(_OutlineColor.rgb, 1) * line * (1.0 - picture.a);
#endif
}
