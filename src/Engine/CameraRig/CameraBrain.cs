namespace Pallmere.Engine.CameraRig;

/// <summary>Puts the camera beside it where the leading virtual camera wants it, by a cut or a soft blend.</summary>
public sealed class CameraBrain : Component
{
    private static readonly List<CameraBrain> Running = [];

    private CameraPose _pose;
    private CameraPose _blendStart;
    private float _blendTime;

    /// <summary>The rig jumped to a camera.</summary>
    public event Action<VirtualCamera>? CameraCut;

    /// <summary>Another camera leads, by a cut or a blend.</summary>
    public event Action<VirtualCamera>? CameraActivated;

    public required Camera Camera { get; init; }

    /// <summary>Seconds from one camera to the next; 0 cuts.</summary>
    public float BlendSeconds { get; set; }

    public VirtualCamera? ActiveCamera { get; private set; }

    public bool IsBlending { get; private set; }

    /// <summary>After the late updates, when all that is followed has moved.</summary>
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
        // First of all: whoever hears of a new leader asks where it is.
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
