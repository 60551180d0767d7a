namespace Pallmere.Content.World;

/// <summary>
/// Simple boxes for types without a model. They are one unit large, stand on their origin, and have a picture on every side.
/// </summary>
public static class Placeholders
{
    private const int Sides = 16;

    /// <summary>
    /// A radius of √0.5 puts the four corners at ±0.5 on both axes, which makes each side exactly
    /// one unit long.
    /// </summary>
    public static Mesh Box { get; } = Build(Corners(4, MathF.Sqrt(0.5f)), picturesAround: 4);

    public static Mesh Cylinder { get; } = Build(Corners(Sides, 0.5f), picturesAround: 4);

    public static Material Material { get; } = new() { Name = "Placeholder", Switches = ["ICON"] };

    /// <summary>Creates a box on the object's footprint, whose colour depends on its type.</summary>
    public static SceneObject For(WorldObjectComponent subject)
    {
        Color[] colors = [Palette.Tile, Palette.Amber, Palette.Fern, Palette.Cornflower, Palette.Lavender, Palette.Plank];
        var footprint = subject.FootprintSize * 0.9f;
        // The height is 60% of the shorter side but at most 2. A footprint of 2 × 1 becomes 1.8 ×
        // 0.9 and 0.54 high.
        var size = new Vector3(footprint.X, Math.Min(Math.Min(footprint.X, footprint.Y) * 0.6f, 2), footprint.Y);
        var view = new SceneObject("Placeholder");
        // The unsigned cast keeps the remainder from being negative, so it is a valid index for
        // any type.
        new SceneObject("Box", view) { Transform = { LocalScale = size } }
            .Add(new MeshRenderer { Mesh = Box, Material = Materials.Solid, Tint = colors[(uint)subject.ZoneType % colors.Length] });
        view.Add<FadeObjectView>();
        return view;
    }

    private static Vector2[] Corners(int count, float radius)
    {
        var corners = new Vector2[count];
        for (var i = 0; i < count; i++)
        {
            // The half step turns the ring so that four corners lie on the diagonals and the box's
            // sides run along the axes.
            var (sin, cos) = MathF.SinCos((i + 0.5f) * MathF.Tau / count);
            corners[i] = new Vector2(sin, cos) * radius;
        }

        return corners;
    }

    private static Mesh Build(Vector2[] corners, int picturesAround)
    {
        var vertices = new List<Vertex>();
        var indices = new List<uint>();
        for (var i = 0; i < corners.Length; i++)
        {
            var from = corners[i];
            var to = corners[(i + 1) % corners.Length];
            // Spreads the pictures evenly over the walls. With 16 sides and 4 pictures, each side
            // shows a quarter of one: side 5 runs from 0.25 to 0.5. Only the start wraps, so a
            // picture's last side ends at 1 and not at 0.
            var start = i * picturesAround / (float)corners.Length % 1;
            var end = start + picturesAround / (float)corners.Length;
            var outward = Vector2.Normalize(from + to);
            AddFace(
                new Vector3(outward.X, 0, outward.Y),
                (from, 0, new(end, 1)), (to, 0, new(start, 1)), (to, 1, new(start, 0)), (from, 1, new(end, 0)));
        }

        AddFace(VectorMaths.Up, [.. corners.Select(static corner => (corner, 1f, new Vector2(0.5f + corner.X, 0.5f - corner.Y)))]);
        // The reversed order makes the triangles of the bottom face down, opposite to the lid.
        AddFace(-VectorMaths.Up, [.. corners.Reverse().Select(static corner => (corner, 0f, Vector2.Zero))]);
        // The span points into the list's own storage, so all faces must be added before it is
        // taken.
        Vertex.ShareOutward(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(vertices));
        return new Mesh([.. vertices], [.. indices]);

        void AddFace(Vector3 normal, params ReadOnlySpan<(Vector2 Place, float Height, Vector2 Uv)> face)
        {
            var first = (uint)vertices.Count;
            foreach (var (place, height, uv) in face)
                vertices.Add(new Vertex(new Vector3(place.X, height, place.Y), normal, uint.MaxValue, uv));
            // Splits the face into a fan around its first corner, which needs a convex face: four
            // corners give the triangles 0-1-2 and 0-2-3.
            for (var i = 2u; i < face.Length; i++)
                indices.AddRange([first, first + i - 1, first + i]);
        }
    }
}
