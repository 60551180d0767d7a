namespace Pallmere.Game.World;

/// <summary>Marks the character that works in a building.</summary>
[Spare]
public sealed class BuildingNpcView : Component
{
    public required Animator Animator { get; init; }
}
