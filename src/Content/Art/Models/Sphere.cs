/*
 * Provides the triangles of a unit sphere, which Sculptor.Blob stretches into lumps. Triangles
 * looks in a cache with one slot for each detail, and Create fills an empty slot by splitting the
 * next coarser sphere, down to the icosahedron.
 */
namespace Pallmere.Content.Art;

/// <summary>Creates evenly divided spheres from an icosahedron whose faces are divided repeatedly.</summary>
internal static class Sphere
{
    private static readonly List<(Vector3 A, Vector3 B, Vector3 C)>[] ByDetail = new List<(Vector3, Vector3, Vector3)>[4];

    /// <summary>
    /// The detail must be from 0 to 3, which gives 20, 80, 320 or 1280 triangles. Callers receive
    /// the cached list itself, so they must not change it.
    /// </summary>
    public static IReadOnlyList<(Vector3 A, Vector3 B, Vector3 C)> Triangles(int detail) => ByDetail[detail] ??= Create(detail);

    private static List<(Vector3 A, Vector3 B, Vector3 C)> Create(int detail)
    {
        if (detail == 0)
            return Icosahedron();
        var split = new List<(Vector3, Vector3, Vector3)>();
        foreach (var (a, b, c) in Triangles(detail - 1))
        {
            // Normalising moves the middle of an edge out to the sphere. Both neighbours of an
            // edge calculate the same point, so no gap opens.
            var ab = Vector3.Normalize(a + b);
            var bc = Vector3.Normalize(b + c);
            var ca = Vector3.Normalize(c + a);
            split.AddRange([(a, ab, ca), (ab, b, bc), (ca, bc, c), (ab, bc, ca)]);
        }

        return split;
    }

    /// <summary>Returns five faces at the top, five at the bottom, and ten between them.</summary>
    private static List<(Vector3 A, Vector3 B, Vector3 C)> Icosahedron()
    {
        var faces = new List<(Vector3, Vector3, Vector3)>();
        for (var i = 0; i < 5; i++)
        {
            var upper = Corner(i, 1);
            var nextUpper = Corner(i + 1, 1);
            // The lower ring is turned by half a step, or 36 degrees, against the upper one.
            var lower = Corner(i + 0.5f, -1);
            var nextLower = Corner(i + 1.5f, -1);
            faces.AddRange(
                [(VectorMaths.Up, upper, nextUpper), (upper, lower, nextUpper), (nextUpper, lower, nextLower),
                (-VectorMaths.Up, nextLower, lower)]);
        }

        return faces;
    }

    private static Vector3 Corner(float turn, float height)
    {
        var (sin, cos) = MathF.SinCos(turn * MathF.Tau / 5);
        return Vector3.Normalize(new Vector3(sin, height / 2, cos));
    }
}
