/*
 * Entering the clip writes one flag on the look-at service. Nothing here restores it afterwards,
 * so it outlasts the clip.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TimelineAILookAtActivationAsset : TutorialPlayableAsset<TimelineAILookAtActivationBehaviour>
{
    public bool AllowPickingRandomLookAtTargets { get; init; } = true;
}

public sealed class TimelineAILookAtActivationBehaviour : TutorialPlayableBehaviour<TimelineAILookAtActivationAsset>
{
    protected override void OnEnter() => Locator.CharacterLookAtService.AllowPickingTargets = Clip.AllowPickingRandomLookAtTargets;
}
