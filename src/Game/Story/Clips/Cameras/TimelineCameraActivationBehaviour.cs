/*
 * Switches a camera, found by its tag, on or off on entry and registers the behaviour with the
 * timeline.
 */
namespace Pallmere.Game.Story;

public sealed class TimelineCameraActivationBehaviour : TutorialPlayableBehaviour<TimelineCameraActivationAsset>
{
    public static void SetCameraEnabled(string cameraTag, bool enable)
    {
        // Inactive cameras are included, as a disabled one couldn't be enabled again otherwise.
        // Only the first match is changed.
        if (LoadedScenes.FindAll<Camera>(includeInactive: true).Find(camera => camera.SceneObject.Tag == cameraTag) is { } found)
            found.SceneObject.ActiveSelf = enable;
        else
            PallmereCoreLogger.Warning($"Failed to set camera with tag {cameraTag} to {(enable ? "enabled" : "disabled")}");
    }

    protected override void OnEnter()
    {
        SetCameraEnabled(Clip.CameraTag, Clip.Enable);
        Timeline.AddCameraDeactivationBehaviour(this);
    }
}
