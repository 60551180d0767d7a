/*
 * Builds a slab of earth with rows of ridges on it, centred on the origin. The random numbers are
 * seeded with the row count, so beds with equal arguments come out the same.
 */
namespace Pallmere.Content.Art;

/// <summary>Models of cultivated ground.</summary>
public static class Beds
{
    /// <summary>Creates raised rows along x with the given length.</summary>
    public static Sculptor Furrows(int rows, float length, float spacing)
    {
        var random = new Random(rows);
        var depth = rows * spacing;
        var bed = new Sculptor().Paint(Palette.Furrow)
            .Skin([Slab(length / 2 + 0.3f, depth / 2 + 0.3f, -0.15f), Slab(length / 2 + 0.12f, depth / 2 + 0.12f, 0.035f)]);
        for (var row = 0; row < rows; row++)
        {
            var z = (row + 0.5f - rows / 2f) * spacing;
            // Pieces are 1.24 long and the last is cut at the edge: length 4 gives three whole
            // ones and one of 0.28. A rest of 0.1 or less gets no piece of its own.
            for (var x = -length / 2; x < length / 2 - 0.1f; x += 1.24f)
            {
                var end = Math.Min(x + 1.24f, length / 2);
                var height = random.Range(0.11f, 0.16f);
                bed.Paint(Palette.Furrow, Color.Lerp(Palette.Soil, Palette.Timber, random.Range(0, 0.4f)))
                    .Skin([Ridge(x, end, z, spacing * 0.46f, 0), Ridge(x, end, z, spacing * 0.2f, height)]);
            }
        }

        return bed;
    }

    /// <summary>
    /// An outline with corners cut by 0.3, in the same direction as Ridge.
    /// </summary>
    private static Vector3[] Slab(float x, float z, float y) =>
        [new(-x, y, -z + 0.3f), new(-x, y, z - 0.3f), new(-x + 0.3f, y, z), new(x - 0.3f, y, z), new(x, y, z - 0.3f), new(x, y, -z + 0.3f),
            new(x - 0.3f, y, -z), new(-x + 0.3f, y, -z)];

    private static Vector3[] Ridge(float from, float to, float z, float half, float y) =>
        [new(from, y, z - half), new(from, y, z + half), new(to, y, z + half), new(to, y, z - half)];
}
