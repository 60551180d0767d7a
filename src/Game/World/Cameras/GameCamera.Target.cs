namespace Pallmere.Game.World;

/// <summary>This part holds the target that the camera looks at: its movement, its bounds, and how it glides on after a drag.</summary>
public sealed partial class GameCamera
{
    private Vector3 _cameraInertia;
    private Vector3 _seenTarget;
    private Tween? _moveTweener;

    /// <summary>The object that the virtual cameras follow and look at.</summary>
    public required Transform BuildModeCursorTransform { get; init; }

    /// <summary>The area in which the target may move.</summary>
    public PolygonBounds CameraBounds { get; init; } = new();

    /// <summary>The distance outside the bounds, in world units, at which further movement outwards has no effect.</summary>
    public float MaxOverStretchDistance { get; init; } = 6;

    /// <summary>The speed per second with which the target is pulled back into the bounds.</summary>
    public float RebounceFactor { get; init; } = 6;

    public float MoveModeSpeed { get; init; } = 30;

    public float DistanceToSpeed { get; init; } = 0.03f;

    /// <summary>The part of the screen in which a focused place must appear, as shares of the screen from its lower left corner.</summary>
    public (Vector2 Position, Vector2 Size) ScreenCenterRect { get; init; } = (new Vector2(0.3f, 0.3f), new Vector2(0.4f, 0.4f));

    public float AlignToScreenCenterDuration { get; init; } = 0.5f;

    /// <summary>Converts the last step of a drag into units per second.</summary>
    public float CameraInertiaFactor { get; init; } = 5;

    /// <summary>The rate per second at which the gliding camera loses its speed.</summary>
    public float CameraInertiaFriction { get; init; } = 2;

    public float CameraInertiaFrictionWebGl { get; init; } = 3.25f;

    /// <summary>The velocity while keys are held, in units per second.</summary>
    public Vector3 KeyboardCameraVelocity { get; set; }

    public Action? OnCameraMovementComplete { get; set; }

    public Vector3 BuildModeCursor => BuildModeCursorTransform.Position;

    /// <summary>Where <see cref="MoveCameraTarget"/> last moved the target, or is still moving it.</summary>
    public Vector3 Destination { get; private set; }

    /// <summary>How far the target has moved since the camera was last updated. There can be several moves in one frame.</summary>
    public Vector3 UnseenMovement => BuildModeCursor - _seenTarget;

    public void SetCameraBounds(EntityId stageId)
    {
        var stage = InfoService.GameDesign.StageConfigs.Get(stageId);
        var corner = new Vector3(stage.OffsetX, stage.OffsetY, stage.OffsetZ);
        SetCameraBounds(Bounds.FromMinMax(corner, corner + new Vector3(stage.Width, 0, stage.Height) * Cell.WorldSize));
    }

    public void SetCameraBounds(Bounds box)
    {
        var min = box.Min;
        var max = box.Max;
        var y = box.Center.Y;
        CameraBounds.Bounds.Clear();
        CameraBounds.Bounds.AddRange([new(min.X, y, min.Z), new(min.X, y, max.Z), new(max.X, y, max.Z), new(max.X, y, min.Z)]);
    }

    public void MoveCameraTarget(Vector3 position, float duration, Ease ease)
    {
        StopMovement();
        Destination = position;
        if (duration > 0)
        {
            _moveTweener = Tween.Value(BuildModeCursor, position, duration, value => BuildModeCursorTransform.Position = value).With(ease)
                .For(this);
            if (OnCameraMovementComplete is { } complete)
                _moveTweener.Then(complete);
            _moveTweener.Play();
            return;
        }

        BuildModeCursorTransform.Position = position;
        OnCameraMovementComplete?.Invoke();
    }

    public void StopMovement() => _moveTweener?.Kill();

    public bool IsCurrentlyMovingToTarget() => _moveTweener is { IsActive: true };

    public void SetCameraInertia(Vector3 dragOffset) => _cameraInertia = dragOffset * CameraInertiaFactor;

    public void StartUpdateCameraInertia() =>
        TickProvider.Subscribe(UpdateCameraInertia, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdate);

    public void StopUpdateCameraInertia() => TickProvider.Unsubscribe(UpdateCameraInertia, TriggerType.OncePerLateUpdate);

    public void StartMoveCameraBackIntoBounds() =>
        TickProvider.Subscribe(UpdateMoveCameraInCameraBounds, SubscriptionOrigin.Zone, TriggerType.OncePerLateUpdate);

    public void StopMoveCameraBackIntoBounds() => TickProvider.Unsubscribe(UpdateMoveCameraInCameraBounds, TriggerType.OncePerLateUpdate);

    public void StartKeyboardCameraUpdates() => TickProvider.Subscribe(ApplyKeyboardCameraVelocity, SubscriptionOrigin.Zone);

    public void StopKeyboardCameraUpdates() => TickProvider.Unsubscribe(ApplyKeyboardCameraVelocity);

    public void MoveCameraIntoBounds()
    {
        if (!CameraBounds.IsPointInside(BuildModeCursor))
            MoveCameraTarget(ClosestInBounds(BuildModeCursor), 0, Eases.OutQuad);
    }

    /// <summary>Weakens movement outwards, with the square of the distance that the target is already outside.</summary>
    public Vector3 ApplyBoundaryMovementDampening(Vector3 candidate, Vector3 offset)
    {
        var back = ClosestInBounds(candidate) - candidate;
        if (back.IsZero())
            return candidate;
        var outwards = -back.Normalized();
        var pushed = Vector3.Dot(offset with { Y = 0 }, outwards);
        if (pushed <= 0)
            return candidate;
        var absorbed = Math.Min(back.LengthSquared() / (MaxOverStretchDistance * MaxOverStretchDistance), 1);
        return candidate - absorbed * (outwards * pushed + new Vector3(0, offset.Y, 0));
    }

    /// <summary>Moves the camera just far enough for the place to be near the middle of the screen.</summary>
    public void AlignInScreenCenter(Vector3 worldPosition)
    {
        var share = FindShare(worldPosition);
        var wanted = Vector2.Clamp(share, ScreenCenterRect.Position, ScreenCenterRect.Position + ScreenCenterRect.Size);
        if (wanted != share)
            ShowAt(worldPosition, wanted);
    }

    /// <summary>Returns where the place appears, as shares of the screen from its lower left corner.</summary>
    public Vector2 FindShare(Vector3 worldPosition)
    {
        var seen = Camera.ToScreen(worldPosition);
        return new Vector2(seen.X, seen.Y) / Camera.PixelSize;
    }

    /// <summary>Moves the camera until the place appears at the given point of the screen.</summary>
    /// <param name="share">The point as shares of the screen, from its lower left corner.</param>
    public void ShowAt(Vector3 worldPosition, Vector2 share)
    {
        var stage = InfoService.GameDesign.StageConfigs.Get(InfoService.Player.Stage.CurrentStage);
        if (RayCastService.RayCastStagePlane(share * Window.Size, stage, out var hit))
            MoveCameraTarget(BuildModeCursor + worldPosition - hit.Point, AlignToScreenCenterDuration, Eases.OutQuad);
    }

    /// <summary>
    /// Moves the camera to where it sees the place at the given point of the screen, from this distance. It looks down more steeply only as
    /// far as this shows what would otherwise be hidden.
    /// </summary>
    /// <param name="share">The point as shares of the screen, from its lower left corner.</param>
    /// <param name="showsPeople">Whether people are at the place. From straight above, only their hats would be left.</param>
    /// <param name="cover">How much of the place is hidden from a position: 0 is nothing, and the least is chosen.</param>
    /// <returns>The position from which the camera will see the place.</returns>
    public Vector3 Frame(Vector3 place, Vector2 share, float distance, float seconds, bool showsPeople, Func<Vector3, int> cover)
    {
        var pitches = showsPeople ? PitchesForPeople : PitchesForThings;
        var pitch = pitches.MinBy(pitch => cover(FindFrame(place, share, distance, pitch).Eye));
        var (target, eye) = FindFrame(place, share, distance, pitch);
        LookOver(pitch, seconds);
        MoveCameraTarget(target, seconds, Eases.OutQuad);
        ZoomCamera(distance, seconds, Eases.OutQuad);
        return eye;
    }

    private (Vector3 Target, Vector3 Eye) FindFrame(Vector3 place, Vector2 share, float distance, float leastPitch)
    {
        var rotation = BuildModeCamera.Body!.Turn(BuildModeCamera.Transform.Rotation, leastPitch, distance);
        var now = Camera.Transform.Rotation;
        var ray = rotation.Rotate(Quaternion.Inverse(now).Rotate(Camera.ToRay(share * Camera.PixelSize).Direction));
        var toEye = rotation.Rotate(VectorMaths.Forward) * -distance;
        var eye = place - ray * ((place.Y - BuildModeCursor.Y - toEye.Y) / ray.Y);
        return (eye - toEye, eye);
    }

    private void SwitchToDefaultCamera()
    {
        if (!CameraBounds.IsPointInside(BuildModeCursor))
            BuildModeCursorTransform.Position = ClosestInBounds(BuildModeCursor);
        ActivateBuildModeCamera();
    }

    private void UpdateCameraInertia(float delta)
    {
        var friction = ApplicationHelper.IsWebGL() ? CameraInertiaFrictionWebGl : CameraInertiaFriction;
        _cameraInertia -= _cameraInertia * Math.Min(friction * delta, 1);
        if (_cameraInertia.LengthSquared() < 0.01f || IsCurrentlyMovingToTarget())
        {
            _cameraInertia = Vector3.Zero;
            StopUpdateCameraInertia();
            return;
        }

        var offset = _cameraInertia * delta;
        var candidate = BuildModeCursor + offset;
        if (!CameraBounds.IsPointInside(candidate))
        {
            var damped = ApplyBoundaryMovementDampening(candidate, offset);
            _cameraInertia += (candidate - damped) * 0.5f;
            candidate = damped;
        }

        BuildModeCursorTransform.Position = candidate;
    }

    private void UpdateMoveCameraInCameraBounds(float delta)
    {
        var target = BuildModeCursor;
        if (IsCurrentlyMovingToTarget() || CameraBounds.IsPointInside(target))
            return;
        var goal = ClosestInBounds(target);
        var share = Vector3.DistanceSquared(target, goal) < 0.01f ? 1 : Math.Clamp(RebounceFactor * delta, 0, 1);
        BuildModeCursorTransform.Position = Vector3.Lerp(target, goal, share);
    }

    private void ApplyKeyboardCameraVelocity(float delta)
    {
        if (KeyboardCameraVelocity == Vector3.Zero || InputRestrictionService.IsCameraDraggingDisabled())
            return;
        LookOverRoofs(false);
        BuildModeCursorTransform.Position += KeyboardCameraVelocity * delta;
    }

    private Vector3 ClosestInBounds(Vector3 point) => CameraBounds.FindClosestPoint(point) with { Y = point.Y };
}
