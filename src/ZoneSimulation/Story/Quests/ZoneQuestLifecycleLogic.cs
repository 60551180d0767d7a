/*
 * Takes story quests from their start to their rewards. CheckForNewQuestsToStart goes through the
 * quests by priority and calls StartQuest, which ends with a check of the goals. Once these are
 * met, OnGoalsMet completes a hidden quest at once, while a visible one stays in GoalsCompleted
 * until CompleteQuest is called. Completion looks for new quests again, so these methods call each
 * other recursively. Progress lives in State and Goals, and each step must store its change there
 * before it calls the next.
 */
namespace Modules.ZoneSimulation.Logic.Quests;

/// <summary>
/// The life cycle of story quests. Its steps can be nested: starting a quest may complete a hidden one, whose rewards meet the goals of
/// another, and so on.
/// </summary>
public sealed partial class ZoneQuestLifecycleLogic(
    IZoneLocator locator,
    IZoneStoryQuestDesignAccess questsGd,
    ZoneQuestStateLogic stateLogic,
    ZoneQuestMetaDataLogic metaDataInfo,
    ZoneQuestConditionLifecycleLogic conditionLifecycleLogic,
    ZoneQuestSetupEnvironmentLogic setupEnvironmentLogic,
    ZoneQuestStartTriggerLogic triggerLogic)
    : ZoneBaseQuestLifecycleLogic(locator, questsGd, stateLogic, conditionLifecycleLogic, triggerLogic)
{
    private readonly ZoneQuestMetaDataLogic _metaDataInfo = metaDataInfo;

    /// <summary>Starts the first quests of a new game. Only one of them may have no trigger.</summary>
    public void SetupInitialQuests()
    {
        // Acts as if a level 1 player had just entered the home stage, so triggers on level and
        // stage can be met too.
        CheckForNewQuestsToStart(playerLevel: 1, EntityIdConstants.HomeStage, isExport: true, scheduleCinematics: true);

        // Looks at quests that are still running, so a hidden one that was completed during the
        // call above does not count.
        var initial = RunningQuests().FilteredList(Triggers.HasNoStartTrigger);
        if (initial.Count < 2)
            return;

        // Can be empty: if the quests are all on the home stage, the message just lists their ids.
        var details = initial
            .Where(quest => GetQuestStageId(quest) != EntityIdConstants.HomeStage)
            .Select(quest => $"Quest {quest} should either have 'Stage Enter Requirements' or 'Quests to be Completed set'.\n");
        throw Refusal($"There are several initial quests defined: {string.Join(", ", initial)}:\n{string.Concat(details)}");
    }

    public override void CheckForNewQuestsToStart(bool scheduleCinematics, EntityId enteredStageId = default) =>
        CheckForNewQuestsToStart(Locator.LevelXpLogic.Level, enteredStageId, isExport: false, scheduleCinematics);

    /// <summary>
    /// Does not check triggers, stage or current state; the caller has to do that.
    /// </summary>
    public override void StartQuest(EntityId questId, bool isExport, bool scheduleCinematics)
    {
        // Looked up before anything is stored, so if this throws, the quest has not been half
        // started.
        var dialog = Design.GetDialog(DialogsOf(questId).StartDialogKey);

        State.StartQuest(questId);
        Goals.StartQuestConditions(questId, isExport);
        setupEnvironmentLogic.Update(questId, QuestLifecycleEvent.QuestStart);
        if (scheduleCinematics)
            ScheduleCinematic(CinematicsOf(questId).StartQuestCinematic, questId);

        Locator.DialogLogic.ScheduleDialog(questId, dialog);
        if (!_metaDataInfo.IsQuestHidden(questId))
            Locator.NewUnlocksLogic.AddNewQuest(questId);

        Publish(new ZoneQuestStartedEvent(questId));
        // Goals can be met from the outset, for example if the player already owns what is asked
        // for. The quest then moves on right here, and a hidden one is completed before StartQuest
        // returns. The state stored above must be Active by now, or the goals would not be
        // checked.
        OnQuestConditionChanged(questId, scheduleCinematics);
    }

    public void CompleteQuest(EntityId questId, bool scheduleCinematics)
    {
        // Keeps a second call from paying the rewards again. Both refusals come before the first
        // change.
        if (State.IsQuestCompleted(questId))
            throw Refusal($"Quest {questId} is already completed");

        if (!Goals.AreAllConditionsMet(questId))
            throw Refusal($"Not all {questId} quest goals have been met. Can not complete");

        var stageId = GetQuestStageId(questId);
        var dialog = Design.GetDialog(DialogsOf(questId).CompleteDialogKey);

        // The quest still counts as running here. If its state is GoalsCompleted, rewards that
        // count towards its own goals do not trigger OnGoalsMet again.
        GrantRewards(questId);
        setupEnvironmentLogic.UnveilHiddenEntities(questId, QuestLifecycleEvent.QuestComplete);
        State.MarkQuestAsCompleted(questId);
        Goals.RemoveConditionState(questId);
        // A start cinematic that is still waiting must not play after the quest has ended.
        RemoveStartCinematic(questId);
        if (scheduleCinematics)
            ScheduleCinematic(CinematicsOf(questId).CompleteQuestCinematic, questId);

        setupEnvironmentLogic.Update(questId, QuestLifecycleEvent.QuestComplete);
        Publish(new ZoneQuestCompletedEvent(questId));
        if (_metaDataInfo.IsEventQuest(questId, out var eventName))
            OnEventQuestCompleted(questId, eventName);

        Locator.NewUnlocksLogic.RemoveSeenReadyQuest(questId);
        Locator.NewUnlocksLogic.MarkQuestAsSeen(questId);
        Locator.MergeTwoTaskLogic.UpdateTasksFromQuests(questId);

        // The last words of this quest come before the first words of the next.
        Locator.DialogLogic.ScheduleDialog(questId, dialog);
        // Needs the Completed state set above, or quests that wait for this one would not start.
        CheckForNewQuestsToStart(scheduleCinematics);
        // Hidden quests are not reported to the stage. By this time the follow-up quests have been
        // started.
        if (!_metaDataInfo.IsQuestHidden(questId))
            Locator.QuestSystems.QuestInStageCompleted(stageId);
    }

    /// <summary>
    /// Ends the quests of a stage. Finished quests still pay. Paying one can finish another, which then pays too. All others are removed.
    /// </summary>
    public void CleanUpActiveQuestsFromStage(EntityId stageId)
    {
        // Searches anew each time, because a completion can finish, start or end other quests.
        // With A and B finished, A's reward may finish C, which is then found too. If nothing
        // matches, Find returns an id that is not valid, which ends the loop.
        while (RunningQuestsOf(stageId).Find(IsReadyToBeCompleted) is { IsValid: true } finished)
            CompleteQuest(finished, scheduleCinematics: false);

        foreach (var quest in RunningQuestsOf(stageId))
        {
            RemoveStartCinematic(quest);
            CleanUpActiveQuest(quest);
        }
    }

    protected override void OnGoalsMet(EntityId questId, bool scheduleCinematic)
    {
        setupEnvironmentLogic.UnveilHiddenEntities(questId, QuestLifecycleEvent.QuestGoalComplete);
        // From here on, nested goal updates no longer enter this method for this quest.
        State.MarkConditionAsCompleted(questId);
        if (scheduleCinematic)
            ScheduleCinematic(CinematicsOf(questId).TasksCompletedCinematic, questId);

        setupEnvironmentLogic.Update(questId, QuestLifecycleEvent.QuestGoalComplete);
        if (_metaDataInfo.IsQuestHidden(questId))
        {
            // Nobody collects a hidden quest's reward, so it completes now. CompleteQuest does its
            // own check for new quests.
            CompleteQuest(questId, scheduleCinematic);
        }
        else
        {
            // Lets quests start whose trigger has GoalsCompleteMode set. The others wait for
            // CompleteQuest.
            CheckForNewQuestsToStart(scheduleCinematic);
            Publish(new ZoneQuestGoalsCompletedEvent(questId));
        }

        Locator.QuestSystems.QuestGoalsCompleted(questId);
    }

    /// <summary>
    /// The entered stage counts for this pass alone. Passes nested inside StartQuest run without it
    /// and with isExport false.
    /// </summary>
    private void CheckForNewQuestsToStart(int playerLevel, EntityId enteredStageId, bool isExport, bool scheduleCinematics)
    {
        // The state of a quest is checked first, because it excludes most quests and is cheaper to read than that of the stage.
        foreach (var quest in QuestsGd.Quests)
        {
            // Read afresh for each quest, because StartQuest can run this loop again. With quests
            // A and B, starting a hidden A may complete it, and the nested pass starts B. Back in
            // the outer pass, B is Active and is skipped instead of being added twice.
            if (State.GetQuestState(quest) == QuestState.NotStarted
                && _metaDataInfo.IsQuestEnabled(quest)
                && Triggers.AreAllStartTriggerMet(quest, playerLevel, enteredStageId)
                && IsStageOpen(GetQuestStageId(quest)))
            {
                StartQuest(quest, isExport, scheduleCinematics);
            }
        }
    }

    private void GrantRewards(EntityId questId)
    {
        // Copied once, so that the message and the grant use the same amounts.
        ZoneIntData[] rewards = [.. _metaDataInfo.GetGrantedRewards(questId)];

        // The message is created before anything is granted, because it refuses empty amounts.
        ZoneLootCollectedEvent? loot = _metaDataInfo.IsQuestHidden(questId)
            ? null
            : new(EntityId.Invalid, rewards, _metaDataInfo.GetShowRewardScreen(questId), Key.None);

        // Hidden quests pay as well; they just send no loot message.
        GrantAll(rewards, ItemCollectContext.QuestReward);
        if (loot != null)
            Publish(loot.Value);
    }

    private void OnEventQuestCompleted(EntityId questId, string eventName)
    {
        Publish(new ZoneEventCompletedEventQuestEvent(eventName, questId));
        switch (_metaDataInfo.GetQuestSkin(questId))
        {
            // One completed quest with a main skin is enough to complete the event.
            case ZoneQuestSkin.MazeStageEventMain or ZoneQuestSkin.TileStageEventMain or ZoneQuestSkin.TimedStageEventMain:
                Publish(new ZoneEventCompletionEvent(eventName));
                break;
            // Chest events have no main skin. They are complete when the whole series is done.
            case ZoneQuestSkin.ChestEvent when IsChestQuestLineJustDone():
                Publish(new ZoneEventCompletionEvent(eventName));
                Locator.ChestEventLogic.SetQuestLineCompleted();
                break;
        }
    }

    private bool IsChestQuestLineJustDone()
    {
        var chestEvent = Locator.ChestEventLogic;
        // Without an active event there is nothing to count, and a series already marked as
        // completed must not be reported twice.
        if (!chestEvent.HasActiveEvent() || chestEvent.HasCompletedQuestLine())
            return false;

        var container = chestEvent.GetActiveEventQuestContainer();
        // Compares the completed visible quests with all visible ones: of 5 quests, the fourth
        // gives 4 >= 5, which is false, and the fifth 5 >= 5. The quest just finished counts,
        // because CompleteQuest marks it first. Quests that are not enabled still belong to the
        // total.
        return CountQuestsOnStage(container, excludeInProgress: true, excludeHidden: true, excludeInactive: false)
            >= CountQuestsOnStage(container, excludeInProgress: false, excludeHidden: true, excludeInactive: false);
    }

    /// <summary>
    /// Dialogs are optional: without a record, the keys have their default value.
    /// </summary>
    private QuestDialog DialogsOf(EntityId questId) => Design.BaseQuestGd.QuestDialogs.TryGet(questId) ?? default;

    private QuestToCinematics CinematicsOf(EntityId questId) => _metaDataInfo.GetReferencedCinematic(questId) ?? default;

    private void ScheduleCinematic(Key cinematic, EntityId questId)
    {
        if (cinematic != Key.None)
            Locator.CinematicLogic.ScheduleCinematic(cinematic, questId);
    }

    private void RemoveStartCinematic(EntityId questId)
    {
        if (CinematicsOf(questId).StartQuestCinematic is not Key.None and var cinematic)
            Locator.CinematicLogic.RemoveCinematicFromScheduled(cinematic, questId);
    }
}
