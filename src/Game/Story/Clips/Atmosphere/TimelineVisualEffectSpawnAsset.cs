/*
 * Publishes a visual effect as a message on entry, placed by the target entity or position.
 */
namespace Pallmere.Game.Story;

/// <summary>Shows an effect without sound at an entity or a position.</summary>
[Spare]
public sealed class TimelineVisualEffectSpawnAsset : TutorialPlayableAsset<TimelineVisualEffectSpawnBehaviour>
{
    public required VisualEffectDefinition Definition { get; init; }
    public EntityReference TargetEntity { get; init; }
    public Vector3 TargetPosition { get; init; }
}

public sealed class TimelineVisualEffectSpawnBehaviour : TutorialPlayableBehaviour<TimelineVisualEffectSpawnAsset>
{
    /// <summary>
    /// The with expression switches the sounds off on a copy, so the shared definition keeps its
    /// own setting for other uses.
    /// </summary>
    protected override void OnEnter() =>
        MessageHub.Publish(Clip.Definition.At(Locator.PositionOf(Clip.TargetEntity, Clip.TargetPosition)) with { PlaySounds = false });
}
