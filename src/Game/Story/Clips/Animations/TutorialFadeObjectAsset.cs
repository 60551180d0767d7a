/*
 * Fades an entity to a given opacity when the clip starts, and preloads that entity. The new
 * opacity remains after the clip.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TutorialFadeObjectAsset : TutorialPlayableAsset<TutorialFadeObjectBehaviour>, IPreloadEntities
{
    public required EntityReference EntityId { get; init; }
    public float Opacity { get; init; } = 1;
    public float Duration { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(EntityId);
}

public sealed class TutorialFadeObjectBehaviour : TutorialPlayableBehaviour<TutorialFadeObjectAsset>
{
    /// <summary>
    /// Only the view is optional: without a FadeObjectView the clip has no effect and throws
    /// nothing.
    /// </summary>
    protected override void OnEnter() =>
        Locator.ObjectOf(Clip.EntityId).GetInChildren<FadeObjectView>()?.FadeOpacityTo(Clip.Opacity, Clip.Duration);
}
