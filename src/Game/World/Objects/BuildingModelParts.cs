namespace Pallmere.Game.World;

[Spare]
public sealed class MillWingsRotate : Component, IUpdate
{
    private const float DegreesPerSecond = 10;

    public void Update() => Transform.LocalRotation *= Rotation.Euler(DegreesPerSecond * Time.Delta, 0, 0);
}

/// <summary>Marks the character that works in a building.</summary>
[Spare]
public sealed class BuildingNpcView : Component
{
    public required Animator Animator { get; init; }
}
