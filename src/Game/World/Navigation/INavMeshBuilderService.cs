namespace Pallmere.Game.World;

/// <summary>Updates the walkable ground when the objects or the fog of the stage change.</summary>
public interface INavMeshBuilderService : IBaseService
{
    /// <summary>Turns the updates on or off. While they are off, changes are only remembered.</summary>
    void SetNavMeshUpdatingEnabled(bool enable);

    void AddNavMeshSource(Collider collider, AreaType areaType);

    void RemoveNavMeshSource(Collider collider);

    /// <summary>Updates the ground after the collider has moved or changed its shape.</summary>
    void UpdateNavMeshSource(Collider collider);

    bool IsNavMeshReady();
}

public readonly record struct NavMeshReadyEvent : IMessage;
