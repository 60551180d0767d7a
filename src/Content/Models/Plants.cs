namespace Pallmere.Content.Models;

/// <summary>Small growth that covers the ground. Most of it stands in great numbers, so it has few faces.</summary>
public static class Plants
{
    private const float Bend = 0.55f;

    /// <summary>White: each tuft is tinted with the ground under it.</summary>
    public static Sculptor Tuft(int seed = 1, int blades = 5)
    {
        var random = new Random(seed);
        var tuft = new Sculptor().Thin().Sway(Bend).Paint(new Color(0.8f, 0.82f, 0.78f), Color.White);
        for (var i = 0; i < blades; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / blades + random.Range(0, 0.8f));
            var foot = new Vector3(sin, 0, cos) * random.Range(0.03f, 0.12f);
            var side = new Vector3(cos, 0, -sin) * 0.035f;
            var tip = foot + new Vector3(sin * 0.13f, random.Range(0.2f, 0.36f), cos * 0.13f);
            tuft.Polygon(foot - side, tip, foot + side);
        }

        return tuft;
    }

    /// <summary>A clump of stalks with open blossoms.</summary>
    public static Sculptor Flowers(Color petals, Color heart, int seed = 1)
    {
        var random = new Random(seed);
        var clump = new Sculptor().Sway(Bend);
        for (var i = 0; i < 5; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var top = new Vector3(sin * 0.1f * i * 0.6f, random.Range(0.2f, 0.34f), cos * 0.1f * i * 0.6f);
            clump.Paint(Palette.Leaf, Palette.Grass).Beam(top * new Vector3(0.6f, 0, 0.6f), top, 0.014f, 0.01f, 3);
            clump.At(top, new Vector3(random.Range(-25, 25), 0, random.Range(-25, 25)), s => s
                .Paint(petals).Turned(default, 5, (-0.01f, 0.03f), (0.025f, 0.085f), (0.028f, 0.03f))
                .Paint(heart).Turned(new Vector3(0, 0.02f, 0), 5, (0, 0.035f), (0.02f, 0.02f)));
        }

        return clump;
    }

    public static Sculptor Lavender(int seed = 1)
    {
        var random = new Random(seed);
        var clump = new Sculptor().Sway(Bend);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(sin, 0, cos) * 0.05f * MathF.Sqrt(i);
            var top = foot * 2.2f + new Vector3(0, random.Range(0.36f, 0.5f), 0);
            clump.Paint(Palette.Fern).Beam(foot, top, 0.012f, 0.008f, 3)
                .Paint(Palette.Plum, Palette.Lavender).Beam(Vector3.Lerp(foot, top, 0.6f), top + new Vector3(0, 0.06f, 0), 0.036f, 0.014f, 4);
        }

        return clump;
    }

    public static Sculptor Reeds(int seed = 1)
    {
        var random = new Random(seed);
        var clump = new Sculptor().Sway(0.12f);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(sin, 0, cos) * 0.11f * MathF.Sqrt(i);
            var top = foot * 1.5f + new Vector3(0, random.Range(0.8f, 1.35f), 0);
            var side = new Vector3(cos, 0, -sin) * 0.035f;
            clump.Thin().Paint(Palette.Moss, Palette.Meadow).Polygon(foot - side, top + foot * 0.6f, foot + side).Thin(false);
            if (i % 3 == 0)
                clump.Paint(Palette.Moss).Beam(foot, top, 0.013f, 0.013f, 3).Paint(Palette.Bark).Beam(top - new Vector3(0, 0.08f, 0), top + new Vector3(0, 0.16f, 0), 0.04f, 0.035f, 5);
        }

        return clump;
    }

    public static Sculptor LilyPads() => new Sculptor()
        .Paint(Palette.Leaf).Turned(default, 8, (0, 0.34f), (0.025f, 0.36f))
        .Turned(new Vector3(0.6f, 0, 0.25f), 7, (0, 0.22f), (0.025f, 0.24f)).Turned(new Vector3(0.1f, 0, 0.62f), 7, (0, 0.17f), (0.025f, 0.19f))
        .Paint(Palette.Blossom, Palette.Daisy).Turned(new Vector3(0.05f, 0.02f, -0.05f), 6, (0, 0.05f), (0.09f, 0.14f), (0.1f, 0.05f))
        .Paint(Palette.Corn).Turned(new Vector3(0.05f, 0.1f, -0.05f), 5, (0, 0.045f), (0.04f, 0.02f));

    public static Sculptor Mushrooms() => new Sculptor()
        .Paint(Palette.Cream).Post(default, 0.06f, 0.045f, 0.18f, 7).Post(new Vector3(0.18f, 0, 0.08f), 0.04f, 0.03f, 0.1f, 6)
        .Paint(Palette.Poppy, Palette.Tomato).Turned(new Vector3(0, 0.15f, 0), 8, (0, 0.15f), (0.035f, 0.155f), (0.11f, 0.1f), (0.14f, 0.03f))
        .Turned(new Vector3(0.18f, 0.08f, 0.08f), 7, (0, 0.09f), (0.025f, 0.09f), (0.07f, 0.05f), (0.085f, 0.01f))
        .Paint(Palette.Daisy).Blob(new Vector3(0.06f, 0.265f, 0.05f), new Vector3(0.022f), 0, 1, 0).Blob(new Vector3(-0.07f, 0.25f, 0.03f), new Vector3(0.02f), 0, 1, 0)
        .Blob(new Vector3(0.01f, 0.26f, -0.08f), new Vector3(0.022f), 0, 1, 0);

    public static Sculptor Rock(int seed = 1) => new Sculptor()
        .Paint(Palette.Granite, Palette.Stone).Blob(new Vector3(0, 0.16f, 0), new Vector3(0.42f, 0.3f, 0.34f), 0.28f, seed);

    /// <summary>Big enough to carry a cap of moss.</summary>
    public static Sculptor Boulder(int seed = 1) => new Sculptor()
        .Paint(Palette.Granite, Palette.Stone).Blob(new Vector3(0, 0.5f, 0), new Vector3(1, 0.8f, 0.85f), 0.24f, seed, 2)
        .Blob(new Vector3(0.85f, 0.2f, 0.35f), new Vector3(0.45f, 0.36f, 0.4f), 0.24f, seed + 1)
        .Paint(Palette.Moss, Palette.Grass).Blob(new Vector3(-0.12f, 1.08f, 0), new Vector3(0.62f, 0.24f, 0.5f), 0.15f, seed + 2);
}
