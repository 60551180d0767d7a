namespace Pallmere.Engine.Terrain;

/// <summary>Draws a piece of land. The corner with the lowest x and z lies at the object's position.</summary>
public sealed class TerrainSurface : Component
{
    private const int CellsPerPiece = 24;

    private readonly List<(int X, int Z, MeshRenderer Renderer)> _pieces = [];
    private Texture? _ground;

    public required GroundPainter Painter { get; init; }

    public TerrainData Data => Painter.Data;

    /// <summary>
    /// A lit material with the switch "GROUND". It is drawn late, so that ground that is hidden by other things doesn't have to be
    /// coloured.
    /// </summary>
    public Material Material { get; init; } = new() { Switches = ["GROUND"], Queue = Material.OpaqueQueue + 400 };

    /// <summary>Ground below this height is hidden by deep water and isn't drawn.</summary>
    public float HiddenBelow { get; init; } = float.NegativeInfinity;

    /// <summary>The height of the ground at a place in the world.</summary>
    public float HeightAt(float x, float z)
    {
        var share = ShareOf(x, z);
        return Transform.Position.Y + Data.HeightAt(share.X, share.Y);
    }

    /// <summary>The colour of the ground at a place in the world, which grass adopts.</summary>
    public Color ColorAt(float x, float z)
    {
        var share = ShareOf(x, z);
        return Painter.ColorAt(share.X, share.Y);
    }

    protected override void OnCreated()
    {
        ShowGround();
        for (var z = 0; z < Data.HeightResolution - 1; z += CellsPerPiece)
        {
            for (var x = 0; x < Data.HeightResolution - 1; x += CellsPerPiece)
                AddPiece(x, z);
        }

        Data.HeightsChanged += ShapePieces;
        Data.WeightsChanged += PaintGround;
    }

    protected override void OnDestroyed()
    {
        Data.HeightsChanged -= ShapePieces;
        Data.WeightsChanged -= PaintGround;
    }

    private Vector2 ShareOf(float x, float z)
    {
        var corner = Transform.Position;
        return new Vector2((x - corner.X) / Data.Size.X, (z - corner.Z) / Data.Size.Z);
    }

    private void PaintGround(int x, int z, int width, int depth)
    {
        Painter.Paint(x, z, width, depth);
        ShowGround();
    }

    private void ShowGround()
    {
        if (!Gpu.IsOpen)
            return;
        _ground ??= Own(new Texture(Painter.Resolution, Painter.Resolution));
        _ground.Write(Painter.Pixels);
        Material.Values.Set("_GroundTexture", _ground);
    }

    private void AddPiece(int x, int z)
    {
        var piece = new SceneObject("Ground", SceneObject) { Layer = SceneObject.Layer };
        var renderer = piece.Add(new MeshRenderer { Material = Material, CastsShadows = false });
        renderer.Mesh = renderer.Own(TerrainMesh.Build(Data, x, z, CellsPerPiece, HiddenBelow));
        _pieces.Add((x, z, renderer));
    }

    private void ShapePieces(int x, int z, int width, int depth)
    {
        foreach (var piece in _pieces)
        {
            // The slopes at the edge of a piece depend on its neighbours' heights.
            if (piece.X > x + width + 1 || piece.Z > z + depth + 1 || piece.X + CellsPerPiece < x - 1 || piece.Z + CellsPerPiece < z - 1)
                continue;
            var mesh = TerrainMesh.Build(Data, piece.X, piece.Z, CellsPerPiece, HiddenBelow);
            piece.Renderer.Mesh!.Set(mesh.Vertices, mesh.Indices);
        }
    }
}
