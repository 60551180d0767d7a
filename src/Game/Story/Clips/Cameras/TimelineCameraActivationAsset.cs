namespace Pallmere.Game.Story;

/// <summary>Enables or disables a camera until the cinematic ends.</summary>
[Spare]
public sealed class TimelineCameraActivationAsset : TutorialPlayableAsset<TimelineCameraActivationBehaviour>
{
    public required string CameraTag { get; init; }
    public bool Enable { get; init; }
}
