namespace Pallmere.Game.Events;

/// <summary>A model that a layer can place on a grid. One without a mesh is never chosen.</summary>
public sealed record EdgeDecorationOption(Mesh? Mesh, Material Material)
{
    public float Spacing { get; init; } = 1;

    public Vector3 PositionOffset { get; init; }

    /// <summary>The greatest random offset, as a share of half the spacing.</summary>
    public float RandomPosition { get; init; }

    public RangedFloat RotationX { get; init; }

    public RangedFloat RotationY { get; init; }

    public RangedFloat RotationZ { get; init; }

    public RangedFloat Scale { get; init; } = new(1, 1);
}
