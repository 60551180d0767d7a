namespace Pallmere.Engine.CameraRig;

/// <summary>
/// A place to look from. The <see cref="CameraBrain"/> follows the active virtual camera with the highest priority, and among equals the
/// one that was activated last.
/// </summary>
public class VirtualCamera : Component
{
    private readonly List<ICameraExtension> _extensions = [];

    internal static List<VirtualCamera> Active { get; } = [];

    public int Priority { get; set; }

    /// <summary>The object that the camera's body keeps its distance from.</summary>
    public Transform? Follow { get; set; }

    public Transform? LookAt { get; set; }

    /// <summary>Null keeps the real camera's own field of view.</summary>
    public float? FieldOfView { get; set; }

    /// <summary>Without a body the camera stays where its object is.</summary>
    public FramingBody? Body { get; set; }

    /// <summary>Moves the object to where it should be now and returns what is seen from there.</summary>
    internal CameraPose Frame(float delta)
    {
        if (Body != null && Follow?.SceneObject.IsAlive() == true)
        {
            Transform.Rotation = Body.Turn(Transform.Rotation, Body.LeastPitch);
            Transform.Position = Follow.Position - Transform.Forward * Body.Distance;
        }

        if (LookAt?.SceneObject.IsAlive() == true)
            Transform.LookAt(LookAt.Position);
        var pose = new CameraPose(Transform.Position, Transform.Rotation, FieldOfView);
        SceneObject.Get(_extensions);
        foreach (var extension in _extensions)
            extension.Adjust(ref pose, delta);
        return pose;
    }

    protected override void OnEnabled() => Active.Add(this);

    protected override void OnDisabled() => Active.Remove(this);
}

/// <summary>Keeps a virtual camera at a distance from what it follows.</summary>
public sealed class FramingBody
{
    public float Distance { get; set; } = 10;

    /// <summary>How many degrees the camera looks down, by its distance. Null keeps the object's own angle.</summary>
    public KeyCurve? PitchOverDistance { get; init; }

    /// <summary>The camera looks down at least this many degrees, however near it is.</summary>
    public float LeastPitch { get; set; }

    /// <param name="leastPitch">Replaces <see cref="LeastPitch"/> for this call.</param>
    public Quaternion Turn(Quaternion rotation, float leastPitch) => PitchOverDistance?.At(Distance) is { } pitch
        ? Rotation.Euler(Math.Max(pitch, leastPitch), rotation.ToEuler().Y, 0)
        : rotation;
}

/// <summary>Where a camera stands and looks. A field of view of null keeps the camera's own.</summary>
public record struct CameraPose(Vector3 Position, Quaternion Rotation, float? FieldOfView);

/// <summary>A component on a virtual camera's object that makes the last change to its place, for example to shake it.</summary>
public interface ICameraExtension
{
    void Adjust(ref CameraPose pose, float delta);
}
