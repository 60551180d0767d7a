/*
 * Entering the clip gives one character a single order through its control layer: idle, or an
 * interaction animation facing the way it already faces.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineAIAnimationAsset : TutorialPlayableAsset<TimelineAIAnimationBehaviour>, IPreloadEntities
{
    public required EntityReference AgentReference { get; init; }
    public Key AnimationAction { get; init; }
    public int Variant { get; init; }

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(AgentReference);
}

public sealed class TimelineAIAnimationBehaviour : TutorialPlayableBehaviour<TimelineAIAnimationAsset>
{
    protected override void OnEnter()
    {
        var layer = Locator.CharacterOf(Clip.AgentReference).ControlLayer;
        // Idle has its own call on the layer, so Variant counts only for the other actions.
        if (Clip.AnimationAction == Key.Idle)
            layer.Idle();
        else
            layer.PlayInteractionAnimation(Clip.AnimationAction, Clip.Variant, Key.None, layer.Data.Transform!.Forward, null);
    }
}
