namespace Pallmere.Game.World;

/// <summary>Turns its object continuously, like the sails of a mill.</summary>
public sealed class Spinner : Component, IUpdate
{
    public required Vector3 DegreesPerSecond { get; init; }

    public void Update() => Transform.LocalRotation *= Rotation.Euler(DegreesPerSecond * Time.Delta);
}
