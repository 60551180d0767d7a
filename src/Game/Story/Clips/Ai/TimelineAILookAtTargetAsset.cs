/*
 * Entering the clip directs the gaze of one character to a target for a set duration, or clears
 * it. It also switches the character's random choice of targets on or off.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TimelineAILookAtTargetAsset : TutorialPlayableAsset<TimelineAILookAtTargetBehaviour>
{
    public required EntityId CharacterId { get; init; }

    /// <summary>The target to look at. An invalid id stops the character from looking at anything.</summary>
    public EntityId TargetId { get; init; }
    public Vector3 TargetOffset { get; init; }
    public float Duration { get; init; }
    public bool EnableRandomTargetPicking { get; init; }
}

public sealed class TimelineAILookAtTargetBehaviour : TutorialPlayableBehaviour<TimelineAILookAtTargetAsset>
{
    protected override void OnEnter()
    {
        var character = Locator.ObjectOf(Clip.CharacterId);
        // Without a controller the clip does nothing, and the random picking stays as it was.
        if (character.GetInChildren<LookAtTargetController>() is not { } gaze)
            return;
        character.GetInChildren<PickRandomLookAtTarget>()?.Enabled = Clip.EnableRandomTargetPicking;
        if (Clip.TargetId.IsInvalid)
        {
            gaze.ClearTarget();
            return;
        }

        var target = Locator.ObjectOf(Clip.TargetId).GetInChildren<LookAtTarget>();
        // A target without a LookAtTarget component gives a null transform, and the offset is then
        // TargetOffset alone.
        gaze.LookAtTargetForDuration(target?.Transform, (target?.Offset ?? default) + Clip.TargetOffset, Clip.Duration);
    }
}
