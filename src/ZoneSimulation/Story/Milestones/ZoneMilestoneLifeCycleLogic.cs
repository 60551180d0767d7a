namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>Quests of milestones. They have one goal, change nothing in the world, and wait until the player claims them.</summary>
public abstract class ZoneMilestoneLifeCycleLogic(
    IZoneLocator locator,
    IZoneBaseQuestDesignAccess questsGd,
    ZoneMilestoneStateLogic stateLogic,
    IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates)
    : ZoneBaseQuestLifecycleLogic(
        locator,
        questsGd,
        stateLogic,
        CreateGoals(locator, questsGd, stateLogic, conditionStates),
        new ZoneQuestCompletedTriggerLogic(stateLogic, questsGd.QuestCompletedTriggers))
{
    public override void CheckForNewQuestsToStart(bool scheduleCinematics, EntityId enteredStageId = default)
    {
        foreach (var quest in QuestsGd.Quests)
        {
            if (MayStartIn(GetQuestStageId(quest))
                && State.GetQuestState(quest) == QuestState.NotStarted
                && Triggers.AreAllStartTriggerMet(quest, playerLevel: 0, enteredStageId))
            {
                StartQuest(quest, isExport: false, scheduleCinematics: false);
            }
        }
    }

    public override void StartQuest(EntityId questId, bool isExport, bool scheduleCinematics)
    {
        State.StartQuest(questId);
        Goals.StartQuestConditions(questId, isExport);
        if (Triggers.FindRequiredQuest(questId, skipComplete: true) is { } unclaimed)
            Goals.CountOnFrom(unclaimed, questId);
        Publish(new ZoneQuestStartedEvent(questId));
        OnQuestConditionChanged(questId, scheduleCinematics);
    }

    /// <summary>Marks the quest as claimed without checking or paying anything.</summary>
    public void MarkAsClaimed(EntityId questId)
    {
        State.MarkQuestAsCompleted(questId);
        Goals.RemoveConditionState(questId);
        CheckForNewQuestsToStart(scheduleCinematics: true);
        Publish(new ZoneStageMilestoneQuestClaimedEvent(questId));
    }

    public EntityId GetGoal(EntityId questId) => Goals.GetAllConditionsOfQuest(questId).FirstOrDefault();

    public (EntityId Goal, string Description, Key Icon, int RequiredAmount) DescribeGoal(EntityId questId)
    {
        var goal = GetGoal(questId);
        var kind = Goals.GetConditionLogic(goal);
        var description = ZoneQuestMetaDataLogic.ConditionDescriptionLocaKey(questId, goal);
        return (goal, description, kind.GetIconInfo(goal).ZoneType, kind.GetRequiredAmount(goal));
    }

    protected abstract bool MayStartIn(EntityId stageId);

    protected override void OnGoalsMet(EntityId questId, bool scheduleCinematic)
    {
        State.MarkConditionAsCompleted(questId);
        CheckForNewQuestsToStart(scheduleCinematic);
    }

    private static ZoneQuestConditionLifecycleLogic CreateGoals(
        IZoneLocator locator,
        IZoneBaseQuestDesignAccess questsGd,
        ZoneMilestoneStateLogic stateLogic,
        IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates)
    {
        var metaData = new ZoneQuestConditionMetaDataInfo(locator, questsGd);
        return new(locator, questsGd, stateLogic, metaData, new(locator, conditionStates, metaData));
    }
}
