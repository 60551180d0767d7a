namespace Pallmere.Content.World;

/// <summary>A separate part of a model, which can move or be hidden. Its shape is relative to its joint.</summary>
public sealed record KitPart(string Name, Vector3 Joint, Action<Sculptor> Shape, MachineMove Move = default)
{
    /// <summary>
    /// The steps in which the part is visible. Without them, it is only visible at the kit's <see cref="ModelKit.UsualStep"/>.
    /// </summary>
    public (int First, int Last)? Steps { get; init; }

    /// <summary>The continuous rotation in degrees per second, which doesn't depend on whether the building works.</summary>
    public Vector3 Turning { get; init; }
}
