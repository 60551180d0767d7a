namespace Pallmere.Game.Story;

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
    private Action<float> _move = null!;

    public override void OnClipDestroyed() => ShowObstacles();

    protected override void OnEnter()
    {
        var place = Locator.PositionOf(Clip.TargetEntity);
        _eye = Locator.GameCamera.Camera;
        _usualNear = _eye.Near;
        _usualFieldOfView = _eye.FieldOfView;
        var camera = new SceneObject("Viewpoint", Timeline.SceneObject).Add<VirtualCamera>();
        _view = camera.SceneObject.Add(new ActionCameraView { Camera = camera, ObjectCullingDistance = RoomAroundEye });
        // The previous camera shows its own obstacles again, which can be in the way of this one as well.
        _view.ActivateCamera();
        foreach (var share in (float[])[1, 0])
        {
            Look(share);
            _view.HideObjectsObstructingCamera(Clip.TargetEntity);
        }

        var start = Locator.CinematicService.FilmTime;
        _move = _ => Look(Eases.OutQuad((float)Math.Min((Locator.CinematicService.FilmTime - start) / Clip.Seconds, 1)));
        Locator.TickProvider.Subscribe(_move, SubscriptionOrigin.Zone);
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
        Locator.TickProvider.Unsubscribe(_move);
        _view.ShowObjectsObstructingCamera();
        _eye.Near = _usualNear;
        _eye.FieldOfView = _usualFieldOfView;
        _view = null;
    }
}
