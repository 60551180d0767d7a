namespace Pallmere.Game.World;

/// <summary>How a part of a machine moves about its joint.</summary>
/// <param name="Spin">The continuous rotation in degrees per second.</param>
/// <param name="Swing">How far the part turns to either side, in degrees.</param>
/// <param name="Slide">How far the part moves to either side, in units.</param>
/// <param name="Seconds">The time for one swing or slide back and forth.</param>
public readonly record struct MachineMove(Vector3 Spin = default, Vector3 Swing = default, Vector3 Slide = default, float Seconds = 1);

/// <summary>Moves the parts of a building while it works. They speed up and slow down gradually.</summary>
public sealed class Machinery : Component, IUpdate
{
    private const float SecondsToFullSpeed = 0.8f;

    private double _time;
    private float _speed;

    public required (Transform Part, Vector3 Joint, MachineMove Move)[] Parts { get; init; }

    /// <summary>The smoke, which is only visible while the machinery runs.</summary>
    public SceneObject? Smoke { get; init; }

    public bool IsWorking { get; set; }

    public void Update()
    {
        if (Smoke != null && Smoke.ActiveSelf != IsWorking)
            Smoke.ActiveSelf = IsWorking;
        if (!IsWorking && _speed == 0)
            return;
        _speed = Math.Clamp(_speed + (IsWorking ? 1 : -1) * Time.Delta / SecondsToFullSpeed, 0, 1);
        _time += Time.Delta * _speed;
        foreach (var (part, joint, move) in Parts)
        {
            var beat = (float)Math.Sin(_time / move.Seconds * Math.Tau) * _speed;
            var turned = new Vector3(Turned(move.Spin.X), Turned(move.Spin.Y), Turned(move.Spin.Z));
            part.LocalRotation = Rotation.Euler(turned + move.Swing * beat);
            part.LocalPosition = joint + move.Slide * beat;
        }
    }

    private float Turned(float degreesPerSecond) => (float)(_time * degreesPerSecond % 360);
}
