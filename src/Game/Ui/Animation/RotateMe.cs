namespace Pallmere.Game.Ui;

/// <summary>Rotates its element while it is visible.</summary>
public sealed class RotateMe : Component, IUpdate
{
    /// <summary>The speed in degrees a second.</summary>
    public float RotationFrequency = -25;

    /// <summary>The share of the speed for each axis.</summary>
    public Vector3 Multiplier = Vector3.UnitZ;

    public void Update() => UpdateAnimation(Time.Delta);

    public void UpdateAnimation(float deltaTime)
    {
        var turn = Multiplier * (RotationFrequency * deltaTime);
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Rotation.Euler(turn.X, turn.Y, turn.Z));
    }
}
