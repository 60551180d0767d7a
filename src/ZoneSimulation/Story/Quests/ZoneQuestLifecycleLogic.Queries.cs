namespace Modules.ZoneSimulation.Logic.Quests;

public sealed partial class ZoneQuestLifecycleLogic
{
    /// <summary>
    /// Returns the running quests, except those whose event is switched off. If sorted, quests of events come first and rift missions last.
    /// </summary>
    public IEnumerable<EntityId> GetAllActiveQuests(bool sort, bool excludeHidden)
    {
        var quests = RunningQuests().Where(quest => !excludeHidden || !_metaDataInfo.IsQuestHidden(quest));
        return sort ? quests.OrderByDescending(_metaDataInfo.GetQuestSkin).ThenBy(_metaDataInfo.GetQuestPriority).ToList() : quests;
    }

    /// <summary>Whether any quest of the stage can be completed.</summary>
    public bool HasCompletedQuestsOnStage(EntityId stageId) => RunningQuestsOf(stageId).Exists(IsReadyToBeCompleted);

    /// <summary>
    /// Returns the quests that the end of the stage will complete: those that are finished, the later ones that this begins and finishes, and
    /// those whose goal is to complete all these.
    /// </summary>
    public List<EntityId> GetQuestsToPay(EntityId stageId)
    {
        var running = RunningQuestsOf(stageId).FilteredList(quest => !_metaDataInfo.IsQuestHidden(quest));
        List<EntityId> finished =
        [
            .. running.Where(Goals.AreAllConditionsMet)
                .SelectMany(quest => Triggers.GetSuccessors(quest).TakeWhile(WouldBeFinished).Prepend(quest)).Distinct(),
        ];
        return [.. finished, .. running.Where(quest => !finished.Contains(quest) && Goals.WaitsOnlyForQuests(quest, stageId, finished.Count))];

        bool WouldBeFinished(EntityId quest) => _metaDataInfo.GetQuestStageId(quest) == stageId && Goals.WouldBeMet(quest);
    }

    public List<ZoneIntData> GetUncollectedRewardsFromFinishedQuests(EntityId stageId) =>
        GetQuestsToPay(stageId).SelectMany(_metaDataInfo.GetGrantedRewards);

    public int CountQuestsOnStage(EntityId stageId, bool excludeInProgress, bool excludeHidden, bool excludeInactive) =>
        QuestsGd.QuestStages.Count(quest =>
            quest.StageId == stageId
            && (!excludeHidden || !_metaDataInfo.IsQuestHidden(quest.QuestId))
            && (!excludeInactive || _metaDataInfo.IsQuestEnabled(quest.QuestId))
            && (!excludeInProgress || State.IsQuestCompleted(quest.QuestId)));

    public EntityId FindFirstReadyToBeCompletedQuest(List<EntityId>? excluded) =>
        RunningQuests().FirstOrDefault(quest => excluded?.Contains(quest) != true && IsReadyToBeCompleted(quest));

    public EntityId FindFirstReadyToPayQuest(DateTime executionTime) =>
        GetAllActiveQuests(sort: false, excludeHidden: true).FirstOrDefault(quest =>
            !_metaDataInfo.IsQuestBlockedByStartDelay(quest, executionTime) && Goals.CanPayAnyCondition(quest, executionTime));

    /// <summary>Returns the quest that the player has to do next in order to reach this one.</summary>
    public EntityId GetFirstAvailableQuestInQuestLine(EntityId questId)
    {
        var first = questId;
        foreach (var required in Triggers.GetPredecessors(questId).TakeWhile(quest => !State.IsQuestCompleted(quest)))
        {
            first = required;
            if (State.IsQuestStarted(required) && !_metaDataInfo.IsQuestHidden(required))
                break;
        }

        return first;
    }

    private IEnumerable<EntityId> RunningQuests() =>
        State.GetAllActiveQuests().Where(quest => !_metaDataInfo.IsQuestDisabledByFeatureFlag(quest));

    /// <summary>Returns a copy, so that quests can end while the caller goes through it.</summary>
    private List<EntityId> RunningQuestsOf(EntityId stageId) => RunningQuests().FilteredList(quest => GetQuestStageId(quest) == stageId);

    private bool IsReadyToBeCompleted(EntityId quest) => !_metaDataInfo.IsQuestHidden(quest) && Goals.AreAllConditionsMet(quest);
}
