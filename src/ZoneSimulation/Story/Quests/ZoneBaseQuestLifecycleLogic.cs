/*
 * Provides the frame that quest systems share: access to state, goals and triggers, and the step
 * from a changed goal to a finished quest. OnQuestConditionChanged decides when the goals are met
 * and calls OnGoalsMet, where the subclass says what follows. The subclass also decides which
 * quests start and how.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Starts, advances and completes the quests of one quest system.</summary>
public abstract class ZoneBaseQuestLifecycleLogic(
    IZoneLocator locator,
    IZoneBaseQuestDesignAccess questsGd,
    ZoneBaseQuestStateLogic stateLogic,
    ZoneQuestConditionLifecycleLogic conditionLifecycleLogic,
    ZoneQuestCompletedTriggerLogic triggerLogic)
    : ZoneLogic(locator)
{
    public ZoneBaseQuestStateLogic State { get; } = stateLogic;

    public ZoneQuestConditionLifecycleLogic Goals { get; } = conditionLifecycleLogic;

    public ZoneQuestCompletedTriggerLogic Triggers { get; } = triggerLogic;

    protected IZoneBaseQuestDesignAccess QuestsGd { get; } = questsGd;

    public abstract void CheckForNewQuestsToStart(bool scheduleCinematics, EntityId enteredStageId = default);

    public abstract void StartQuest(EntityId questId, bool isExport, bool scheduleCinematics);

    public bool ContainsQuest(EntityId questId) => QuestsGd.Quests.Contains(questId);

    public EntityId GetQuestStageId(EntityId questId) => QuestsGd.QuestStages.Get(questId).StageId;

    /// <summary>
    /// OnGoalsMet runs just for a quest that is Active. Once an implementation has moved the quest
    /// on to GoalsCompleted, further goal changes only publish the update.
    /// </summary>
    public void OnQuestConditionChanged(EntityId questId, bool scheduleCinematic)
    {
        if (State.GetQuestState(questId) == QuestState.Active && Goals.AreAllConditionsMet(questId))
            OnGoalsMet(questId, scheduleCinematic);

        // Comes after OnGoalsMet, so a hidden story quest may already be completed and its goal
        // state removed when subscribers receive this.
        Publish(new ZoneQuestConditionUpdatedEvent(questId));
    }

    /// <summary>Removes a running quest, which may start again later.</summary>
    public void CleanUpActiveQuest(EntityId questId)
    {
        // The quest is not added to the completed ones, so GetQuestState returns NotStarted again.
        State.CleanUpQuest(questId);
        Goals.RemoveConditionState(questId);
        Locator.NewUnlocksLogic.MarkQuestAsSeen(questId);
        Locator.NewUnlocksLogic.RemoveSeenReadyQuest(questId);
    }

    protected abstract void OnGoalsMet(EntityId questId, bool scheduleCinematic);

    /// <summary>
    /// A stage whose container is not loaded counts as not open, and StageLogic is then not asked.
    /// </summary>
    protected bool IsStageOpen(EntityId stageId) =>
        Locator.IsStageContainerLoaded(stageId) && !Locator.StageLogic.IsStageClosedOrClosing(stageId);
}
