using static Pallmere.Content.Art.Palette;

namespace Pallmere.Content.Stages;

/// <summary>A round piece of land for screens, with its ground, the earth below it, and the things on it.</summary>
internal static class Islet
{
    public const float Radius = 3;

    public static ModelKit Kit(StageLook look, Func<Sculptor, Sculptor> things, string name) =>
        ModelKit.Of(6, 6, () => Of(look, things), $"Islet {name}").OffTheGround();

    public static Sculptor Of(StageLook look, Func<Sculptor, Sculptor> things)
    {
        var ground = new Sculptor()
            .Paint(Color.Lerp(Soil, look.Rock, 0.5f), look.Rock)
            .Turned(new(0, -1.3f, 0), 11, (0, 0.9f), (0.5f, 1.9f), (0.95f, Radius * 0.93f))
            .Paint(look.GroundShade, look.Ground)
            .Turned(new(0, -0.38f, 0), 16, (0, Radius * 0.97f), (0.22f, Radius), (0.38f, Radius * 0.95f), (0.38f, 0));
        return ground.Put(things(new Sculptor()).Recolor(look.Tint), default);
    }
}
