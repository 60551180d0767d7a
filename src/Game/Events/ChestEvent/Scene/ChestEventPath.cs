namespace Pallmere.Game.Events;

/// <summary>The places of the three chests of one step, and of the camera that looks at them.</summary>
public readonly record struct PathStep(Transform Bronze, Transform Silver, Transform Gold, Transform Camera);

/// <summary>The markers along the path to a grand prize. The path follows the right axis of each marker.</summary>
public sealed class ChestEventPath : Component
{
    public required Transform Start { get; init; }

    public required Transform StartCamera { get; init; }

    public required IReadOnlyList<PathStep> Steps { get; init; }

    public required Transform Goal { get; init; }

    public required Transform GoalCamera { get; init; }

    public static ICurve3D CreateCurve(Vector3 start, Vector3 startDir, Transform target)
    {
        CircularArcExtensions.ComputeBiArc(out var first, out var second, start, startDir, target.Position, target.Right);
        return second == null ? first : new MultiCurve(first, second);
    }

    public Transform GetTargetTransform(int progress, ChestEventChestType chestType) =>
        progress <= 0 ? Start
        : progress > Steps.Count ? Goal
        : chestType switch
        {
            ChestEventChestType.None or ChestEventChestType.Bronze => Steps[progress - 1].Bronze,
            ChestEventChestType.Gold => Steps[progress - 1].Gold,
            _ => Steps[progress - 1].Silver,
        };

    public Vector3 GetCameraPosition(int progress) =>
        (progress <= 0 ? StartCamera : progress > Steps.Count ? GoalCamera : Steps[progress - 1].Camera).Position;
}
