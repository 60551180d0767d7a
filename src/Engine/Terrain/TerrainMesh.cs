namespace Pallmere.Engine.Terrain;

internal static class TerrainMesh
{
    /// <summary>Builds a square piece of the land with smooth slopes, without the parts that lie too deep.</summary>
    public static Mesh Build(TerrainData data, int left, int near, int cells, float hiddenBelow)
    {
        var columns = Math.Min(cells, data.HeightResolution - 1 - left) + 1;
        var rows = Math.Min(cells, data.HeightResolution - 1 - near) + 1;
        var vertices = new Vertex[rows * columns];
        for (var i = 0; i < vertices.Length; i++)
            vertices[i] = Corner(data, left + i % columns, near + i / columns);

        var indices = new List<uint>(rows * columns * 6);
        for (var z = 0; z < rows - 1; z++)
        {
            for (var x = 0; x < columns - 1; x++)
            {
                var a = (uint)(z * columns + x);
                var b = (uint)((z + 1) * columns + x);
                if (Highest(vertices[a], vertices[a + 1], vertices[b], vertices[b + 1]) > hiddenBelow)
                    indices.AddRange(a, b, b + 1, a, b + 1, a + 1);
            }
        }

        return new Mesh(vertices, [.. indices]);
    }

    private static float Highest(in Vertex a, in Vertex b, in Vertex c, in Vertex d) =>
        Math.Max(Math.Max(a.Position.Y, b.Position.Y), Math.Max(c.Position.Y, d.Position.Y));

    private static Vertex Corner(TerrainData data, int x, int z)
    {
        var last = data.HeightResolution - 1f;
        var share = new Vector2(x, z) / last;
        return new Vertex(data.PointAt(x, z), data.NormalAt(share.X, share.Y), Color.White.ToBytes(), share);
    }
}
