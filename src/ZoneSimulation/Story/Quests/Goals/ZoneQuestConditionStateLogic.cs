/*
 * Keeps the value and completion of each running goal in a list and announces changes to them. An
 * entry is created under a stage id when the quest starts and removed when its progress is
 * dropped. Both update methods and both completion methods end in Write, the one place that
 * changes an existing entry. CreateConditionState has to come first, because they work on the
 * stored entry.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>The progress of the goals of running quests. A goal that is complete never changes again.</summary>
public class ZoneQuestConditionStateLogic(
    IZoneLocator locator,
    IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates,
    ZoneQuestConditionMetaDataInfo metaDataInfo)
    : ZoneLogic(locator)
{
    public IEnumerable<EntityId> GetAllConditions() => conditionStates.Select(goal => goal.GoalId);

    public bool HasCondition(EntityId conditionId) => conditionStates.Contains(conditionId);

    public bool IsConditionMet(EntityId conditionId) => conditionStates.TryGet(conditionId) is { Complete: true };

    /// <summary>
    /// Expects an existing entry, unlike IsConditionMet, which answers false without one.
    /// SkipCondition relies on this to refuse goals that aren't running.
    /// </summary>
    public int GetCurrentValue(EntityId conditionId) => conditionStates.Get(conditionId).Value;

    public void CreateConditionState(EntityId conditionId, EntityId stageId) =>
        conditionStates.Add(new() { GoalId = conditionId }, stageId);

    public void RemoveConditionState(EntityId conditionId) => conditionStates.Remove(conditionId);

    /// <returns>Whether this has completed the goal.</returns>
    public bool UpdateQuestConditionStateAbsolute(EntityId questId, EntityId conditionId, int currentValue, int requiredValue) =>
        Write(questId, conditionId, currentValue, currentValue >= requiredValue);

    /// <inheritdoc cref="UpdateQuestConditionStateAbsolute"/>
    public bool UpdateQuestConditionStateIncremental(EntityId questId, EntityId conditionId, int additionalAmount, int requiredAmount) =>
        UpdateQuestConditionStateAbsolute(questId, conditionId, GetCurrentValue(conditionId) + additionalAmount, requiredAmount);

    /// <summary>
    /// Keeps the last stored value, so a goal at 3 of 5 becomes complete with 3.
    /// GetCurrentConditionAmount shows the required amount for it anyway.
    /// </summary>
    public void CompleteAbsoluteCondition(EntityId questId, EntityId conditionId) =>
        Write(questId, conditionId, GetCurrentValue(conditionId), isCompleted: true);

    public void CompleteIncrementalCondition(EntityId questId, EntityId conditionId, int requiredAmount) =>
        Write(questId, conditionId, requiredAmount, isCompleted: true);

    /// <summary>Called when a goal is completed, except for those of hidden quests.</summary>
    protected virtual void OnQuestConditionCompleted(EntityId conditionId)
    {
    }

    private bool Write(EntityId questId, EntityId conditionId, int value, bool isCompleted)
    {
        // Returning false keeps a finished goal from being reported twice. The value isn't capped:
        // 3 plus 4 of 5 stores 7 and returns true, and a further 1 leaves 7 and returns false.
        if (conditionStates.Get(conditionId).Complete)
            return false;

        // Stored before the events go out, so that subscribers read the new value.
        conditionStates.Set(new() { GoalId = conditionId, Value = value, Complete = isCompleted });
        Publish(new ZoneQuestConditionUpdatedEvent(questId));
        if (isCompleted && !metaDataInfo.IsQuestHidden(questId))
        {
            OnQuestConditionCompleted(conditionId);
            Publish(new ZoneQuestConditionCompletedEvent(questId, conditionId));
        }

        return isCompleted;
    }
}
