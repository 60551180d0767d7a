/*
 * Entering the clip lets one character idle, either where it is or strolling within a radius
 * around a centre. The behaviour gives this order once to the control layer and keeps no state of
 * its own.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineAIIdleAsset : TutorialPlayableAsset<TimelineAIIdleBehaviour>, IPreloadEntities
{
    public required EntityReference AgentReference { get; init; }
    /// <summary>
    /// When this is false, the position, the target, the radius and both times are ignored.
    /// </summary>
    public bool IdleAtPosition { get; init; }
    public Vector3 IdlePosition { get; init; }

    /// <summary>The character strolls around this entity, even around itself, instead of around the position.</summary>
    public EntityReference IdleTarget { get; init; }
    public float IdleRadius { get; init; }
    public float MinIdleTime { get; init; }
    public float MaxIdleTime { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(AgentReference);
}

public sealed class TimelineAIIdleBehaviour : TutorialPlayableBehaviour<TimelineAIIdleAsset>
{
    protected override void OnEnter()
    {
        var layer = Locator.CharacterOf(Clip.AgentReference).ControlLayer;
        if (Clip.IdleAtPosition)
        {
            // IdleTarget is asked first, and IdlePosition is handed over only as the fallback.
            var centre = Locator.PositionOf(Clip.IdleTarget, fallback: Clip.IdlePosition);
            layer.IdleInArea(centre, Clip.IdleRadius, Clip.MinIdleTime, Clip.MaxIdleTime);
        }
        else
        {
            layer.Idle();
        }
    }
}
