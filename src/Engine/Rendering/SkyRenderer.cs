namespace Pallmere.Engine.Rendering;

/// <summary>
/// The sky behind everything. Its material's shader, usually "Sky", computes a colour for each direction. Far below the horizon, the
/// camera's background is visible.
/// </summary>
public sealed class SkyRenderer : Renderer
{
    // A grid in screen space. It has enough corners for a soft gradient between them.
    private static readonly Mesh Screen = NewGrid(columns: 32, rows: 24);

    public SkyRenderer() => CastsShadows = false;

    public override Bounds Bounds => new(Transform.Position, new Vector3(1e6f));

    internal override void AddTo(DrawList list) => list.Add(this, Screen, Bounds);

    private static Mesh NewGrid(int columns, int rows)
    {
        var vertices = new List<Vertex>();
        var indices = new List<uint>();
        for (var i = 0u; i < (columns + 1) * (rows + 1); i++)
        {
            var (row, column) = Math.DivRem(i, (uint)columns + 1);
            vertices.Add(new(new(column * 2f / columns - 1, row * 2f / rows - 1, 0), default, 0));
            if (row < rows && column < columns)
                indices.AddRange(i, i + (uint)columns + 1, i + (uint)columns + 2, i, i + (uint)columns + 2, i + 1);
        }

        return new Mesh([.. vertices], [.. indices]);
    }
}
