/*
 * Builds distant scenery from a few large pieces. Puff, Cloud and Sailboat return a Sculptor,
 * while Mountains fills a MeshBuilder itself and returns the built Mesh. Cloud and Mountains draw
 * their variation from a Random made from the seed, so an added or moved draw changes the shapes
 * that existing seeds give.
 */
namespace Pallmere.Content.Art;

/// <summary>Models that are only seen from far away.</summary>
public static class Backdrop
{
    public static Sculptor Puff() => new Sculptor().Paint(Palette.Cream, Palette.Daisy).Blob(default, new Vector3(0.5f), 0.1f, 4);

    /// <summary>A cloud with a flat underside.</summary>
    public static Sculptor Cloud(int seed)
    {
        var random = new Random(seed);
        var cloud = new Sculptor().Lawn().Paint(Color.Lerp(Palette.Blossom, Palette.Lavender, 0.35f), Palette.Daisy);
        var lumps = random.Next(4, 7);
        for (var i = 0; i < lumps; i++)
        {
            // Runs from -1 to 1: four lumps give -1, -0.33, 0.33 and 1. At least four are drawn,
            // so the divisor can't be zero.
            var share = i / (lumps - 1f) * 2 - 1;
            // The square makes the middle thick and the ends thin, 1.15 against 0.4 before the
            // random factor.
            var size = (1.15f - share * share * 0.75f) * random.Range(0.85f, 1.15f);
            cloud.Blob(
                new Vector3(share * lumps * 0.55f, size * 0.35f, random.Range(-0.3f, 0.3f)),
                new Vector3(size * 1.15f, size * 0.62f, size * 0.8f), 0.08f, seed + i);
        }

        return cloud;
    }

    /// <summary>
    /// Both rings of the hull list five matching points in the same order, with the bow at +z. Thin
    /// is switched off again after the two sails.
    /// </summary>
    public static Sculptor Sailboat() => new Sculptor().Paint(Palette.Brick, Palette.Tile)
        .Skin([[new(-0.3f, 0, -0.9f), new(-0.3f, 0, 0.7f), new(0, 0, 1.1f), new(0.3f, 0, 0.7f), new(0.3f, 0, -0.9f)],
            [new(-0.5f, 0.45f, -1.1f), new(-0.5f, 0.45f, 0.9f), new(0, 0.5f, 1.6f), new(0.5f, 0.45f, 0.9f), new(0.5f, 0.45f, -1.1f)]])
        .Paint(Palette.Timber).Beam(new Vector3(0, 0.4f, 0.2f), new Vector3(0, 3.6f, 0.2f), 0.05f, 0.035f, 5)
        .Thin().Paint(Palette.Straw, Palette.Daisy).Polygon(new(0.02f, 0.75f, 0.1f), new(0.05f, 3.5f, 0.15f), new(0.3f, 0.8f, -1.4f))
        .Paint(Palette.Poppy, Palette.Tile).Polygon(new(0.02f, 0.75f, 0.35f), new(0.05f, 3.1f, 0.3f), new(0.2f, 0.75f, 1.5f)).Thin(false);

    /// <summary>A chain of mountains along x, seen from -z.</summary>
    public static Mesh Mountains(float length, float height, int peaks, Color foot, Color top, int seed)
    {
        var random = new Random(seed);
        var builder = new MeshBuilder();
        var steps = peaks * 4;
        var front = new Vector3[steps + 1];
        var crest = new Vector3[steps + 1];
        for (var i = 0; i <= steps; i++)
        {
            var x = (i / (float)steps - 0.5f) * length;
            var ends = MathF.Sin(i * MathF.PI / steps);
            var peak = Noise.Perlin(i * 0.42f + seed, 3) * 1.1f + Noise.Perlin(i * 1.3f, seed) * 0.45f - 0.25f;
            front[i] = new Vector3(x, -1, random.Range(-0.12f, 0.12f) * height - height * 0.9f);
            // The sideways shift is at most 0.3 of a step, so neighbouring points can't swap
            // places. The lower limit keeps the crest above zero where the noise is negative.
            crest[i] = new Vector3(
                x + random.Range(-1, 1) * length / steps * 0.3f, Math.Max(0.05f, peak) * height * (0.35f + 0.65f * ends),
                random.Range(-0.2f, 0.2f) * height);
        }

        for (var i = 0; i < steps; i++)
        {
            var middle = (front[i] + front[i + 1] + crest[i] + crest[i + 1]) / 4
                + new Vector3(0, random.Range(-0.1f, 0.1f) * height, random.Range(-0.15f, 0.15f) * height);
            // The four faces follow the outline in one direction, so they turn the same way.
            Face(front[i], crest[i], middle);
            Face(crest[i], crest[i + 1], middle);
            Face(crest[i + 1], front[i + 1], middle);
            Face(front[i + 1], front[i], middle);
        }

        return builder.Build();

        void Face(Vector3 a, Vector3 b, Vector3 c)
        {
            // The top colour is reached at 1 / 1.3, about 0.77 of the height.
            var color = Color.Lerp(foot, top, (a.Y + b.Y + c.Y) / 3 / height * 1.3f);
            builder.Triangle(a, b, c, (Color)((Vector4)color * random.Range(0.95f, 1.05f)));
        }
    }
}
