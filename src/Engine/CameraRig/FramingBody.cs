namespace Pallmere.Engine.CameraRig;

/// <summary>Keeps a virtual camera at a distance from what it follows.</summary>
public sealed class FramingBody
{
    public float Distance { get; set; } = 10;

    /// <summary>How many degrees the camera looks down, by its distance. Null keeps the object's own angle.</summary>
    public KeyCurve? PitchOverDistance { get; init; }

    /// <summary>The camera looks down at least this many degrees, however near it is.</summary>
    public float LeastPitch { get; set; }

    /// <param name="leastPitch">Replaces <see cref="LeastPitch"/> for this call.</param>
    /// <param name="distance">Replaces <see cref="Distance"/> for this call, if it isn't null.</param>
    public Quaternion Turn(Quaternion rotation, float leastPitch, float? distance = null) =>
        PitchOverDistance?.At(distance ?? Distance) is { } pitch
            ? Rotation.Euler(Math.Max(pitch, leastPitch), rotation.ToEuler().Y, 0)
            : rotation;
}
