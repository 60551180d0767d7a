namespace Modules.ZoneSimulation.Logic;

/// <summary>Entities that are attached to another one instead of standing on their own cells, such as the fruit on a tree.</summary>
public sealed class ZoneParentObjectLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneParentState, EntityId, EntityId> links)
    : ZoneLogic(locator), IZoneParentObjectLogic
{
    public bool IsParented(EntityId entityId) => links.Contains(entityId);

    public EntityId? GetParent(EntityId entityId) => links.TryGet(entityId)?.ParentId;

    public EntityId GetRootId(EntityId entityId) => GetParent(entityId) ?? entityId;

    public IEnumerable<EntityId> GetAll() => links.Select(link => link.EntityId);

    public IEnumerable<EntityId> GetAll(EntityId stageId) => GetAll().Where(child => Locator.LocationLogic.GetStageId(child) == stageId);

    public void Add(EntityId entityId, EntityId parentId, EntityId stageId) =>
        links.Add(new ZoneParentState { EntityId = entityId, ParentId = parentId }, stageId);

    public void Remove(EntityId entityId) => links.Remove(entityId);
}
