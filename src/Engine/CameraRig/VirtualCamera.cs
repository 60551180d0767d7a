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

/// <summary>A component on a virtual camera's object that makes the last change to its place, for example to shake it.</summary>
public interface ICameraExtension
{
    void Adjust(ref CameraPose pose, float delta);
}
