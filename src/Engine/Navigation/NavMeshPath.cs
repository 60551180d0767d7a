namespace Pallmere.Engine.Navigation;

public enum NavMeshPathStatus
{
    Complete,

    /// <summary>The path ends as near to the target as possible.</summary>
    Partial,
    Invalid,
}

/// <summary>Straight lines from corner to corner, including the start and the end. A path object can be reused.</summary>
public sealed class NavMeshPath
{
    public IReadOnlyList<Vector3> Corners => CornerList;

    public NavMeshPathStatus Status { get; internal set; } = NavMeshPathStatus.Invalid;

    internal List<Vector3> CornerList { get; } = [];

    internal Vector3 Target { get; set; }

    /// <summary>The version of the mesh for which the path was found.</summary>
    internal int Version { get; set; }

    public void Clear()
    {
        CornerList.Clear();
        Status = NavMeshPathStatus.Invalid;
    }

    internal void CopyFrom(NavMeshPath other)
    {
        CornerList.Clear();
        CornerList.AddRange(other.CornerList);
        Status = other.Status;
        Target = other.Target;
        Version = other.Version;
    }
}

public readonly record struct NavMeshHit(Vector3 Position, float Distance);
