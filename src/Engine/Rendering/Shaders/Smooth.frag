// Fills the corners of the stairs that slanted edges make where a pixel has a single sample. Five looks are all that a machine without a
// graphics card has time for.

in vec2 point;

uniform sampler2D _MainTex;

out vec4 result;

void main()
{
    vec4 here = texture(_MainTex, point);
    vec4 left = textureOffset(_MainTex, point, ivec2(-1, 0)), right = textureOffset(_MainTex, point, ivec2(1, 0));
    vec4 below = textureOffset(_MainTex, point, ivec2(0, -1)), above = textureOffset(_MainTex, point, ivec2(0, 1));
    // A corner is like one neighbour on each axis, and unlike the other.
    vec4 change = abs(vec4(left.g, right.g, below.g, above.g) - here.g);
    vec4 aside = change.x > change.y ? left : right, upright = change.z > change.w ? below : above;
    float corner = min(abs(change.x - change.y), abs(change.z - change.w));
    result = mix(here, 0.5 * (aside + upright), clamp(4.0 * corner - 0.2, 0.0, 0.5));
}
