namespace Modules.ZoneSimulation.Logic;

public interface IZoneUnveilInfo
{
    HashSet<UnveilGroupId> GetUnveiledGroups(EntityId stageId);
    UnveilGroupId GetUnveilGroup(EntityId stageId, Cell cell);
    UnveilGroupId GetUnveilGroupFromEntity(EntityId entityId);
    List<EntityId> GetEntitiesInUnveilGroup(UnveilGroupId groupId);
    IEnumerable<EntityId> GetActiveEntitiesInStage(EntityId stageId);
    IEnumerable<EntityId> GetActiveEntities();
    bool IsEntityUnveiled(EntityId entityId);
    bool IsGroupUnveiled(UnveilGroupId groupId);
    bool IsCellIndexUnveiled(EntityId stageId, int cellIndex);
    bool IsCellUnveiled(EntityId stageId, Cell cell);
    bool IsEntityRemoved(EntityId entityId);
    bool IsUnveilGroupCleared(UnveilGroupId groupId);
    bool IsUnveilGroupCleared(ZoneStageUnveilGroupConfig group);
    List<EntityId> GetGuidanceEntities(UnveilGroupId unveilGroupId);
    HashSet<UnveilGroupId> GetNeighborsOfAllUnveiledGroups(EntityId stageId);
    IReadOnlyList<UnveilGroupId> GetNeighborGroups(UnveilGroupId group);
}

public interface IZoneUnveilLogic : IZoneUnveilInfo
{
    void RemoveEntity(EntityId entityId);
    void UnveilGroupCascading(UnveilGroupId unveilGroupId, DateTime executionTime);
    void UnveilEntity(EntityId entityId);

    /// <summary>
    /// Creates objects that a newer design has added to areas that are open already, as if the fog had just uncovered them.
    /// </summary>
    void UnveilLatecomers();

    void OnEntityInUnveilGroupChanged(EntityId entityId);
    void ClearCaches();

    /// <summary>
    /// Must be called before an action changes anything. Quests decide which hidden objects are in the world, so an object that a quest is
    /// just adding would otherwise count as present and never be created.
    /// </summary>
    void PrepareCaches();
}
