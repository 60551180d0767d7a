namespace Pallmere.Game.Story;

public sealed class TimelineCameraControlAsset : TutorialPlayableAsset<TimelineCameraControlBehaviour>
{
    public EntityReference TargetEntity { get; init; }
    public Vector3 EntityOffset { get; init; }

    /// <summary>The position that the camera looks at if the clip has no entity.</summary>
    public Vector3 TargetPosition { get; init; }
    public bool MoveCamera { get; init; } = true;
    public bool ZoomCamera { get; init; }
    public TimelineCameraControlSetting Setting { get; init; } = new();

    /// <summary>Whether the camera stays where it is if the player skips the cinematic before the clip.</summary>
    public bool IsSkippable { get; init; }
}

public sealed class TimelineCameraControlBehaviour : TutorialPlayableBehaviour<TimelineCameraControlAsset>
{
    protected override void OnEnter()
    {
        if (Clip.IsSkippable && Timeline.IsSkipped)
            return;
        if (Clip.MoveCamera)
            Clip.Setting.Move(Locator.GameCamera, Locator.PositionOf(Clip.TargetEntity, Clip.TargetPosition, Clip.EntityOffset));
        if (Clip.ZoomCamera)
            Clip.Setting.Zoom(Locator.GameCamera, Clip.Setting.CameraDistance);
    }
}
