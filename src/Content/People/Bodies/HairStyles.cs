namespace Pallmere.Content.People;

/// <summary>
/// The models of hairstyles, each for women and for men. The first dye is the hair, the second a hat, and the third its ribbon.
/// </summary>
public static class HairStyles
{
    public static BodyPart StrawHat(bool isFemale) => Style("Straw hat", isFemale, s =>
    {
        Fringe(Scalp(s));
        if (isFemale)
        {
            s.Twice(t => t.Paint(Dye.R).Blob(new(0.25f, 0.13f, -0.06f), new(0.068f, 0.1f, 0.075f), 0.06f)
                .Blob(new(0.275f, 0.01f, -0.09f), new(0.055f, 0.08f, 0.06f), 0.06f, 2)
                .Paint(Dye.B).Blob(new(0.28f, -0.06f, -0.1f), new(0.04f, 0.025f, 0.04f), 0, 1, 0));
        }

        s.At(new(0, 0.44f, -0.03f), new(-14, 0, 0), t => t
            .Paint(Dye.G).Turned(default, 14, (0, 0.38f), (0.03f, 0.4f), (0.045f, 0.26f), (0.18f, 0.22f), (0.22f, 0.12f))
            .Paint(Dye.B).Turned(new(0, 0.04f, 0), 14, (0, 0.268f), (0.055f, 0.25f)));
    });

    public static BodyPart Short(bool isFemale) => Style("Short", isFemale, s =>
    {
        Fringe(Scalp(s));
        if (isFemale)
        {
            s.Box(new(0, 0.24f, -0.13f), new(0.58f, 0.4f, 0.26f), 0.07f, 0.88f)
                .Twice(t => t.Box(new(0.245f, 0.25f, 0.03f), new(0.09f, 0.36f, 0.2f), 0.035f))
                .Paint(Dye.B).Blob(new(-0.19f, 0.43f, 0.15f), new(0.055f, 0.03f, 0.035f), 0, 1, 0);
        }
        else
        {
            s.Blob(new(0, 0.44f, -0.02f), new(0.24f, 0.11f, 0.22f), 0.06f)
                .Twice(t => t.Box(new(0.228f, 0.33f, 0.05f), new(0.045f, 0.16f, 0.13f), 0.015f));
        }
    });

    public static BodyPart Bun(bool isFemale) => Style("Bun", isFemale, s =>
    {
        var size = isFemale ? 0.14f : 0.085f;
        Parting(Scalp(s)).Blob(new(0, 0.5f + size * 0.75f, -0.12f), new(size), 0.06f)
            .Paint(Dye.B).Beam(new(0, 0.48f, -0.1f), new(0, 0.535f, -0.115f), size * 0.85f, size * 0.8f, 8);
    });

    public static BodyPart Swept(bool isFemale) => Style("Swept", isFemale, s =>
    {
        if (!isFemale)
        {
            Scalp(s).At(new(0.02f, 0.48f, 0.11f), new(-22, 0, -8), t => t.Blob(default, new(0.2f, 0.095f, 0.18f), 0.1f, 3));
            return;
        }

        Fringe(Scalp(s)).Blob(new(0, 0.42f, -0.33f), new(0.11f, 0.11f, 0.12f), 0.06f)
            .Blob(new(0, 0.23f, -0.39f), new(0.095f, 0.18f, 0.09f), 0.08f, 2)
            .Beam(new(0, 0.12f, -0.39f), new(0.03f, -0.05f, -0.34f), 0.065f, 0.01f)
            .Paint(Dye.B).Twice(t => t.Blob(new(0.08f, 0.5f, -0.24f), new(0.08f, 0.055f, 0.035f), 0, 1, 0));
    });

    public static BodyPart Curls(bool isFemale) => Style("Curls", isFemale, s =>
    {
        Scalp(s).Blob(new(0, 0.5f, -0.02f), isFemale ? new(0.24f, 0.16f, 0.22f) : new(0.2f, 0.1f, 0.19f), 0.12f);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            s.Blob(new(sin * 0.2f, 0.43f + cos * 0.035f, cos * 0.17f - 0.02f), new(isFemale ? 0.115f : 0.09f), 0.1f, i, 0);
            if (isFemale && cos < 0.3f)
                s.Blob(new(sin * 0.25f, 0.25f, cos * 0.19f - 0.07f), new(0.135f), 0.1f, i + 9, 0);
        }
    });

    public static BodyPart Cap(bool isFemale) => Style("Cap", isFemale, s =>
    {
        Parting(Scalp(s)).Paint(Dye.G);
        if (isFemale)
        {
            s.Box(new(0, 0.42f, -0.06f), new(0.53f, 0.24f, 0.42f), 0.085f)
                .Beam(new(0, 0.38f, -0.24f), new(0, 0.14f, -0.3f), 0.13f, 0.01f, 4)
                .Twice(t => t.Beam(new(0, 0.52f, 0.08f), new(0.13f, 0.62f, 0.1f), 0.02f, 0.05f, 4)).Paint(Dye.B)
                .Blob(new(0, 0.54f, 0.08f), new(0.04f), 0, 1, 0);
        }
        else
        {
            s.At(new(0, 0.43f, 0), new(5, 0, 0), t => t.Turned(default, 10, (0, 0.275f), (0.06f, 0.31f), (0.13f, 0.22f))
                .Paint(Dye.G, 0.8f).Box(new(0, 0.015f, 0.27f), new(0.34f, 0.035f, 0.2f), 0.016f)
                .Blob(new(0, 0.135f, 0), new(0.03f), 0, 1, 0));
        }
    });

    private static BodyPart Style(string name, bool isFemale, Action<Sculptor> shape) =>
        new BodyPart($"Hair: {name}, {(isFemale ? "female" : "male")}").On(Skeleton.Head, shape).On(Skeleton.Head, s => s.Paint(Dye.R, 0.8f)
            .Twice(t => t.Plank(
                new(0.062f, 0.336f, 0.21f), new(0.135f, 0.336f, 0.195f), isFemale ? 0.012f : 0.024f, 0.02f, VectorMaths.Forward)));

    private static Sculptor Scalp(Sculptor s) => s.Paint(Dye.R)
        .Box(new(0, 0.415f, -0.025f), new(0.5f, 0.17f, 0.43f), 0.075f).Box(new(0, 0.26f, -0.135f), new(0.49f, 0.36f, 0.21f), 0.075f);

    private static Sculptor Fringe(Sculptor s) =>
        s.At(new(0.04f, 0.41f, 0.18f), new(0, 0, -7), t => t.Box(default, new(0.36f, 0.095f, 0.09f), 0.03f));

    private static Sculptor Parting(Sculptor s) =>
        s.Twice(t => t.At(new(0.115f, 0.405f, 0.165f), new(0, 14, -20), u => u.Box(default, new(0.25f, 0.09f, 0.1f), 0.03f)));
}
