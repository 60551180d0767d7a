namespace Pallmere.Game.People;

/// <summary>Lets the character walk around near its position.</summary>
public sealed class CharacterWanderStateChart : CharacterIdleStateChart
{
    public required float Radius { get; init; }

    /// <summary>The shortest and the longest time between two walks, in seconds.</summary>
    public required (float Least, float Most) Rest { get; init; }

    protected override void TriggerIdle() => CharacterComponent.ControlLayer.IdleInArea(Transform.Position, Radius, Rest.Least, Rest.Most);
}
