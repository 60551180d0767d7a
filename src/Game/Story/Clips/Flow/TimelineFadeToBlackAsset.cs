namespace Pallmere.Game.Story;

/// <summary>Fades to black or back. A fade back always begins with a black screen.</summary>
public sealed class TimelineFadeToBlackAsset : TutorialPlayableAsset<TimelineFadeToBlackBehaviour>
{
    public bool Show { get; init; } = true;
    public float Duration { get; init; } = 1;
}

public sealed class TimelineFadeToBlackBehaviour : TutorialPlayableBehaviour<TimelineFadeToBlackAsset>
{
    protected override void OnEnter() =>
        MessageHub.Publish(new ActivateCinematicFadeToBlackAction(Clip.Show, TotalDurationOverwrite: Clip.Duration));
}
