namespace Pallmere.Content.People;

/// <summary>Models that show a villager's trade from a distance. Each is relative to the joint of the head.</summary>
public static class Accessories
{
    public static Sculptor Spectacles() =>
        new Sculptor().Paint(Palette.Amber).Beam(new(-0.04f, 0.275f, 0.24f), new(0.04f, 0.275f, 0.24f), 0.008f, 0.008f, 4)
        .Twice(s => Ring(s, new(0.1f, 0.265f, 0.24f), 0.066f, 0.009f)
            .Beam(new(0.165f, 0.275f, 0.24f), new(0.245f, 0.28f, 0.08f), 0.008f, 0.008f, 4));

    public static Sculptor Goggles() => new Sculptor().Paint(Palette.Bark).Box(new(0, 0.42f, -0.01f), new(0.53f, 0.05f, 0.48f), 0.02f)
        .Twice(s => s.Paint(Palette.Amber).Beam(new(0.095f, 0.43f, 0.19f), new(0.1f, 0.46f, 0.275f), 0.08f, 0.076f, 8)
            .Paint(Palette.Shallows).Beam(new(0.1f, 0.455f, 0.26f), new(0.101f, 0.464f, 0.285f), 0.058f, 0.054f, 8));

    public static Sculptor BakersHat() =>
        new Sculptor().Paint(Palette.Cream, Palette.Daisy).Post(new(0, 0.45f, -0.02f), 0.25f, 0.23f, 0.2f, 10)
        .Blob(new(0.02f, 0.72f, -0.02f), new(0.31f, 0.15f, 0.29f), 0.1f);

    public static Sculptor SkippersCap() => new Sculptor().Paint(Palette.Slate).Post(new(0, 0.42f, -0.01f), 0.29f, 0.28f, 0.08f, 10)
        .Paint(Palette.Daisy).Turned(new(0, 0.5f, -0.01f), 10, (0, 0.28f), (0.06f, 0.33f), (0.11f, 0.24f))
        .Paint(Palette.Coal).Box(new(0, 0.425f, 0.29f), new(0.34f, 0.03f, 0.17f), 0.014f).Paint(Palette.Corn)
        .Blob(new(0, 0.49f, 0.28f), new(0.04f), 0, 1, 0);

    public static Sculptor Pencil() =>
        new Sculptor().Paint(Palette.Poppy).Beam(new(0.265f, 0.33f, -0.08f), new(0.26f, 0.28f, 0.15f), 0.02f, 0.02f, 5)
        .Paint(Palette.Straw).Beam(new(0.26f, 0.28f, 0.15f), new(0.259f, 0.268f, 0.21f), 0.02f, 0.002f, 5);

    public static Sculptor KnittingNeedles() => new Sculptor()
        .Paint(Palette.Plank).Beam(new(0.1f, 0.4f, 0.1f), new(0.4f, 0.6f, 0.06f), 0.008f, 0.012f, 4)
        .Beam(new(0.12f, 0.4f, 0.1f), new(0.3f, 0.7f, 0.08f), 0.008f, 0.012f, 4).Paint(Palette.Deep)
        .Blob(new(0.24f, 0.53f, 0.1f), new(0.085f), 0.05f);

    public static Sculptor EarMuffs() => new Sculptor().Twice(s => s
        .Paint(Palette.Tomato).Beam(new(0.23f, 0.23f, 0.02f), new(0.33f, 0.23f, 0.02f), 0.11f, 0.085f, 8)
        .Paint(Palette.Iron).Beam(new(0.29f, 0.3f, 0.02f), new(0.25f, 0.5f, 0.02f), 0.022f, 0.022f, 4)
        .Beam(new(0.255f, 0.495f, 0.02f), new(0, 0.55f, 0.02f), 0.022f, 0.022f, 4));

    public static Sculptor BladeOfGrass() =>
        new Sculptor().Paint(Palette.Wheat).Beam(new(0.03f, 0.13f, 0.2f), new(0.2f, 0.15f, 0.33f), 0.007f, 0.006f, 4)
        .Beam(new(0.2f, 0.15f, 0.33f), new(0.29f, 0.13f, 0.38f), 0.022f, 0.008f, 4);

    /// <summary>A scarf, which is relative to the joint of the chest.</summary>
    public static Sculptor Scarf() => new Sculptor().Paint(Palette.Poppy)
        .Turned(new(0, 0.33f, 0), 9, (0, 0.15f), (0.04f, 0.2f), (0.1f, 0.195f), (0.14f, 0.14f))
        .At(new(0.09f, 0.36f, 0.17f), new(-8, 0, 6), static end => end.Box(new(0, -0.14f, 0), new(0.1f, 0.26f, 0.045f), 0.012f)
            .Paint(Palette.Cream).Box(new(0, -0.2f, 0), new(0.104f, 0.05f, 0.05f), 0.01f));

    private static Sculptor Ring(Sculptor s, Vector3 middle, float radius, float thickness)
    {
        for (var i = 0; i < 8; i++)
            s.Beam(middle + Rim(i), middle + Rim(i + 1), thickness, thickness, 4);
        return s;

        Vector3 Rim(int step) => new Vector3(float.SinPi(step / 4f), float.CosPi(step / 4f), 0) * radius;
    }
}
