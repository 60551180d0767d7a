namespace Pallmere.Engine.Navigation;

/// <summary>
/// Moves its object along a path. When the ground changes, the agent leaves any new obstacle and looks for a new path. Agents walk through
/// one another.
/// </summary>
public sealed class NavMeshAgent : Component
{
    private const float SlowestTurn = 120;

    private static readonly UpdateList<NavMeshAgent> Running = new(static agent => agent.Step(Time.Delta));

    private readonly NavMeshPath _path = new();
    private int _corner;
    private int _version;
    private float _pace;

    /// <summary>The speed in units a second.</summary>
    public float Speed { get; set; } = 3.5f;

    /// <summary>How quickly the agent starts and stops, in units a second squared.</summary>
    public float Acceleration { get; set; } = 30;

    /// <summary>Degrees that the agent turns in a second. There is a lower limit, so that even the fastest runner can turn.</summary>
    public float AngularSpeed { get; set => field = Math.Max(value, SlowestTurn); } = 500;

    /// <summary>Whether the object turns to the direction in which it walks.</summary>
    public bool UpdateRotation { get; set; } = true;

    public Vector3 Velocity { get; private set; }

    public bool IsOnNavMesh => IsRunning && NavMesh.SamplePosition(Transform.Position, NavMesh.Reach, out _);

    public bool HasPath => _corner < _path.Corners.Count;

    /// <summary>The next corner of the path, or the agent's own position without a path.</summary>
    public Vector3 SteeringTarget => HasPath ? _path.Corners[_corner] : Transform.Position;

    public float RemainingDistance
    {
        get
        {
            var distance = 0f;
            var last = Transform.Position;
            for (var i = _corner; i < _path.Corners.Count; last = _path.Corners[i++])
                distance += NavMesh.DistanceOverGround(last, _path.Corners[i]);
            return distance;
        }
    }

    /// <inheritdoc cref="NavMesh.CalculatePath"/>
    public bool CalculatePath(Vector3 target, NavMeshPath path)
    {
        path.Clear();
        return IsRunning && NavMesh.CalculatePath(Transform.Position, target, path);
    }

    /// <summary>Follows a copy of the path. Returns false for an invalid path, and for any path while the agent is off the mesh.</summary>
    public bool SetPath(NavMeshPath path)
    {
        if (path.Status == NavMeshPathStatus.Invalid || !IsOnNavMesh)
        {
            ResetPath();
            return false;
        }

        _path.CopyFrom(path);
        _corner = 1;
        var hasMovedAway = path.Corners[0] != Transform.Position && !NavMesh.Grid.IsClear(Transform.Position, SteeringTarget);
        return path.Version == NavMesh.Version && !hasMovedAway || SetDestination(path.Target);
    }

    public bool SetDestination(Vector3 target)
    {
        Settle();
        _corner = 1;
        return CalculatePath(target, _path);
    }

    /// <summary>Stops where it stands.</summary>
    public void ResetPath()
    {
        _path.Clear();
        _pace = 0;
        Velocity = default;
    }

    /// <summary>
    /// Moves the agent to the nearest ground at once. If there is none within reach, it moves to the point itself and returns false.
    /// </summary>
    public bool Warp(Vector3 position)
    {
        ResetPath();
        Transform.Position = position;
        return Settle();
    }

    internal static void StepAll() => Running.Run();

    protected override void OnEnabled()
    {
        Running.Add(this);
        Settle();
    }

    protected override void OnDisabled()
    {
        Running.Remove(this);
        ResetPath();
    }

    private bool Settle()
    {
        _version = NavMesh.Version;
        if (!IsRunning || !NavMesh.SamplePosition(Transform.Position, NavMesh.Reach, out var ground))
            return false;
        Transform.Position = ground.Position;
        return true;
    }

    private void Step(float seconds)
    {
        if (_version != NavMesh.Version)
            _ = HasPath ? SetDestination(_path.Target) : Settle();
        if (!HasPath || seconds <= 0)
            return;

        var start = Transform.Position;
        var change = Acceleration * seconds;
        var wanted = Math.Min(Speed, MathF.Sqrt(2 * Acceleration * RemainingDistance));
        _pace = Math.Clamp(wanted, _pace - change, _pace + change);
        Transform.Position = NavMesh.Grid.OnGround(Walk(start, _pace * seconds));
        Velocity = (Transform.Position - start) / seconds;
        if (UpdateRotation && Velocity with { Y = 0 } is var heading && !heading.IsZero())
            Transform.Rotation = Rotation.TurnTowards(Transform.Rotation, Rotation.Look(heading), AngularSpeed * seconds);
        if (!HasPath)
            ResetPath();
    }

    private Vector3 Walk(Vector3 place, float distance)
    {
        while (HasPath)
        {
            var toCorner = NavMesh.DistanceOverGround(place, SteeringTarget);
            if (toCorner > distance)
                return Vector3.Lerp(place, SteeringTarget, distance / toCorner);
            place = SteeringTarget;
            distance -= toCorner;
            _corner++;
        }

        return place;
    }
}
