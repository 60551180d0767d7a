namespace Pallmere.Game.Ui;

/// <summary>Turns for as long as it is shown.</summary>
public sealed class RotateMe : Component, IUpdate
{
    /// <summary>Degrees a second.</summary>
    public float RotationFrequency = -25;

    /// <summary>How much of the turn each axis gets.</summary>
    public Vector3 Multiplier = Vector3.UnitZ;

    public void Update() => UpdateAnimation(Time.Delta);

    public void UpdateAnimation(float deltaTime)
    {
        var turn = Multiplier * (RotationFrequency * deltaTime);
        Transform.LocalRotation = Quaternion.Normalize(Transform.LocalRotation * Rotation.Euler(turn.X, turn.Y, turn.Z));
    }
}
