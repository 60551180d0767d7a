/*
 * Turns speeds into durations for the game camera, so a longer way takes proportionally longer.
 */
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

    /// <summary>
    /// At the default speed of 20, a target 40 units away takes 2 seconds. The speed must be above
    /// 0 unless the move is instant.
    /// </summary>
    public void Move(GameCamera camera, Vector3 target) => camera.MoveCameraTarget(
        target, MoveInstant ? 0 : Vector3.Distance(camera.BuildModeCursor, target) / CameraMoveSpeed, MoveInterpolationType);

    /// <summary>
    /// The absolute difference makes zooming in and out take equally long: from 25 to 10 at speed
    /// 10 is 1.5 seconds.
    /// </summary>
    public void Zoom(GameCamera camera, float distance) => camera.ZoomCamera(
        distance, ZoomInstant ? 0 : MathF.Abs(camera.CurrentCameraDistance - distance) / CameraZoomSpeed, ZoomInterpolationType);
}
