/*
 * Fans out game facts to the update logic of story quests, stage milestones and event milestones,
 * and routes questions about one quest to the system that contains it. Facts go through Tell,
 * which calls the systems one after another in list order. Questions go through FindOwner, which
 * takes the first system that knows the id. Both lists are filled once, when this object is
 * created.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Forwards everything that happens in the game to the three quest systems, which have to be created before this class.</summary>
public sealed class ZoneQuestSystemsLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneQuestSystemsLogic
{
    private readonly List<IQuestSystemInfo> _questSystems = [locator.Quests, locator.StageMilestones, locator.EventMilestones];

    /// <summary>
    /// The update logics are read from the locator only here, so a system that is replaced later
    /// would not receive any facts.
    /// </summary>
    private readonly List<IZoneQuestUpdateLogic> _questUpdateLogics =
        [locator.Quests.UpdateLogic, locator.StageMilestonesLogic.UpdateLogic, locator.EventMilestonesLogic.UpdateLogic];

    public bool ContainsQuest(EntityId questId) => FindOwner(questId) != null;

    public bool IsQuestHidden(EntityId quest) => GetOwner(quest).IsQuestHidden(quest);

    public string GetName(EntityId quest) => GetOwner(quest).GetName(quest);

    /// <summary>
    /// The exception covers both an unknown quest and an owner that returns null for the condition.
    /// </summary>
    public IQuestConditionTypeInfo GetConditionInfo(EntityId quest, EntityId condition) =>
        FindOwner(quest)?.GetConditionInfo(condition) ?? throw Refusal($"Quest {quest} does not belong to any game feature");

    public void CheckForNewQuestsToStart() => Tell(system => system.CheckForNewQuestsToStart());

    public void StageEntered(EntityId stageId) => Tell(system => system.StageEntered(stageId));

    /// <summary>
    /// Only systems that contain the quest are told. An unknown id is ignored here, while GetName
    /// and IsQuestHidden throw for it.
    /// </summary>
    public void StartQuestManually(EntityId questId)
    {
        foreach (var system in _questUpdateLogics.Where(system => system.ContainsQuest(questId)))
            system.StartQuestManually(questId);
    }

    public void WorldObjectUnveiled(List<(EntityId Entity, Key Type)> worldObjects) =>
        Tell(system => system.WorldObjectUnveiled(worldObjects));

    public void BuildingBuilt(EntityId entityId, Key buildingType) => Tell(system => system.BuildingBuilt(entityId, buildingType));

    public void WorldObjectRemoved(EntityId entityId, Key zoneType, EntityId stageId) =>
        Tell(system => system.WorldObjectRemoved(entityId, zoneType, stageId));

    public void AnimalEncountered(EntityId entityId, Key encounterType, EntityId stageId) =>
        Tell(system => system.AnimalEncountered(entityId, encounterType, stageId));

    public void WorldPuzzleSolved(Key puzzleType) => Tell(system => system.WorldPuzzleSolved(puzzleType));

    /// <summary>A batch counts both as itself and as its contents.</summary>
    public void ResourceCollected(Key resource, int amount)
    {
        // The batch has to be reported first, because the next call overwrites resource and
        // amount. If one batch resolves to 10 pieces of wood, the systems hear of 1 batch and then
        // of 10 wood.
        Tell(system => system.ResourceCollected(resource, amount));
        if (Locator.StorageLogic.TryResolveBatchToSingleStorageItem(ref resource, ref amount))
            Tell(system => system.ResourceCollected(resource, amount));
    }

    public void ActionPerformed(Key action, Key item, EntityId stageId, EntityId entityId, int amount) =>
        Tell(system => system.ActionPerformed(action, item, stageId, entityId, amount));

    public void ActionPerformed(Key action, List<(EntityId Entity, Key Type)> worldObjects, EntityId stageId) =>
        Tell(system => system.ActionPerformed(action, worldObjects, stageId));

    public void ConditionPayed(EntityId conditionId, bool useHardCurrency) =>
        Tell(system => system.ConditionPayed(conditionId, useHardCurrency));

    public void ResetCompletedQuestsFromStage(EntityId stageId) => Tell(system => system.ResetCompletedQuestsFromStage(stageId));

    public void ResetCompletedQuest(EntityId questId) => Tell(system => system.ResetCompletedQuest(questId));

    /// <summary>
    /// Runs synchronously, and an exception in one system keeps the later ones from hearing the
    /// fact.
    /// </summary>
    private void Tell(Action<IZoneQuestUpdateLogic> fact) => _questUpdateLogics.ForEach(fact);

    private IQuestSystemInfo? FindOwner(EntityId quest) => _questSystems.Find(system => system.ContainsQuest(quest));

    /// <summary>
    /// For callers that need an answer: an id without an owner throws, whereas ContainsQuest uses
    /// FindOwner to return false.
    /// </summary>
    private IQuestSystemInfo GetOwner(EntityId quest) => FindOwner(quest) ?? throw Refusal($"Quest {quest} does not belong to any feature");
}
