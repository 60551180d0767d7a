namespace Pallmere.Engine.Terrain;

/// <summary>Gives the renderer on the same object the shallow part of the water over a piece of land.</summary>
public sealed class ShallowWater : Component
{
    private readonly Mesh _mesh = new([], []);

    /// <summary>The number of rows and columns into which each cell is cut. More of them make rounder shores.</summary>
    public static int Cuts
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            LoadedScenes.FindAll<ShallowWater>(includeInactive: true).ForEach(static water => water.Shape());
        }
    } = 2;

    public required TerrainData Land { get; init; }

    /// <summary>The height of the water above the land's origin.</summary>
    public required float Level { get; init; }

    /// <summary>The number of cells along each side of the land.</summary>
    public required int Cells { get; init; }

    protected override void OnCreated()
    {
        Get<MeshRenderer>()!.Mesh = Own(_mesh);
        Shape();
    }

    private void Shape()
    {
        var shape = WaterMesh.Build(Land, Level, Cells, deep: false, Cuts);
        _mesh.Set(shape.Vertices, shape.Indices);
    }
}
