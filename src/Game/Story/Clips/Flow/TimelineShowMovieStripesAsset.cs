/*
 * Publishes a message that shows or hides the movie stripes when the clip begins. The behaviour
 * defines no exit step.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineShowMovieStripesAsset : TutorialPlayableAsset<TimelineShowMovieStripesBehaviour>
{
    public bool Show { get; init; } = true;
}

public sealed class TimelineShowMovieStripesBehaviour : TutorialPlayableBehaviour<TimelineShowMovieStripesAsset>
{
    protected override void OnEnter() => MessageHub.Publish(new CinematicMovieStripesView.ActivateMovieStripesAction(Clip.Show));
}
