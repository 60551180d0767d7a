namespace Pallmere.Content.Art;

/// <summary>What makes one person differ from the next.</summary>
public sealed record PersonLook(Color Skin, Color Hair, Color Shirt, Color Trousers)
{
    public bool HasStrawHat { get; init; }

    public bool HasLongHair { get; init; }

    public bool HasBeard { get; init; }

    public bool HasApron { get; init; }
}

public static class Humans
{
    public static readonly PersonLook Rosa = new(Palette.Peach, Palette.Rust, Palette.Poppy, Palette.Denim) {
        HasStrawHat = true, HasLongHair = true };

    public static readonly PersonLook Anton = new(Palette.Chestnut, Palette.Coal, Palette.Daisy, Palette.Fern) {
        HasBeard = true, HasApron = true };

    /// <summary>Large heads and short limbs: faces count more than anatomy.</summary>
    public static Figure Person(PersonLook look) => new Figure()
        .Add(Figure.Body, null, new Vector3(0, 0.62f, 0), s => Torso(s, look))
        .Add(Figure.Head, Figure.Body, new Vector3(0, 0.55f, 0), s => HeadOf(s, look))
        .AddPair("Arm", Figure.Body, new Vector3(0.235f, 0.46f, 0), s => s
            .Paint(look.Shirt).Beam(new Vector3(-0.01f, 0.02f, 0), new Vector3(0.05f, -0.21f, 0), 0.078f, 0.066f, 7)
            .Paint(look.Skin).Beam(new Vector3(0.048f, -0.2f, 0), new Vector3(0.065f, -0.37f, 0.03f), 0.05f, 0.044f, 7)
            .Blob(new Vector3(0.068f, -0.42f, 0.035f), new Vector3(0.058f), 0, 1))
        .AddPair("Leg", Figure.Body, new Vector3(0.1f, 0.02f, 0), s => s
            .Paint(look.Trousers).Beam(new Vector3(0, 0.05f, 0), new Vector3(0, -0.44f, 0), 0.108f, 0.09f, 7)
            .Paint(Palette.Bark, Palette.Timber).Box(new Vector3(0, -0.545f, 0.04f), new Vector3(0.18f, 0.15f, 0.28f), 0.045f)
            .Beam(new Vector3(0, -0.38f, 0), new Vector3(0, -0.52f, 0), 0.1f, 0.09f, 7));

    private static void Torso(Sculptor s, PersonLook look)
    {
        s.Paint(look.Trousers).Box(new Vector3(0, 0.04f, 0), new Vector3(0.4f, 0.22f, 0.28f), 0.06f)
            .Paint(look.Shirt).Box(new Vector3(0, 0.32f, 0), new Vector3(0.41f, 0.42f, 0.28f), 0.075f)
            .Paint(look.Skin).Beam(new Vector3(0, 0.5f, 0), new Vector3(0, 0.6f, 0), 0.075f, 0.075f, 8);
        if (look.HasApron)
        {
            s.Paint(Palette.Straw, Palette.Cream).Box(new Vector3(0, 0.12f, 0.15f), new Vector3(0.33f, 0.46f, 0.03f), 0.012f);
            return;
        }

        // Dungarees: a bib and two straps with brass buttons.
        s.Paint(look.Trousers).Box(new Vector3(0, 0.24f, 0.135f), new Vector3(0.27f, 0.26f, 0.04f), 0.015f);
        foreach (var side in new[] { -0.11f, 0.11f })
        {
            s.Paint(look.Trousers)
                .Plank(new Vector3(side, 0.34f, 0.15f), new Vector3(side, 0.53f, 0.06f), 0.05f, 0.02f, VectorMaths.Forward)
                .Plank(new Vector3(side, 0.53f, 0.06f), new Vector3(side, 0.15f, -0.15f), 0.05f, 0.02f, VectorMaths.Forward)
                .Paint(Palette.Corn).Blob(new Vector3(side, 0.34f, 0.163f), new Vector3(0.018f), 0, 1, 0);
        }
    }

    private static void HeadOf(Sculptor s, PersonLook look)
    {
        s.Paint(look.Skin).Box(new Vector3(0, 0.24f, 0.01f), new Vector3(0.46f, 0.43f, 0.4f), 0.12f)
            .Blob(new Vector3(0, 0.2f, 0.225f), new Vector3(0.04f, 0.035f, 0.035f), 0, 1, 1);
        Animals.Eyes(s, new Vector3(0.105f, 0.27f, 0.207f), 0.04f, Palette.Coal, Palette.Daisy);
        var blush = Color.Lerp(look.Skin, Palette.Poppy, 0.35f);
        s.Paint(blush).Blob(new Vector3(0.155f, 0.185f, 0.185f), new Vector3(0.045f, 0.03f, 0.02f), 0, 1, 1)
            .Blob(new Vector3(-0.155f, 0.185f, 0.185f), new Vector3(0.045f, 0.03f, 0.02f), 0, 1, 1);
        s.Paint(Color.Lerp(look.Skin, Palette.Brick, 0.7f))
            .Plank(new Vector3(-0.045f, 0.125f, 0.208f), new Vector3(0, 0.108f, 0.212f), 0.018f, 0.014f, VectorMaths.Forward)
            .Plank(new Vector3(0, 0.108f, 0.212f), new Vector3(0.045f, 0.125f, 0.208f), 0.018f, 0.014f, VectorMaths.Forward);
        HairOf(s, look);
        if (look.HasStrawHat)
        {
            s.At(new Vector3(0, 0.41f, -0.01f), new Vector3(-7, 0, 0), t =>
                t.Paint(Palette.Wheat, Palette.Straw)
                .Turned(default, 14, (0, 0.42f), (0.03f, 0.44f), (0.045f, 0.26f), (0.2f, 0.22f), (0.24f, 0.12f))
                .Paint(Palette.Poppy).Turned(new Vector3(0, 0.04f, 0), 14, (0, 0.268f), (0.055f, 0.25f)));
        }
    }

    private static void HairOf(Sculptor s, PersonLook look)
    {
        s.Paint(look.Hair).Box(new Vector3(0, 0.42f, -0.03f), new Vector3(0.49f, 0.13f, 0.42f), 0.06f)
            .Box(new Vector3(0, 0.28f, -0.17f), new Vector3(0.49f, 0.36f, 0.13f), 0.055f)
            .Box(new Vector3(0.05f, 0.41f, 0.19f), new Vector3(0.34f, 0.08f, 0.06f), 0.025f);
        if (look.HasLongHair)
        {
            foreach (var side in new[] { -1, 1 })
                s.Blob(new Vector3(side * 0.25f, 0.12f, -0.02f), new Vector3(0.065f, 0.1f, 0.075f), 0.06f, 1)
                    .Blob(new Vector3(side * 0.27f, -0.02f, 0), new Vector3(0.055f, 0.085f, 0.06f), 0.06f, 2);
        }

        if (look.HasBeard)
            s.Box(new Vector3(0, 0.055f, 0.13f), new Vector3(0.42f, 0.12f, 0.2f), 0.05f)
                .Plank(new Vector3(-0.1f, 0.14f, 0.212f), new Vector3(0, 0.162f, 0.22f), 0.035f, 0.025f, VectorMaths.Forward)
                .Plank(new Vector3(0, 0.162f, 0.22f), new Vector3(0.1f, 0.14f, 0.212f), 0.035f, 0.025f, VectorMaths.Forward);
    }
}
