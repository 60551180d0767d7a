using System.Text;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The objects of the design that are in the world. The objects of a stage are collected when they are first needed; after that, unveiling
/// and removing updates them.
/// </summary>
/// <param name="locator">Provides the unveiled groups and their objects.</param>
/// <param name="activeStages">The stages that have areas to unveil.</param>
public sealed class ActiveEntityCache(IZoneLocator locator, IReadOnlyCollection<EntityId> activeStages)
{
    private readonly Dictionary<EntityId, HashSet<EntityId>> _activeEntities = [];
    private bool _areActiveStagesBuilt;

    public IEnumerable<EntityId> GetAll()
    {
        BuildActiveStages();

        // The loop uses a copy, because the caller may ask for another stage meanwhile, whose objects are then collected.
        foreach (var entities in _activeEntities.Values.ToArray())
        {
            foreach (var entity in entities)
                yield return entity;
        }
    }

    /// <summary>Returns the objects of a stage, or of all stages if the stage is invalid.</summary>
    public IEnumerable<EntityId> GetAll(EntityId stageId) => stageId.IsValid ? GetStage(stageId) : GetAll();

    public bool Contains(EntityId entityId)
    {
        BuildActiveStages();
        foreach (var entities in _activeEntities.Values)
        {
            if (entities.Contains(entityId))
                return true;
        }

        return false;
    }

    public void AddEntity(EntityId entityId, EntityId stageId) => GetStage(stageId).Add(entityId);

    public void RemoveEntity(EntityId entityId, EntityId stageId) => GetStage(stageId).Remove(entityId);

    public string Print()
    {
        var text = new StringBuilder().AppendLine("Content:");
        foreach (var (stage, entities) in _activeEntities)
        {
            text.AppendLine($"================ Stage: {stage.Key} Count: {entities.Count} ===============");
            foreach (var entity in entities)
                text.AppendLine(entity.ToString());
        }

        return text.ToString();
    }

    public void BuildActiveStages()
    {
        if (_areActiveStagesBuilt)
            return;

        foreach (var stage in activeStages)
            GetStage(stage);

        _areActiveStagesBuilt = true;
    }

    private HashSet<EntityId> GetStage(EntityId stageId)
    {
        if (_activeEntities.TryGetValue(stageId, out var entities))
            return entities;

        // The empty list is stored first, because collecting the objects may read it.
        _activeEntities[stageId] = entities = [];
        foreach (var group in locator.UnveilLogic.GetUnveiledGroups(stageId))
            entities.UnionWith(locator.UnveilLogic.GetEntitiesInUnveilGroup(group).FilteredList(IsActive));

        return entities;
    }

    private bool IsActive(EntityId entityId) =>
        !locator.UnveilLogic.IsEntityRemoved(entityId)
        && (!locator.GameDesign.StageObjects.Get(entityId).Hidden || locator.Quests.IsEntityUnveiledByQuest(entityId));
}
