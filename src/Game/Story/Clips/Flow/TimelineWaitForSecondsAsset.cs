/*
 * Publishes the wait time together with the timeline when the clip begins. The behaviour itself
 * does no waiting.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineWaitForSecondsAsset : TutorialPlayableAsset<TimelineWaitForSecondsBehaviour>
{
    public required float TimeoutSeconds { get; init; }
}

public sealed class TimelineWaitForSecondsBehaviour : TutorialPlayableBehaviour<TimelineWaitForSecondsAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new WaitForSecondsReachedEvent(Clip.TimeoutSeconds, Timeline));
}
