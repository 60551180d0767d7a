namespace Modules.ZoneSimulation.Logic;

public interface IZoneParentObjectInfo
{
    bool IsParented(EntityId entityId);
    EntityId? GetParent(EntityId entityId);

    /// <summary>Returns the parent, or the entity itself if it has none.</summary>
    EntityId GetRootId(EntityId entityId);

    IEnumerable<EntityId> GetAll();
    IEnumerable<EntityId> GetAll(EntityId stageId);
}

public interface IZoneParentObjectLogic : IZoneParentObjectInfo
{
    void Add(EntityId entityId, EntityId parentId, EntityId stageId);
    void Remove(EntityId entityId);
}
