/*
 * Turns the faces that a Sculptor has collected into one Mesh. Build prepares NookShade and
 * HiddenFaces from the whole list, runs Shape for the faces in parallel, and lets Join put the
 * parts together in list order. Faces share no vertices, so a corner can carry the normal and
 * brightness of its own face. Sculptor.Stud uses NormalOf too, to find the direction in which a
 * face points.
 */
namespace Pallmere.Content.Art;

/// <summary>
/// Converts the faces of a sculptor to a mesh with flat shading. Each face has a slightly different brightness, and corners in narrow gaps
/// are darker.
/// </summary>
internal static class SculptorMesh
{
    // The difference in brightness between the darkest and the brightest face.
    private const float BrightnessRange = 0.09f;

    public static Mesh Build(IReadOnlyList<Sculptor.Face> faces, bool isOnGround)
    {
        var shade = new NookShade(faces, isOnGround);
        var hidden = new HiddenFaces(faces, isOnGround);
        var parts = new (Vertex[] Vertices, uint[] Indices)[faces.Count];
        // Each call writes only the slot of its own index, so the order of the threads does not
        // matter. A hidden face leaves an empty part and keeps its number, because the number
        // determines the brightness in Shape.
        Parallel.For(0, faces.Count, i => parts[i] = hidden.Contain(faces[i]) ? ([], []) : Shape(faces[i], i, shade));
        return Join(parts);
    }

    internal static Vector3 NormalOf(ReadOnlySpan<Vector3> corners)
    {
        // The normal is calculated from all corners, so that it is also right for a bent polygon or one with a short first edge.
        var sum = Vector3.Zero;
        for (var i = 1; i < corners.Length - 1; i++)
            sum += Vector3.Cross(corners[i] - corners[0], corners[i + 1] - corners[0]);
        var length = sum.Length();
        // Corners on one line add up to almost zero, which cannot be normalised, so they count as
        // facing up. The result is never zero, and Shape needs this to tell the normal from its
        // opposite.
        return length > 1e-12f ? sum / length : VectorMaths.Up;
    }

    private static (Vertex[] Vertices, uint[] Indices) Shape(
        Sculptor.Face face, int number, NookShade shade)
    {
        var normal = NormalOf(face.Corners);
        var brightness = 1 + (Noise.Hash(number, face.Corners.Length) / (float)uint.MaxValue - 0.5f) * BrightnessRange;
        var vertices = new List<Vertex>();
        var indices = new List<uint>();
        AddSide(normal);
        if (face.IsTwoSided)
            AddSide(-normal);
        return ([.. vertices], [.. indices]);

        void AddSide(Vector3 front)
        {
            var first = (uint)vertices.Count;
            var openness = face.IsLawn ? null : shade.OpennessOf(face.Corners, front);
            for (var i = 0; i < face.Corners.Length; i++)
                vertices.Add(Corner(i, face.IsLawn ? VectorMaths.Up : front, openness?[i] ?? 1));
            // The triangles form a fan around the first corner: four corners give 0, 1, 2 and 0,
            // 2, 3. The back swaps the last two indices, so that it is wound the other way.
            for (var i = 2u; i < face.Corners.Length; i++)
                indices.AddRange(front == normal ? [first, first + i - 1, first + i] : [first, first + i, first + i - 1]);
        }

        Vertex Corner(int i, Vector3 front, float openness)
        {
            var corner = face.Corners[i];
            // The multiplication also changes the alpha, so the next line restores it from the
            // face.
            var color = (Color)((Vector4)face.Colors[i] * brightness);
            return new Vertex(corner, front, color.WithAlpha(face.Colors[i].A).ToBytes())
            {
                Openness = (byte)(255 * openness),
                Sway = (byte)(255 * Math.Clamp(face.Sway * Math.Max(0, corner.Y), 0, 1)),
                Dye = (byte)face.Dye,
                Glow = (byte)(255 * Math.Clamp(face.Glow, 0, 1)),
            };
        }
    }

    private static Mesh Join((Vertex[] Vertices, uint[] Indices)[] parts)
    {
        var vertices = new Vertex[parts.Sum(static part => part.Vertices.Length)];
        var indices = new uint[parts.Sum(static part => part.Indices.Length)];
        var first = 0;
        var next = 0;
        foreach (var part in parts)
        {
            part.Vertices.CopyTo(vertices, first);
            // Indices count from 0 within their part. After parts with 4 and 0 vertices, those of
            // the third are raised by 4.
            foreach (var index in part.Indices)
                indices[next++] = (uint)first + index;
            first += part.Vertices.Length;
        }

        Vertex.ShareOutward(vertices);
        return new Mesh(vertices, indices);
    }
}
