/*
 * Game events come in as method calls, and the matching condition kind turns each into a filter
 * for the goals it may concern. Goals updates those conditions and returns a list of quest ids,
 * which Evaluate hands to the quest lifecycle one by one. Kinds that add up events get an amount
 * through UpdateRelativeConditions, while kinds that stand for a total go through Measure, which
 * passes no amount. Starting and resetting quests bypasses the goals and goes to questLogic or its
 * state.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Converts what happens in the game into the progress of goals. Each of the three quest systems has one.</summary>
public sealed class ZoneStoryQuestUpdateLogic(ZoneBaseQuestLifecycleLogic questLogic) : IZoneQuestUpdateLogic
{
    private ZoneQuestConditionLifecycleLogic Goals => questLogic.Goals;

    private QuestConditionKinds Kinds => Goals.Kinds;

    public bool ContainsQuest(EntityId questId) => questLogic.ContainsQuest(questId);

    /// <summary>
    /// Running quests are recounted and evaluated first, so that a quest this changes is dealt with
    /// before the search for new quests to start.
    /// </summary>
    public void CheckForNewQuestsToStart()
    {
        Evaluate(Goals.RecountRunningQuests());
        questLogic.CheckForNewQuestsToStart(scheduleCinematics: true);
    }

    public void StageEntered(EntityId stageId) => questLogic.CheckForNewQuestsToStart(scheduleCinematics: true, stageId);

    /// <summary>
    /// Only a quest in the state NotStarted is accepted, so a second call for a quest that is
    /// running or completed throws and does not restart it.
    /// </summary>
    public void StartQuestManually(EntityId questId)
    {
        if (questLogic.State.GetQuestState(questId) != QuestState.NotStarted)
            throw new ZoneSimulationException($"Cannot start quest {questId} manually it was already started");

        questLogic.StartQuest(questId, isExport: false, scheduleCinematics: true);
    }

    /// <summary>
    /// Buildings can also appear by being unveiled, so HasBuilding is measured here as well as in
    /// BuildingBuilt.
    /// </summary>
    public void WorldObjectUnveiled(List<(EntityId Entity, Key Type)> worldObjects)
    {
        Measure(Kinds.HasUnveiled, Kinds.HasUnveiled.CreateFilter(worldObjects));
        Measure(Kinds.HasBuilding, Kinds.HasBuilding.CreateFilter(worldObjects));
    }

    public void BuildingBuilt(EntityId entityId, Key buildingType) =>
        Measure(Kinds.HasBuilding, Kinds.HasBuilding.CreateFilter(buildingType, entityId));

    public void WorldObjectRemoved(EntityId entityId, Key zoneType, EntityId stageId) =>
        Measure(Kinds.HasRemoved, Kinds.HasRemoved.CreateFilter(zoneType, entityId, stageId));

    public void AnimalEncountered(EntityId entityId, Key encounterType, EntityId stageId) =>
        Measure(Kinds.HasEncounteredAnimal, Kinds.HasEncounteredAnimal.CreateFilter(entityId, encounterType, stageId));

    public void WorldPuzzleSolved(Key puzzleType) =>
        Measure(Kinds.HasSolvedWorldPuzzle, Kinds.HasSolvedWorldPuzzle.CreateFilter(puzzleType));

    /// <summary>
    /// One pickup can move three kinds of goals. Collecting 5 of a resource adds 5 to
    /// ResourceCollected goals, while PlayerHas and PayFromInventory are measured anew and are not
    /// told the 5.
    /// </summary>
    public void ResourceCollected(Key resource, int amount)
    {
        Evaluate(Goals.UpdateRelativeConditions(Kinds.ResourceCollected, amount, Kinds.ResourceCollected.CreateFilter(resource)));
        Measure(Kinds.PlayerHas, Kinds.PlayerHas.CreateFilter(resource));
        Measure(Kinds.PayFromInventory, Kinds.PayFromInventory.CreateFilter(resource));
    }

    public void ActionPerformed(Key action, Key item, EntityId stageId, EntityId entityId, int amount)
    {
        var kind = Kinds.ActionPerformed;
        Evaluate(Goals.UpdateRelativeConditions(kind, amount, kind.CreateFilter(action, item, stageId, entityId)));
    }

    /// <summary>
    /// Reports a whole batch in one update. The amount is the number of matches that the kind
    /// counts in worldObjects, and the filter knows just the action and the stage.
    /// </summary>
    public void ActionPerformed(Key action, List<(EntityId Entity, Key Type)> worldObjects, EntityId stageId)
    {
        var kind = Kinds.ActionPerformed;
        Evaluate(Goals.UpdateRelativeConditions(kind, kind.CountConditionMatches(worldObjects), kind.CreateFilter(action, stageId)));
    }

    /// <summary>
    /// A null result means there is no quest to evaluate, so nothing further happens.
    /// </summary>
    public void ConditionPayed(EntityId conditionId, bool useHardCurrency)
    {
        if (Goals.PayConditionFromInventory(conditionId, useHardCurrency) is { } quest)
            Evaluate([quest]);
    }

    public void ResetCompletedQuestsFromStage(EntityId stageId) => questLogic.State.ResetCompletedQuestsFromStage(stageId);

    public void ResetCompletedQuest(EntityId questId) => questLogic.State.ResetCompletedQuest(questId);

    private void Measure<TKind>(TKind kind, Func<EntityId, bool> filter)
        where TKind : IQuestConditionTypeLogic, IQuestConditionAbsoluteAmount =>
        Evaluate(Goals.UpdateAbsoluteConditions(kind, filter));

    private void Evaluate(List<EntityId> quests)
    {
        foreach (var quest in quests)
            questLogic.OnQuestConditionChanged(quest, scheduleCinematic: true);
    }
}
