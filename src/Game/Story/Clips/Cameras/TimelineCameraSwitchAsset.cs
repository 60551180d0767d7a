/*
 * Asks for another camera mode through an event, after looking up the optional custom camera and
 * the object to look at.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineCameraSwitchAsset : TutorialPlayableAsset<TutorialCameraSwitchBehaviour>
{
    public GameCamera.CameraMode CameraMode { get; init; }
    public UiReferenceKey CameraTarget { get; init; }
    public UiReferenceKey CustomCamera { get; init; }
}

public sealed class TutorialCameraSwitchBehaviour : TutorialPlayableBehaviour<TimelineCameraSwitchAsset>
{
    /// <summary>If the custom camera doesn't exist, the current camera stays active.</summary>
    protected override void OnEnter()
    {
        var camera = Locator.UiReferenceService.GetUiReference(Clip.CustomCamera)?.Get<VirtualCamera>();
        // A default ZoneType means that no target was chosen, so the lookup is skipped.
        var lookAt = Clip.CameraTarget.ZoneType == default ? null : Locator.UiReferenceService.GetUiReference(Clip.CameraTarget);
        // A missing camera blocks the switch only in CustomCamera mode; other modes are published
        // with a null camera.
        if (camera != null || Clip.CameraMode != GameCamera.CameraMode.CustomCamera)
            MessageHub.Publish(new SwitchCameraEvent(Clip.CameraMode, camera, lookAt));
    }
}
