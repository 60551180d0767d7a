// A puff of low cloud: a disc that faces the eye, as large as a flattened ball would look from there.
// The mesh gives the puff's radius in position.z and its outline in uv. An instance's turn about z only varies the shape.

layout(location = 0) in vec3 position;
layout(location = 3) in vec2 uv;
layout(location = 6) in vec4 rowX;
layout(location = 7) in vec4 rowY;
layout(location = 8) in vec4 rowZ;
layout(location = 9) in vec4 tint;

uniform vec4 _Color;
uniform vec4 _ShadeColor;

// Its height as a share of its width, and the share of its radius by which it sinks.
uniform vec4 _Shape;

out vec2 point;
out vec2 swirl;
out vec4 seen;

void main()
{
    float scale = length(rowZ.xyz);
    vec2 turn = rowX.xy / scale;
    vec4 dice = fract(vec4(7.13, 11.71, 5.37, 17.3) * turn.xyyx + turn.yxxy * 3.1) * 2.0 - 1.0;
    vec2 chance = dice.xy;
    vec3 middle = vec3(rowX.w, rowY.w, rowZ.w);
    vec2 breath = Wave(Time * vec2(0.05, 0.07) + chance * 3.0);
    float radius = abs(position.z) * scale;
    middle += vec3(breath.x * 0.08 + dice.z * 0.24, chance.y * 0.1 - _Shape.y + (1.0 - tint.a) * 0.5, breath.y * 0.08 + dice.w * 0.24) * radius;
    radius = radius * (1.0 + 0.2 * chance.x + 0.04 * breath.y) + 0.25;

    vec3 toEye = normalize(CameraPosition - middle);
    vec3 right = normalize(vec3(-toEye.z, 0, toEye.x + 1e-5));
    vec3 up = cross(toEye, right);
    up *= sign(up.y);
    float height = length(vec2(toEye.y, _Shape.x * length(toEye.xz)));
    vec3 place = middle + (right * uv.x + up * uv.y * height) * radius;

    // The lower half slides along the look until it is clear of the ground, which would cut it off.
    place += normalize(CameraPosition - place) * min(max(middle.y - place.y, 0.0) / max(toEye.y, 0.2), 2.0 * radius);
    gl_Position = ToScreen(place);

    float lit = clamp(0.55 + 0.5 * uv.y - 0.2 * uv.x * dot(right, SunDirection) + 0.1 * chance.y, 0.0, 1.0);
    vec3 light = ToLight(mix(_ShadeColor.rgb, _Color.rgb, lit)) * (SkyColor * 1.3 + SunColor * (0.24 + 0.3 * lit));
    vec4 haze = Haze(place);
    seen = vec4(Show(mix(light, haze.rgb, haze.a)), tint.a * _Color.a);
    point = uv;
    swirl = uv * 0.8 + chance * 5.0 + Time * 0.03;
}
