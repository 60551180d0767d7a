namespace Pallmere.Game.World;

/// <summary>Turns for ever, as a mill's sails do.</summary>
public sealed class Spinner : Component, IUpdate
{
    public required Vector3 DegreesPerSecond { get; init; }

    public void Update() => Transform.LocalRotation *= Rotation.Euler(DegreesPerSecond * Time.Delta);
}
