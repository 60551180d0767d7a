/*
 * Tracks held keys from the queued key events and turns them in each update into a velocity, which
 * GameCamera applies to its target.
 */
namespace Pallmere.Game.World;

/// <summary>Moves the camera over the ground with the arrow keys, in the directions seen on the screen.</summary>
public sealed class CameraKeys : Component, IUpdate
{
    private readonly HashSet<KeyCode> _held = [];

    public required GameCamera GameCamera { get; init; }

    public void Update()
    {
        foreach (var input in InputQueue.Current)
        {
            if (input.Kind == InputKind.KeyDown)
                _held.Add(input.Key);
            else if (input.Kind == InputKind.KeyUp)
                _held.Remove(input.Key);
        }

        // Opposite keys cancel out, while Up and Right together give a length of about 1.41.
        var push = Vector3.Zero;
        foreach (var key in _held)
            push += DirectionOf(key);
        // Only the yaw counts, so the push stays level: at 90 degrees, Up moves along +X.
        var heading = Rotation.Euler(0, GameCamera.Camera.Transform.EulerAngles.Y, 0);
        GameCamera.KeyboardCameraVelocity = heading.Rotate(push) * GameCamera.WebGlKeyboardCameraSpeed;
    }

    private static Vector3 DirectionOf(KeyCode key) => key switch
    {
        KeyCode.Left => -Vector3.UnitX,
        KeyCode.Right => Vector3.UnitX,
        KeyCode.Down => -Vector3.UnitZ,
        KeyCode.Up => Vector3.UnitZ,
        _ => Vector3.Zero,
    };
}
