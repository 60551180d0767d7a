namespace Modules.ZoneSimulation.Logic;

public interface IZoneParentObjectInfo
{
    bool IsParented(EntityId entityId);
    EntityId? GetParent(EntityId entityId);

    /// <summary>The parent, or the entity itself without one.</summary>
    EntityId GetRootId(EntityId entityId);

    IEnumerable<EntityId> GetAll();
    IEnumerable<EntityId> GetAll(EntityId stageId);
}

public interface IZoneParentObjectLogic : IZoneParentObjectInfo
{
    void Add(EntityId entityId, EntityId parentId, EntityId stageId);
    void Remove(EntityId entityId);
}
