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

    /// <summary>Starts what a newer design has put into areas that were open already, like what the fog uncovers.</summary>
    void UnveilLatecomers();

    void OnEntityInUnveilGroupChanged(EntityId entityId);
    void ClearCaches();

    /// <summary>
    /// To be called before an action changes anything. Which hidden objects are in the world follows from the quests: asked later, one that
    /// a quest is just about to bring in would count as present and never be created.
    /// </summary>
    void PrepareCaches();
}
