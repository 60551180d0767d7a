namespace Pallmere.Game.Story;

/// <summary>
/// Remembers in the save that the player has seen something, so that an interrupted cinematic can continue after it instead of showing it
/// again.
/// </summary>
public sealed class TimelineMarkAsShownAsset : TutorialPlayableAsset<TimelineMarkAsShownBehaviour>
{
    public required Key What { get; init; }
}

public sealed class TimelineMarkAsShownBehaviour : TutorialPlayableBehaviour<TimelineMarkAsShownAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new ZoneMarkNpcDialogAsShownAction { DialogKey = Clip.What });
}
