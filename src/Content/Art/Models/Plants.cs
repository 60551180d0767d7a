namespace Pallmere.Content.Art;

/// <summary>Models of small plants that cover the ground. There are very many of them, so they have few faces.</summary>
public static class Plants
{
    private const float Bend = 0.55f;

    /// <summary>A white tuft of grass, which is tinted with the colour of the ground. Its material must show both sides.</summary>
    public static Sculptor Tuft(int seed = 1, int blades = 4)
    {
        var random = new Random(seed);
        var tuft = new Sculptor().Lawn().Sway(Bend).Paint(new Color(0.9f, 0.93f, 0.88f), Color.White);
        for (var i = 0; i < blades; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / blades + random.Range(0, 0.8f));
            var foot = new Vector3(sin, 0, cos) * random.Range(0.04f, 0.16f);
            var side = new Vector3(cos, 0, -sin) * 0.05f;
            tuft.Polygon(foot - side, foot + new Vector3(sin * 0.1f, random.Range(0.17f, 0.33f), cos * 0.1f), foot + side);
        }

        return tuft;
    }

    /// <summary>A group of stalks with open flowers. Its material must show both sides.</summary>
    public static Sculptor Flowers(Color petals, Color heart, int seed = 1)
    {
        var random = new Random(seed);
        var clump = new Sculptor().Lawn().Sway(Bend);
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f + seed);
            var top = new Vector3(sin * 0.08f * i, random.Range(0.2f, 0.36f), cos * 0.08f * i);
            var foot = top * new Vector3(0.6f, 0, 0.6f);
            clump.Paint(Palette.Leaf, Palette.Grass)
                .Polygon(foot - new Vector3(0.018f, 0, -0.01f), top, foot + new Vector3(0.018f, 0, -0.01f));
            clump.At(
                top, new Vector3(random.Range(-28, 28), i * 40, random.Range(-28, 28)), s =>
                s.Paint(heart, petals).Polygon(Blossom(0.125f)));
        }

        return clump;
    }

    public static Sculptor Lavender(int seed = 1, int stalks = 7)
    {
        var random = new Random(seed);
        var clump = new Sculptor().Lawn().Sway(Bend);
        for (var i = 0; i < stalks; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(sin, 0, cos) * 0.055f * MathF.Sqrt(i);
            var top = foot * 2.3f + new Vector3(0, random.Range(0.36f, 0.52f), 0);
            var side = new Vector3(cos, 0, -sin);
            clump.Paint(Palette.Fern).Polygon(foot - side * 0.014f, top, foot + side * 0.014f);
            var waist = Vector3.Lerp(foot, top, 0.7f);
            clump.Paint(Palette.Plum, Palette.Lavender)
                .Polygon(Vector3.Lerp(foot, top, 0.5f), waist - side * 0.055f, top + new Vector3(0, 0.06f, 0), waist + side * 0.055f);
        }

        return clump;
    }

    /// <summary>Reeds, whose material must show both sides.</summary>
    public static Sculptor Reeds(int seed = 1)
    {
        var random = new Random(seed);
        var clump = new Sculptor().Lawn().Sway(0.12f);
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            var foot = new Vector3(sin, 0, cos) * 0.12f * MathF.Sqrt(i);
            var top = foot * 1.6f + new Vector3(0, random.Range(0.7f, 1.2f), 0);
            var side = new Vector3(cos, 0, -sin) * 0.04f;
            clump.Paint(Palette.Moss, Palette.Meadow).Polygon(foot - side, top + foot * 0.6f, foot + side);
            if (i % 4 == 0)
            {
                clump.Paint(Palette.Bark, Palette.Chestnut)
                    .Beam(top - new Vector3(0, 0.08f, 0), top + new Vector3(0, 0.17f, 0), 0.045f, 0.038f, 3);
            }
        }

        return clump;
    }

    public static Sculptor LilyPads() => new Sculptor()
        .Paint(Palette.Leaf).Turned(default, 8, (0, 0.34f), (0.025f, 0.36f))
        .Turned(new Vector3(0.6f, 0, 0.25f), 7, (0, 0.22f), (0.025f, 0.24f))
        .Turned(new Vector3(0.1f, 0, 0.62f), 7, (0, 0.17f), (0.025f, 0.19f))
        .Paint(Palette.Blossom, Palette.Daisy).Turned(new Vector3(0.05f, 0.02f, -0.05f), 6, (0, 0.05f), (0.09f, 0.14f), (0.1f, 0.05f))
        .Paint(Palette.Corn).Turned(new Vector3(0.05f, 0.1f, -0.05f), 5, (0, 0.045f), (0.04f, 0.02f));

    public static Sculptor Mushrooms() => new Sculptor()
        .Paint(Palette.Cream).Post(default, 0.06f, 0.045f, 0.18f, 7).Post(new Vector3(0.18f, 0, 0.08f), 0.04f, 0.03f, 0.1f, 6)
        .Paint(Palette.Poppy, Palette.Tomato)
        .Turned(new Vector3(0, 0.15f, 0), 8, (0, 0.15f), (0.035f, 0.155f), (0.11f, 0.1f), (0.14f, 0.03f))
        .Turned(new Vector3(0.18f, 0.08f, 0.08f), 7, (0, 0.09f), (0.025f, 0.09f), (0.07f, 0.05f), (0.085f, 0.01f))
        .Paint(Palette.Daisy).Blob(new Vector3(0.06f, 0.265f, 0.05f), new Vector3(0.022f), 0, 1, 0)
        .Blob(new Vector3(-0.07f, 0.25f, 0.03f), new Vector3(0.02f), 0, 1, 0)
        .Blob(new Vector3(0.01f, 0.26f, -0.08f), new Vector3(0.022f), 0, 1, 0);

    /// <summary>A simple stone, because there are many of them in the grass.</summary>
    public static Sculptor Pebble() => new Sculptor()
        .Paint(Palette.Granite, Palette.Stone).Blob(new Vector3(0, 0.07f, 0), new Vector3(0.19f, 0.14f, 0.16f), 0.16f, 1, 0);

    public static Sculptor Rock(int seed = 1) => new Sculptor()
        .Paint(Palette.Granite, Palette.Stone).Blob(new Vector3(0, 0.16f, 0), new Vector3(0.42f, 0.3f, 0.34f), 0.16f, seed);

    /// <summary>A large stone with moss on top.</summary>
    public static Sculptor Boulder(int seed = 1) => new Sculptor()
        .Paint(Palette.Granite, Palette.Stone).Blob(new Vector3(0, 0.45f, 0), new Vector3(1, 0.8f, 0.85f), 0.13f, seed)
        .Blob(new Vector3(0.85f, 0.2f, 0.35f), new Vector3(0.45f, 0.36f, 0.4f), 0.14f, seed + 1)
        .Paint(Palette.Moss, Palette.Grass).Blob(new Vector3(-0.1f, 1.05f, 0), new Vector3(0.62f, 0.22f, 0.5f), 0.08f, seed + 2);

    /// <summary>Returns the shape of a flower with five petals.</summary>
    private static Vector3[] Blossom(float size)
    {
        var corners = new Vector3[7];
        for (var i = 1; i < corners.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            corners[i] = new Vector3(sin, 0.4f, cos) * size;
        }

        return corners;
    }
}
