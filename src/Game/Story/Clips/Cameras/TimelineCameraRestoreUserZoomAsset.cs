namespace Pallmere.Game.Story;

public sealed class TimelineCameraRestoreUserZoomAsset : TutorialPlayableAsset<TimelineCameraRestoreUserZoomBehaviour>
{
    public TimelineCameraControlSetting ZoomSetting { get; init; } = new();
}

public sealed class TimelineCameraRestoreUserZoomBehaviour : TutorialPlayableBehaviour<TimelineCameraRestoreUserZoomAsset>
{
    protected override void OnEnter() => Clip.ZoomSetting.Zoom(Locator.GameCamera, Locator.GameCamera.UserZoomDistance);
}
