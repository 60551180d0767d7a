namespace Pallmere.Engine.Terrain;

/// <summary>Shows a piece of land. Its corner with the lowest x and z lies where the object stands.</summary>
public sealed class TerrainSurface : Component
{
    private const int CellsPerPiece = 24;

    private readonly List<(int X, int Z, MeshRenderer Renderer)> _pieces = [];
    private Texture? _ground;

    public required GroundPainter Painter { get; init; }

    public TerrainData Data => Painter.Data;

    /// <summary>A lit material with the switch "GROUND". It comes late, so that what stands on the ground hides it from being drawn.</summary>
    public Material Material { get; init; } = new() { Switches = ["GROUND"], Queue = Material.OpaqueQueue + 400 };

    /// <summary>Ground lower than this, above the land's origin, lies under deep water and isn't drawn.</summary>
    public float HiddenBelow { get; init; } = float.NegativeInfinity;

    /// <summary>The ground's height at a world place.</summary>
    public float HeightAt(float x, float z)
    {
        var share = ShareOf(x, z);
        return Transform.Position.Y + Data.HeightAt(share.X, share.Y);
    }

    /// <summary>The ground's colour at a world place: grass takes it on.</summary>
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
            // A piece's rim takes its slope from the neighbour's heights.
            if (piece.X > x + width + 1 || piece.Z > z + depth + 1 || piece.X + CellsPerPiece < x - 1 || piece.Z + CellsPerPiece < z - 1)
                continue;
            var mesh = TerrainMesh.Build(Data, piece.X, piece.Z, CellsPerPiece, HiddenBelow);
            piece.Renderer.Mesh!.Set(mesh.Vertices, mesh.Indices);
        }
    }
}
