// Draws each edge as if it crossed its pixels where it really does: from a stair's length it follows how much of the neighbour a pixel
// holds. Pixels without an edge are done after five looks.

uniform sampler2D _MainTex;

out vec4 result;

// Pixels along an edge in which the end of its stair is looked for.
const int Reach = 7;

vec3 At(ivec2 pixel) { return texelFetch(_MainTex, clamp(pixel, ivec2(0), textureSize(_MainTex, 0) - 1), 0).rgb; }

float LightAt(ivec2 pixel) { return dot(At(pixel), vec3(0.3, 0.6, 0.1)); }

// How the light between the two sides has changed at the stair's end, and how many steps away that is.
vec2 EndOf(ivec2 pixel, ivec2 along, ivec2 across, float edge, float least)
{
    for (int i = 1; i < Reach; i++)
    {
        float change = 0.5 * (LightAt(pixel + i * along) + LightAt(pixel + i * along + across)) - edge;
        if (abs(change) > least)
            return vec2(change, i);
    }
    return vec2(0, Reach);
}

void main()
{
    ivec2 pixel = ivec2(gl_FragCoord.xy);
    result = vec4(At(pixel), 1);
    float here = dot(result.rgb, vec3(0.3, 0.6, 0.1));
    float left = LightAt(pixel - ivec2(1, 0)), right = LightAt(pixel + ivec2(1, 0));
    float below = LightAt(pixel - ivec2(0, 1)), above = LightAt(pixel + ivec2(0, 1));
    float darkest = min(here, min(min(left, right), min(below, above)));
    float brightest = max(here, max(max(left, right), max(below, above)));
    if (brightest - darkest < max(0.06, 0.15 * brightest))
        return;

    bool isLevel = abs(above + below - 2.0 * here) >= abs(left + right - 2.0 * here);
    ivec2 along = isLevel ? ivec2(1, 0) : ivec2(0, 1), across = along.yx;
    float before = isLevel ? below : left, after = isLevel ? above : right;
    float other = after;
    if (abs(before - here) > abs(after - here))
    {
        across = -across;
        other = before;
    }

    float edge = 0.5 * (here + other), least = 0.25 * abs(other - here);
    vec2 first = EndOf(pixel, -along, across, edge, least), second = EndOf(pixel, along, across, edge, least);
    vec2 nearest = first.y < second.y ? first : second;
    float share = nearest.x != 0.0 && (nearest.x < 0.0) != (here < edge) ? 0.5 - (nearest.y - 0.5) / (first.y + second.y - 1.0) : 0.0;
    // Lines thinner than a pixel would break into dots.
    float lonely = abs(0.25 * (left + right + below + above) - here) / (brightest - darkest);
    result.rgb = mix(result.rgb, At(pixel + across), max(share, 0.4 * lonely * lonely));
}
