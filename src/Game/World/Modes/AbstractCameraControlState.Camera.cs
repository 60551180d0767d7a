namespace Pallmere.Game.World;

/// <summary>This part drags, zooms and pushes the camera.</summary>
public abstract partial class AbstractCameraControlState
{
    // A free-spinning wheel can report many steps at once. Without this limit the scale would fall below 0 and zoom the other way.
    private const float LeastWheelScale = 0.1f;

    protected Vector3 ClickStartWorldPosition;
    protected float HeightAboveClick;
    protected int DragOffsetX;
    protected int DragOffsetY;
    protected Vector2 MoveModeDirection;

    private float _pinchDistance;

    /// <summary>The weakest push at the edge of the screen that moves the camera.</summary>
    public float MinMoveModePower { get; init; } = 0.2f;

    /// <summary>
    /// The share of the distance from the middle of the screen to its edge within which the pointer doesn't push the camera. It must be
    /// below 1.
    /// </summary>
    public float MoveModeDeadZone { get; init; }

    /// <summary>The share of the camera's speed that the strongest push reaches.</summary>
    public float MoveModePace { get; init; } = 1;

    /// <summary>Called after every step of a camera that is pushed at the edges.</summary>
    protected virtual void HandleMoveModeCameraUpdate() { }

    protected void MouseScrollEventReceived(MouseScrollEvent scroll)
    {
        if (!InputRestrictionService.IsCameraZoomDisabled() && !ActionPointerData.Pressed)
            MessageHub.Publish(new PinchEvent(InputQueue.PointerPosition, Math.Max(1 + 0.1f * scroll.DeltaScroll, LeastWheelScale)));
    }

    protected void StartPinchToZoom() => _pinchDistance = PointerDistance();

    /// <summary>Publishes the change of the scale since the previous step.</summary>
    protected void UpdatePinchToZoom()
    {
        var distance = PointerDistance();
        // Two fingers on the same pixel have no ratio. The next step then begins with the distance at which they part.
        if (_pinchDistance > 0 && distance > 0)
        {
            var center = (Flat(ActionPointerData.ScreenPosition) + Flat(SecondPointerData.ScreenPosition)) / 2;
            MessageHub.Publish(new PinchEvent(center, distance / _pinchDistance));
        }

        _pinchDistance = distance;
    }

    protected void StopPinchToZoom() => ResetDragOffset();

    protected void ResetDragOffset()
    {
        DragOffsetX = 0;
        DragOffsetY = 0;
    }

    protected void ResetCameraInertia()
    {
        if (!IsCameraDraggingDisabled())
            GameCamera.StopMovement();
        if (!InputRestrictionService.IsCameraZoomDisabled())
            GameCamera.StopZoom();
        GameCamera.SetCameraInertia(Vector3.Zero);
    }

    /// <summary>Remembers the point of the ground under the finger.</summary>
    protected void PreparePotentialCameraDrag()
    {
        if (!RayCast(Flat(ActionPointerData.ScreenPosition), RayCastService.TerrainLayerMask))
            return;
        ClickStartWorldPosition = RayCastHit.Point;
        HeightAboveClick = GameCamera.Camera.Transform.Position.Y - RayCastHit.Point.Y;
    }

    /// <summary>Keeps the remembered point of the ground under the finger. Beyond the bounds the movement becomes weaker.</summary>
    protected void UpdateDragCamera()
    {
        var screenPosition = Flat(ActionPointerData.ScreenPosition);
        if (IsCameraDraggingDisabled() || !RayCast(screenPosition, RayCastService.TerrainLayerMask)
            || !TryFindDragOffset(screenPosition, out var offset))
        {
            return;
        }

        var target = GameCamera.BuildModeCursor + offset;
        var damping = Vector3.Zero;
        if (!GameCamera.CameraBounds.IsPointInside(target))
        {
            var back = (GameCamera.CameraBounds.FindClosestPoint(target) - target) with { Y = 0 };
            if (back.IsZero())
            {
                GameCamera.SetCameraInertia(offset);
                return;
            }

            damping = Damping(back, offset);
        }

        GameCamera.MoveCameraTarget(target - damping, 0, Eases.OutQuad);
        // This uses the movement of the whole frame, because a fast mouse reports it in many small steps.
        GameCamera.SetCameraInertia(GameCamera.UnseenMovement);
    }

    protected void ActivateMoveModeCamera()
    {
        MessageHub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.MoveMode));
        TickProvider.Subscribe(UpdateMoveModeCamera, SubscriptionOrigin.Zone);
    }

    protected void DeactivateMoveModeCamera()
    {
        TickProvider.Unsubscribe(UpdateMoveModeCamera);
        MessageHub.Publish(new SwitchCameraEvent(GameCamera.CameraMode.BuildMode));
    }

    /// <summary>A player who leaves the window while carrying something doesn't want to push the camera away.</summary>
    protected void UpdateMoveModeDirection(Vector3 screenPosition)
    {
        var half = Window.Size / 2;
        var direction = (Flat(screenPosition) - half) / half;
        var isOutside = Math.Abs(direction.X) > 1 || Math.Abs(direction.Y) > 1;
        MoveModeDirection = isOutside ? Vector2.Zero : direction / Math.Max(1, new Vector3(direction, screenPosition.Z).Length());
    }

    protected void UpdateMoveModeCamera(float delta)
    {
        if (IsCameraDraggingDisabled())
            return;
        var power = Math.Clamp(MoveModeDirection.Length() - MoveModeDeadZone, 0, 1) / (1 - MoveModeDeadZone);
        if (power >= MinMoveModePower)
            PushCamera(power, delta);
        HandleMoveModeCameraUpdate();
    }

    protected void ActivateCameraForces()
    {
        GameCamera.StartUpdateCameraInertia();
        GameCamera.StartMoveCameraBackIntoBounds();
        GameCamera.StartKeyboardCameraUpdates();
    }

    protected void DeactivateCameraForces()
    {
        GameCamera.StopUpdateCameraInertia();
        GameCamera.StopMoveCameraBackIntoBounds();
        GameCamera.StopKeyboardCameraUpdates();
    }

    protected void MoveCameraIntoBounds()
    {
        if (!GameCamera.IsCurrentlyMovingToTarget())
            GameCamera.MoveCameraIntoBounds();
    }

    /// <summary>Moves the camera to the place at once, as near as its bounds allow.</summary>
    protected void LookAt(Vector3 place)
    {
        InputWorldPosition = place;
        GameCamera.SetCameraInertia(Vector3.Zero);
        GameCamera.MoveCameraTarget(place, 0, Eases.OutQuad);
        GameCamera.MoveCameraIntoBounds();
    }

    private bool IsCameraDraggingDisabled() => InputRestrictionService.IsCameraDraggingDisabled();

    private float PointerDistance() => Vector2.Distance(Flat(ActionPointerData.ScreenPosition), Flat(SecondPointerData.ScreenPosition));

    /// <summary>
    /// Finds the level movement of the camera that brings the remembered point of the ground back under the finger. It fails if the finger
    /// points at a hill above the horizon, because that ray never meets the ground.
    /// </summary>
    private bool TryFindDragOffset(Vector2 screenPosition, out Vector3 offset)
    {
        var camera = GameCamera.Camera;
        var look = camera.ToRay(screenPosition * camera.PixelSize / Window.Size).Direction;
        var distance = HeightAboveClick / -look.Y;
        var eye = camera.Transform.Position + GameCamera.UnseenMovement;
        offset = (ClickStartWorldPosition - look * distance - eye) with { Y = 0 };
        return distance is >= 0 and < float.PositiveInfinity;
    }

    private Vector3 Damping(Vector3 back, Vector3 offset)
    {
        var outwards = -back.Normalized();
        var pushed = Vector3.Dot(offset, outwards);
        var stretch = back.LengthSquared() / (GameCamera.MaxOverStretchDistance * GameCamera.MaxOverStretchDistance);
        return pushed > 0 ? Math.Min(stretch, 1) * pushed * outwards : Vector3.Zero;
    }

    private void PushCamera(float power, float delta)
    {
        var heading = Rotation.Euler(0, GameCamera.Camera.Transform.EulerAngles.Y, 0);
        var speed = power * power * MoveModePace * GameCamera.MoveModeSpeed * GameCamera.DistanceToSpeed * GameCamera.CurrentCameraDistance;
        var target = GameCamera.BuildModeCursor + heading.Rotate(new Vector3(MoveModeDirection.X, 0, MoveModeDirection.Y)) * speed * delta;
        if (!GameCamera.CameraBounds.IsPointInside(target))
            target = GameCamera.CameraBounds.FindClosestPoint(target) with { Y = target.Y };
        GameCamera.MoveCameraTarget(target, 0, Eases.OutQuad);
    }
}
