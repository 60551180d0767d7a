namespace Pallmere.Game.Story;

/// <summary>Defines how the camera moves and zooms. Speeds are in world units per second.</summary>
public sealed record TimelineCameraControlSetting
{
    public float CameraMoveSpeed { get; init; } = 20;
    public bool MoveInstant { get; init; }
    public Ease MoveInterpolationType { get; init; } = Eases.OutQuad;
    public float CameraDistance { get; init; }
    public float CameraZoomSpeed { get; init; } = 10;
    public bool ZoomInstant { get; init; }
    public Ease ZoomInterpolationType { get; init; } = Eases.OutQuad;

    public void Move(GameCamera camera, Vector3 target) => camera.MoveCameraTarget(
        target, MoveInstant ? 0 : Vector3.Distance(camera.BuildModeCursor, target) / CameraMoveSpeed, MoveInterpolationType);

    public void Zoom(GameCamera camera, float distance) => camera.ZoomCamera(
        distance, ZoomInstant ? 0 : MathF.Abs(camera.CurrentCameraDistance - distance) / CameraZoomSpeed, ZoomInterpolationType);
}

public sealed class TimelineCameraControlAsset : TutorialPlayableAsset<TimelineCameraControlBehaviour>
{
    public EntityReference TargetEntity { get; init; }
    public Vector3 EntityOffset { get; init; }

    /// <summary>The position that the camera looks at if the clip has no entity.</summary>
    public Vector3 TargetPosition { get; init; }
    public bool MoveCamera { get; init; } = true;
    public bool ZoomCamera { get; init; }
    public TimelineCameraControlSetting Setting { get; init; } = new();
}

public sealed class TimelineCameraControlBehaviour : TutorialPlayableBehaviour<TimelineCameraControlAsset>
{
    protected override void OnEnter()
    {
        if (Clip.MoveCamera)
            Clip.Setting.Move(Locator.GameCamera, Locator.PositionOf(Clip.TargetEntity, Clip.TargetPosition, Clip.EntityOffset));
        if (Clip.ZoomCamera)
            Clip.Setting.Zoom(Locator.GameCamera, Clip.Setting.CameraDistance);
    }
}

public sealed class TimelineCameraRestoreUserZoomAsset : TutorialPlayableAsset<TimelineCameraRestoreUserZoomBehaviour>
{
    public TimelineCameraControlSetting ZoomSetting { get; init; } = new();
}

public sealed class TimelineCameraRestoreUserZoomBehaviour : TutorialPlayableBehaviour<TimelineCameraRestoreUserZoomAsset>
{
    protected override void OnEnter() => Clip.ZoomSetting.Zoom(Locator.GameCamera, Locator.GameCamera.UserZoomDistance);
}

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
        var lookAt = Clip.CameraTarget.ZoneType == default ? null : Locator.UiReferenceService.GetUiReference(Clip.CameraTarget);
        if (camera != null || Clip.CameraMode != GameCamera.CameraMode.CustomCamera)
            MessageHub.Publish(new SwitchCameraEvent(Clip.CameraMode, camera, lookAt));
    }
}

/// <summary>
/// Looks at an entity from a fixed position and moves slowly. Obstacles are hidden until another camera is chosen or the cinematic ends.
/// </summary>
public sealed class TimelineViewpointAsset : TutorialPlayableAsset<TimelineViewpointBehaviour>, IPreloadEntities
{
    public required EntityReference TargetEntity { get; init; }

    /// <summary>The point in the middle of the picture and the first position of the camera, both relative to the entity.</summary>
    public Vector3 Aim { get; init; }

    /// <inheritdoc cref="Aim"/>
    public required Vector3 Eye { get; init; }

    /// <summary>The position of the camera at the end, relative to the entity.</summary>
    public required Vector3 LastEye { get; init; }

    public float Seconds { get; init; } = 1;

    public void GetEntitiesToPreload(HashSet<EntityId> entitiesToPreload) => entitiesToPreload.Add(TargetEntity);
}

public sealed class TimelineViewpointBehaviour : TutorialPlayableBehaviour<TimelineViewpointAsset>
{
    private const float RoomAroundEye = 3.5f;

    /// <summary>Keeps the width of the picture in a narrower window, which then shows more above and below.</summary>
    private const float LeastAspect = 16f / 9;

    private ActionCameraView? _view;
    private Camera _eye = null!;
    private float _usualNear;
    private float _usualFieldOfView;

    public override void OnClipDestroyed() => ShowObstacles();

    protected override void OnEnter()
    {
        var place = Locator.PositionOf(Clip.TargetEntity);
        _eye = Locator.GameCamera.Camera;
        _usualNear = _eye.Near;
        _usualFieldOfView = _eye.FieldOfView;
        var camera = new SceneObject("Viewpoint", Timeline.SceneObject).Add<VirtualCamera>();
        _view = camera.SceneObject.Add(new ActionCameraView { Camera = camera, ObjectCullingDistance = RoomAroundEye });
        foreach (var share in (float[])[1, 0])
        {
            Look(share);
            _view.HideObjectsObstructingCamera(Clip.TargetEntity);
        }

        Tween.Value(0, 1, Clip.Seconds, Look).With(Eases.OutQuad).For(camera).Play();
        _view.ActivateCamera();
        MessageHub.SubscribeOnce<CameraSwitchedEvent>(_ => ShowObstacles(), this);

        void Look(float share)
        {
            camera.Transform.Position = place + Vector3.Lerp(Clip.Eye, Clip.LastEye, share);
            camera.Transform.LookAt(place + Clip.Aim);
            var narrowness = MathF.Max(1, LeastAspect * Window.Size.Y / Window.Size.X);
            var height = narrowness * MathF.Tan(float.DegreesToRadians(_usualFieldOfView / 2));
            camera.FieldOfView = 2 * float.RadiansToDegrees(MathF.Atan(height));
            // A firefly directly in front of the camera would look as large as a face.
            _eye.Near = RoomAroundEye / narrowness;
        }
    }

    private void ShowObstacles()
    {
        MessageHub.UnsubscribeAll(this);
        if (_view == null)
            return;
        _view.ShowObjectsObstructingCamera();
        _eye.Near = _usualNear;
        _eye.FieldOfView = _usualFieldOfView;
        _view = null;
    }
}

/// <summary>Enables or disables a camera until the cinematic ends.</summary>
public sealed class TimelineCameraActivationAsset : TutorialPlayableAsset<TimelineCameraActivationBehaviour>
{
    public required string CameraTag { get; init; }
    public bool Enable { get; init; }
}

public sealed class TimelineCameraActivationBehaviour : TutorialPlayableBehaviour<TimelineCameraActivationAsset>
{
    public static void SetCameraEnabled(string cameraTag, bool enable)
    {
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
