/*
 * Turns its object around the local X axis, a full turn every 36 seconds at any frame rate.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class MillWingsRotate : Component, IUpdate
{
    private const float DegreesPerSecond = 10;

    public void Update() => Transform.LocalRotation *= Rotation.Euler(DegreesPerSecond * Time.Delta, 0, 0);
}
