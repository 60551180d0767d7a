namespace Pallmere.Game.Story;

public sealed class TimelineCameraRestoreUserZoomAsset : TutorialPlayableAsset<TimelineCameraRestoreUserZoomBehaviour>
{
    public TimelineCameraControlSetting ZoomSetting { get; init; } = new();

    /// <summary>
    /// Whether the camera stays until the player can act again, so that what is said after the film is still seen from nearby.
    /// </summary>
    public bool WaitsForMainHud { get; init; }
}

public sealed class TimelineCameraRestoreUserZoomBehaviour : TutorialPlayableBehaviour<TimelineCameraRestoreUserZoomAsset>
{
    protected override void OnEnter()
    {
        var camera = Locator.GameCamera;
        if (Clip.WaitsForMainHud)
            MessageHub.SubscribeOnce<MainHudStateEnteredEvent>(_ => Restore(), camera);
        else
            Restore();

        void Restore() => Clip.ZoomSetting.Zoom(camera, camera.UserZoomDistance);
    }
}
