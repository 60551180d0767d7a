namespace Pallmere.Engine.Terrain;

/// <summary>The surface of still water over a piece of land. Every corner knows how deep the water is there, in its uv.</summary>
public static class WaterMesh
{
    /// <summary>From here on water hides the ground.</summary>
    public const float OpaqueDepth = 1;

    /// <summary>
    /// The shallow part shows the ground and reaches a little into the shore, the deep part is the rest. Level and mesh count from
    /// the land's origin.
    /// </summary>
    public static Mesh Build(TerrainData land, float level, int cells, bool deep)
    {
        var columns = cells + 1;
        var depths = new float[columns * columns];
        for (var i = 0; i < depths.Length; i++)
            depths[i] = level - land.HeightAt(i % columns / (float)cells, i / columns / (float)cells);

        var (vertices, indices, numbers) = (new List<Vertex>(), new List<uint>(), new Dictionary<int, uint>());
        for (var i = 0; i < depths.Length - columns; i++)
        {
            int[] corners = [i, i + columns, i + columns + 1, i + 1];
            if (i % columns == cells || corners.All(corner => depths[corner] < -0.25f)
                || corners.All(corner => depths[corner] >= OpaqueDepth) != deep)
            {
                continue;
            }

            var (a, b, c, d) = (Number(corners[0]), Number(corners[1]), Number(corners[2]), Number(corners[3]));
            indices.AddRange(a, b, c, a, c, d);
        }

        return new Mesh([.. vertices], [.. indices]);

        uint Number(int corner)
        {
            if (numbers.TryGetValue(corner, out var number))
                return number;
            var place = new Vector3(corner % columns / (float)cells * land.Size.X, level, corner / columns / (float)cells * land.Size.Z);
            vertices.Add(new Vertex(place, VectorMaths.Up, Color.White.ToBytes(), new Vector2(depths[corner], 0)));
            return numbers[corner] = (uint)vertices.Count - 1;
        }
    }
}
