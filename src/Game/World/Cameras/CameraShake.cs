namespace Pallmere.Game.World;

/// <summary>Shakes the virtual camera beside it, from the moment it is enabled until its time is over.</summary>
public sealed class CameraShake : Component, ICameraExtension
{
    /// <summary>The distance in world units that the camera moves at an intensity of 1.</summary>
    private const float FullReach = 0.25f;

    private readonly Random _random = new(17);
    private float _timeSinceStart;

    /// <summary>How long the camera shakes, in milliseconds.</summary>
    public int Duration { get; set; } = 1000;

    public float Intensity { get; set; } = 0.5f;

    /// <summary>The intensity of the shaking as its time passes, from 0 to 1.</summary>
    public KeyCurve IntensityGradient { get; init; } = KeyCurve.Linear((0, 1), (1, 0));

    public void Adjust(ref CameraPose pose, float delta)
    {
        if (!Enabled)
            return;
        _timeSinceStart += delta;
        if (_timeSinceStart * 1000 > Duration)
            Enabled = false;
        var reach = FullReach * Intensity * IntensityGradient.At(Math.Clamp(_timeSinceStart * 1000 / Duration, 0, 1));
        pose.Position += new Vector3(_random.Range(-reach, reach), 0, _random.Range(-reach, reach));
    }

    protected override void OnEnabled() => _timeSinceStart = 0;
}
