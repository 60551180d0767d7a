/*
 * Shakes the game camera once on entry. Duration sets the length of the shake, independently of
 * how long the clip itself lasts.
 */
namespace Pallmere.Game.Story;

[Spare]
public sealed class TimelineCameraShakeAsset : TutorialPlayableAsset<TimelineCameraShakeBehaviour>
{
    /// <summary>The duration in milliseconds.</summary>
    public int Duration { get; init; } = 500;
    public float Intensity { get; init; } = 1;
}

public sealed class TimelineCameraShakeBehaviour : TutorialPlayableBehaviour<TimelineCameraShakeAsset>
{
    protected override void OnEnter() => Locator.GameCamera.Shake(Clip.Duration, Clip.Intensity);
}
