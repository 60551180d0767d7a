namespace Pallmere.Game.World;

/// <summary>Keeps the ground that figures walk on in line with the stage: its objects and its fog.</summary>
public interface INavMeshBuilderService : IBaseService
{
    /// <summary>While it is off, changes are only noted.</summary>
    void SetNavMeshUpdatingEnabled(bool enable);

    void AddNavMeshSource(Collider collider, AreaType areaType);

    void RemoveNavMeshSource(Collider collider);

    /// <summary>After the collider has moved or changed its shape.</summary>
    void UpdateNavMeshSource(Collider collider);

    bool IsNavMeshReady();
}

public readonly record struct NavMeshReadyEvent : IMessage;
