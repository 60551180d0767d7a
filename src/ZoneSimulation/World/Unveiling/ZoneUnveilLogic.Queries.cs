/*
 * Answers questions about groups, cells and objects, and builds the caches behind the answers on
 * first use. Afterwards RemoveStageObject, Discover and AddNewUnveils update the caches together
 * with the saved sets, so a change made to the sets in another way needs ClearCaches. Whether a
 * group is cleared is not cached: IsBlocking is asked again about its objects on each call,
 * because constructions and encounters change without notice to the caches.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Tells what is unveiled. The answers come from caches that are computed from the design and the two saved sets.</summary>
public sealed partial class ZoneUnveilLogic
{
    private UnveilCaches? _caches;

    private UnveilCaches Caches => _caches ??= BuildCaches();

    public void PrepareCaches() => Caches.ActiveEntities.BuildActiveStages();

    /// <summary>
    /// Builds the new caches at once instead of waiting for the next query.
    /// </summary>
    public void ClearCaches()
    {
        _caches = BuildCaches();
        Locator.GridLogic.InvalidateCache();
    }

    public bool IsEntityRemoved(EntityId entityId) => _removedEntities.Contains(entityId);

    public bool IsGroupUnveiled(UnveilGroupId groupId) => _unveiledGroups.Contains(groupId);

    /// <summary>
    /// An object with parents is as visible as its root, which is the one looked up.
    /// </summary>
    public bool IsEntityUnveiled(EntityId entityId) => Caches.ActiveEntities.Contains(Locator.ParentObjectLogic.GetRootId(entityId));

    public bool IsCellUnveiled(EntityId stageId, Cell cell) => IsCellIndexUnveiled(stageId, GetCellIndex(stageId, cell));

    /// <summary>
    /// A stage without unveiled groups has no array, so its cells count as hidden. In other stages
    /// an index outside the grid throws.
    /// </summary>
    public bool IsCellIndexUnveiled(EntityId stageId, int cellIndex) =>
        Caches.UnveiledCells.TryGetValue(stageId, out var cells) && cells[cellIndex];

    public IEnumerable<EntityId> GetActiveEntities() => Caches.ActiveEntities.GetAll();

    public IEnumerable<EntityId> GetActiveEntitiesInStage(EntityId stageId) => Caches.ActiveEntities.GetAll(stageId);

    /// <summary>
    /// Hands out the cached list itself, so callers must not change it. An unknown group gives an
    /// empty list.
    /// </summary>
    public List<EntityId> GetEntitiesInUnveilGroup(UnveilGroupId groupId) => Caches.EntitiesByGroup.GetValueOrDefault(groupId) ?? [];

    public HashSet<UnveilGroupId> GetUnveiledGroups(EntityId stageId) => [.. _unveiledGroups.Where(id => GetGroup(id).StageId == stageId)];

    /// <summary>
    /// Scans the groups and their cells one by one. If no group has the cell, the result is the Id
    /// of a default config.
    /// </summary>
    public UnveilGroupId GetUnveilGroup(EntityId stageId, Cell cell)
    {
        var index = GetCellIndex(stageId, cell);
        return Design.StageUnveilGroups.FirstOrDefault(group => group.StageId == stageId && group.Cells?.Contains(index) == true).Id;
    }

    /// <summary>
    /// Climbs to the topmost parent and takes its area. A root that is not in the design, such as a
    /// player's building, gives Invalid.
    /// </summary>
    public UnveilGroupId GetUnveilGroupFromEntity(EntityId entityId) =>
        Locator.ParentObjectLogic.GetParent(entityId) is { } parent
            ? GetUnveilGroupFromEntity(parent)
            : Design.StageObjects.TryGet(entityId)?.UnveilAreaId ?? UnveilGroupId.Invalid;

    public bool IsUnveilGroupCleared(UnveilGroupId groupId) => IsUnveilGroupCleared(GetGroup(groupId));

    /// <summary>
    /// The ContainsBlocker flag belongs to the design, so a group that has it never counts as
    /// cleared, whatever is removed from it.
    /// </summary>
    public bool IsUnveilGroupCleared(ZoneStageUnveilGroupConfig group) =>
        !group.Flags.IsSet(ZoneStageUnveilGroupFlags.ContainsBlocker) && !GetEntitiesInUnveilGroup(group.Id).Exists(IsBlocking);

    /// <summary>Whether the object blocks its group. This depends on its type in the design, even if it has another one now.</summary>
    private bool IsBlocking(EntityId entityId) => ZoneKeyLookUp.GetArchetype(Design.ZoneTypes.Get(entityId).ZoneType) switch
    {
        ZoneArchetype.Collectable or ZoneArchetype.ResourceFactoryCollectableType or ZoneArchetype.Blocker => !IsEntityRemoved(entityId),
        ZoneArchetype.MiniProject or ZoneArchetype.EnergyConstructionType => Locator.ConstructionLogic.IsUnderConstruction(entityId),
        ZoneArchetype.AnimalEncounter =>
            !(Locator.AnimalEncounterLogic.IsEncounterSolved(entityId) && Locator.AnimalEncounterLogic.IsRewardCollected(entityId)),
        _ => false,
    };

    private ZoneStageUnveilGroupConfig GetGroup(UnveilGroupId groupId) => Design.StageUnveilGroups.Get(groupId);

    private List<ZoneStageUnveilGroupConfig> GetNeighbors(ZoneStageUnveilGroupConfig group) => group.UnveilGroupNeighbors.Select(GetGroup);

    private int GetCellIndex(EntityId stageId, Cell cell) => cell.GetCellIndex(Design.StageConfigs.Get(stageId).Width);

    /// <summary>
    /// Each group gets a list, even an empty one, so that objects can be added by their area
    /// without a check.
    /// </summary>
    private UnveilCaches BuildCaches()
    {
        var stages = Design.StageUnveilGroups.Select(group => group.StageId).ToHashSet();
        var entities = Design.StageUnveilGroups.ToDictionary(group => group.Id, _ => new List<EntityId>());
        foreach (var stageObject in Design.StageObjects)
        {
            if (!IsEntityRemoved(stageObject.EntityId))
                entities[GetGroup(stageObject.UnveilAreaId).Id].Add(stageObject.EntityId);
        }

        // The new caches are passed to MarkCells as an argument, because _caches is not assigned
        // yet. Using the Caches property here would start another build on first use, or write to
        // the old caches in ClearCaches.
        var caches = new UnveilCaches(entities, UnveiledCells: [], new ActiveEntityCache(Locator, stages));
        foreach (var groupId in _unveiledGroups)
            MarkCells(caches, GetGroup(groupId));

        return caches;
    }

    /// <summary>
    /// The stage's array is made when its first group is marked. Indices run row by row: with a
    /// width of 10, the cell at x 3 and y 2 is index 23.
    /// </summary>
    private void MarkCells(UnveilCaches caches, ZoneStageUnveilGroupConfig group)
    {
        if (!caches.UnveiledCells.TryGetValue(group.StageId, out var cells))
        {
            var stage = Design.StageConfigs.Get(group.StageId);
            caches.UnveiledCells[group.StageId] = cells = new bool[stage.Width * stage.Height];
        }

        foreach (var index in group.Cells ?? [])
            cells[index] = true;
    }

    /// <param name="EntitiesByGroup">The objects of each group in the design's order, without those that were removed.</param>
    /// <param name="UnveiledCells">Whether each cell is unveiled, by stage and cell index.</param>
    /// <param name="ActiveEntities">The objects of the design that are in the world.</param>
    private sealed record UnveilCaches(
        Dictionary<UnveilGroupId, List<EntityId>> EntitiesByGroup,
        Dictionary<EntityId, bool[]> UnveiledCells,
        ActiveEntityCache ActiveEntities);
}
