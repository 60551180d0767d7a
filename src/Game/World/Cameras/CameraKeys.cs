namespace Pallmere.Game.World;

/// <summary>The arrow keys push the camera over the ground, as it is seen on the screen.</summary>
public sealed class CameraKeys : Component, IUpdate
{
    private Vector3 _held;

    public required GameCamera GameCamera { get; init; }

    public void Update()
    {
        foreach (var input in InputQueue.Current)
        {
            if (input.Kind is InputKind.KeyDown or InputKind.KeyUp && !input.IsRepeat)
            {
                _held = Vector3.Clamp(
                    _held + DirectionOf(input.Key) * (input.Kind == InputKind.KeyDown ? 1 : -1), -Vector3.One, Vector3.One);
            }
        }

        var heading = Rotation.Euler(0, GameCamera.Camera.Transform.EulerAngles.Y, 0);
        GameCamera.KeyboardCameraVelocity = heading.Rotate(_held) * GameCamera.WebGlKeyboardCameraSpeed;
    }

    private static Vector3 DirectionOf(Key key) => key switch
    {
        Key.Left => -Vector3.UnitX,
        Key.Right => Vector3.UnitX,
        Key.Down => -Vector3.UnitZ,
        Key.Up => Vector3.UnitZ,
        _ => Vector3.Zero,
    };
}
