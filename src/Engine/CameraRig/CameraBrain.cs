namespace Pallmere.Engine.CameraRig;

/// <summary>Moves the camera on the same object to where the leading virtual camera wants it, by a cut or a soft blend.</summary>
public sealed class CameraBrain : Component
{
    private static readonly List<CameraBrain> Running = [];

    private CameraPose _pose;
    private CameraPose _blendStart;
    private float _blendTime;

    /// <summary>Raised when the view jumps to a virtual camera.</summary>
    public event Action<VirtualCamera>? CameraCut;

    /// <summary>Raised when another virtual camera takes the lead, by a cut or a blend.</summary>
    public event Action<VirtualCamera>? CameraActivated;

    public required Camera Camera { get; init; }

    /// <summary>Seconds that the blend from one virtual camera to the next takes; 0 cuts.</summary>
    public float BlendSeconds { get; set; }

    public VirtualCamera? ActiveCamera { get; private set; }

    public bool IsBlending { get; private set; }

    /// <summary>Runs after the late updates, when everything that cameras follow has moved.</summary>
    internal static void StepAll()
    {
        for (var i = 0; i < Running.Count; i++)
            Guard.Call(Running[i], static brain => brain.Step(Time.Delta));
    }

    protected override void OnEnabled() => Running.Add(this);

    protected override void OnDisabled() => Running.Remove(this);

    private static VirtualCamera? FindLeader()
    {
        VirtualCamera? leader = null;
        foreach (var candidate in VirtualCamera.Active)
        {
            if (leader == null || candidate.Priority >= leader.Priority)
                leader = candidate;
        }

        return leader;
    }

    private void Step(float delta)
    {
        if (FindLeader() is not { } leader)
            return;
        // The new leader is placed before anything else, because listeners that are told of it ask where it is.
        var goal = leader.Frame(delta);
        if (leader != ActiveCamera)
            Follow(leader);
        _pose = IsBlending ? Blend(goal, delta) : goal;
        Camera.Transform.Set(_pose.Position, _pose.Rotation);
        Camera.FieldOfView = _pose.FieldOfView ?? Camera.FieldOfView;
    }

    private void Follow(VirtualCamera leader)
    {
        IsBlending = ActiveCamera != null && BlendSeconds > 0;
        _blendStart = _pose;
        _blendTime = 0;
        ActiveCamera = leader;
        if (!IsBlending)
            CameraCut?.Invoke(leader);
        CameraActivated?.Invoke(leader);
    }

    private CameraPose Blend(in CameraPose goal, float delta)
    {
        _blendTime += delta;
        IsBlending = _blendTime < BlendSeconds;
        var share = Eases.InOutSine(Math.Clamp(_blendTime / BlendSeconds, 0, 1));
        return new CameraPose(
            Vector3.Lerp(_blendStart.Position, goal.Position, share),
            Quaternion.Slerp(_blendStart.Rotation, goal.Rotation, share),
            goal.FieldOfView is { } to ? float.Lerp(_blendStart.FieldOfView ?? to, to, share) : null);
    }
}
