namespace Modules.ZoneSimulation.Logic.EventMilestones;

/// <summary>The achievements of an event: short series of quests with rewards, and a grand prize for claiming all of them.</summary>
public sealed class ZoneEventMilestonesLogic : ZoneLogic, IZoneEventMilestonesLogic
{
    private readonly IZoneEventMilestoneDesignAccess _gameDesign;
    private readonly ZoneEventMilestoneLifeCycleLogic _quests;
    private readonly IZoneSetWriteAccess<EntityId> _claimedFinalRewards;

    public ZoneEventMilestonesLogic(
        IZoneLocator locator,
        IZoneEventMilestoneDesignAccess gameDesign,
        IZoneCompositeListWriteAccess<ZoneQuestState, EntityId, EntityId> questStates,
        IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates,
        IZoneDictionaryListWriteAccess<EntityId, EntityId> questsCompletedStates,
        IZoneSetWriteAccess<EntityId> claimedFinalRewards)
        : base(locator)
    {
        _gameDesign = gameDesign;
        _claimedFinalRewards = claimedFinalRewards;
        _quests = new(locator, gameDesign, new(locator, questsCompletedStates, questStates, gameDesign.QuestStages), conditionStates);
        UpdateLogic = new ZoneStoryQuestUpdateLogic(_quests);
    }

    public IZoneQuestUpdateLogic UpdateLogic { get; }

    public bool ContainsQuest(EntityId quest) => _quests.ContainsQuest(quest);

    public bool IsQuestHidden(EntityId quest) => false;

    public string GetName(EntityId quest) => _gameDesign.QuestDescriptions.Get(quest).StringValue;

    public IQuestConditionTypeInfo GetConditionInfo(EntityId condition) => _quests.Goals.GetConditionLogic(condition);

    public bool HasQuests(EntityId eventId) => GetAllQuestsForEvent(eventId).Any();

    public IEnumerable<EntityId> GetAllQuestsForEvent(EntityId eventId)
    {
        var stages = Locator.MultiStageEventLogic.TryGetEventInfo(eventId, out var info) ? info.EventStages : [eventId];
        return _gameDesign.Quests.Where(quest => stages.Contains(_quests.GetQuestStageId(quest)));
    }

    public IEnumerable<InfoData> GetAllQuestInfos(EntityId eventId) => GetAllQuestsForEvent(eventId).Select(GetQuestInfo);

    public InfoData GetQuestInfo(EntityId questId)
    {
        var (goal, description, icon, requiredAmount) = _quests.DescribeGoal(questId);
        return new(questId, goal, _quests.State.GetQuestState(questId), description, icon, requiredAmount);
    }

    public int GetConditionCurrentAmount(EntityId questId, DateTime executionTime) =>
        _quests.Goals.GetCurrentConditionAmount(_quests.GetGoal(questId), executionTime);

    public bool IsQuestActive(EntityId questId) => _quests.State.IsQuestStarted(questId);

    public bool IsQuestClaimed(EntityId questId) => _quests.State.IsQuestCompleted(questId);

    public bool IsQuestClaimable(EntityId questId) => IsQuestActive(questId) && _quests.Goals.AreAllConditionsMet(questId);

    public EntityId GetFirstQuestInQuestLine(EntityId questId) =>
        _quests.Triggers.GetPredecessors(questId).LastOrDefault(quest => quest.IsValid, questId);

    public int GetCompletedQuestAmountInQuestLine(EntityId questId) => _quests.Triggers.GetPredecessors(questId).Count();

    public int GetRemainingQuestAmountInQuestLine(EntityId questId) => _quests.Triggers.GetSuccessors(questId).Count();

    public List<ZoneIntData> GetGrandPrizeRewards(EntityId eventId) =>
        _gameDesign.EventMilestoneRewards.TryGet(eventId)?.FinalRewards ?? [];

    public bool IsFinalRewardClaimed(EntityId eventId) => _claimedFinalRewards.Contains(eventId);

    /// <summary>
    /// Whether all achievements were claimed. This stays true after the prize was claimed. At the end of an event, everything claimable is
    /// claimed, so then being claimable is enough.
    /// </summary>
    public bool IsFinalRewardClaimable(EntityId eventId, bool isEventEnding) =>
        GetAllQuestsForEvent(eventId).All(quest => IsQuestClaimed(quest) || (isEventEnding && IsQuestClaimable(quest)));

    public List<ZoneIntData> GetUncollectedRewardsFromFinishedQuests(EntityId eventId) =>
        RunningQuestsOf(eventId).Where(IsQuestClaimable).SelectMany(RewardsOf);

    public void CompleteQuest(EntityId questId) => ClaimQuest(questId);

    public void ClaimQuest(EntityId questId)
    {
        if (IsQuestClaimed(questId))
            throw Refusal($"EventMilestoneQuest {questId} is already completed");

        if (!IsQuestClaimable(questId))
            throw Refusal($"Trying to claim point of EventMilestoneQuest {questId} when conditions are not met");

        var rewards = RewardsOf(questId);
        var loot = rewards.Select(reward => new ZoneLootCollectedEvent(EntityId.Invalid, [reward], false, Key.None));
        Locator.ItemLogic.EnsureGrantable(rewards);

        foreach (var (reward, collected) in rewards.Zip(loot))
        {
            Locator.ItemLogic.Add(reward, ItemCollectContext.QuestReward, EntityId.Invalid);
            Publish(collected);
        }

        _quests.MarkAsClaimed(questId);
    }

    public void ClaimFinalRewards(EntityId eventId)
    {
        if (IsFinalRewardClaimed(eventId))
            throw Refusal("Trying to claim Event Milestone final reward but it was already claimed");

        if (!IsFinalRewardClaimable(eventId, isEventEnding: false))
            throw Refusal("Trying to claim Event Milestone final reward but it is not claimable yet");

        GrantAll(GetGrandPrizeRewards(eventId));
        Publish(new ZoneEventMilestonesFinalRewardClaimed(eventId));
        _claimedFinalRewards.Add(eventId);
    }

    public void ResetCollectedFinalReward(EntityId eventId) => _claimedFinalRewards.RemoveIfPresent(eventId);

    public void CleanupActiveQuestsAndCollectUncollectedRewards(EntityId eventId)
    {
        while (RunningQuestsOf(eventId).Find(IsQuestClaimable) is { IsValid: true } finished)
            ClaimQuest(finished);

        RunningQuestsOf(eventId).ForEach(_quests.CleanUpActiveQuest);
        if (!IsFinalRewardClaimed(eventId) && IsFinalRewardClaimable(eventId, isEventEnding: false))
            ClaimFinalRewards(eventId);
    }

    private List<EntityId> RunningQuestsOf(EntityId eventId) =>
        [.. _quests.State.GetAllActiveQuests().Intersect(GetAllQuestsForEvent(eventId))];

    private List<ZoneIntData> RewardsOf(EntityId questId) => _gameDesign.EventMilestoneQuestRewards.Get(questId).Select(x => x.Reward);

    /// <param name="Description">The key of the goal's text.</param>
    public readonly record struct InfoData(
        EntityId QuestId, EntityId ConditionId, QuestState QuestState, string Description, Key Icon, int RequiredAmount);

    private sealed class ZoneEventMilestoneLifeCycleLogic(
        IZoneLocator locator,
        IZoneBaseQuestDesignAccess questsGd,
        ZoneMilestoneStateLogic stateLogic,
        IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates)
        : ZoneMilestoneLifeCycleLogic(locator, questsGd, stateLogic, conditionStates)
    {
        protected override bool MayStartIn(EntityId stageId) => IsStageOpen(stageId);
    }
}
