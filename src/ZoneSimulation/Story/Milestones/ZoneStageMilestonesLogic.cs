namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// A stage's milestones. Its quests give points when they are claimed; points reach milestones, and all milestones together give the final
/// reward.
/// </summary>
public sealed class ZoneStageMilestonesLogic : ZoneLogic, IZoneStageMilestonesLogic
{
    private readonly IZoneStageMilestoneDesignAccess _gameDesign;
    private readonly ZoneStageMilestoneLifeCycleLogic _quests;
    private readonly IZoneDictionaryListWriteAccess<EntityId, EntityId> _questsCompletedStates;
    private readonly IZoneDictionaryListWriteAccess<int, EntityId> _claimedMilestoneStates;
    private readonly IZoneSetWriteAccess<EntityId> _claimedFinalRewards;

    public ZoneStageMilestonesLogic(
        IZoneLocator locator,
        IZoneStageMilestoneDesignAccess gameDesign,
        IZoneCompositeListWriteAccess<ZoneQuestState, EntityId, EntityId> questStates,
        IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates,
        IZoneDictionaryListWriteAccess<EntityId, EntityId> questsCompletedStates,
        IZoneDictionaryListWriteAccess<int, EntityId> claimedMilestoneStates,
        IZoneSetWriteAccess<EntityId> claimedFinalRewards)
        : base(locator)
    {
        _gameDesign = gameDesign;
        _questsCompletedStates = questsCompletedStates;
        _claimedMilestoneStates = claimedMilestoneStates;
        _claimedFinalRewards = claimedFinalRewards;
        _quests = new(locator, gameDesign, new(locator, questsCompletedStates, questStates, gameDesign.QuestStages), conditionStates);
        UpdateLogic = new ZoneStoryQuestUpdateLogic(_quests);
    }

    public IZoneQuestUpdateLogic UpdateLogic { get; }

    public bool ContainsQuest(EntityId quest) => _quests.ContainsQuest(quest);

    public bool IsQuestHidden(EntityId quest) => false;

    public string GetName(EntityId quest) => ZoneQuestMetaDataLogic.ConditionDescriptionLocaKey(quest, _quests.GetGoal(quest));

    public IQuestConditionTypeInfo GetConditionInfo(EntityId condition) => _quests.Goals.GetConditionLogic(condition);

    public bool HasQuests(EntityId stageId) => GetAllQuestsInStage(stageId).Any();

    /// <summary>Returns all quests that have started, claimed or not.</summary>
    public IEnumerable<IStageMilestoneQuestInfo> GetAllQuests(EntityId stageId) =>
        GetAllQuestsInStage(stageId).Where(quest => _quests.State.GetQuestState(quest) != QuestState.NotStarted).Select(GetQuestInfo);

    public IStageMilestoneQuestInfo GetQuestInfo(EntityId questId)
    {
        var (goal, description, icon, requiredAmount) = _quests.DescribeGoal(questId);
        return new InfoData(questId, goal, description, icon, PointsOf(questId), requiredAmount);
    }

    public int GetConditionCurrentAmount(EntityId questId, DateTime executionTime) =>
        _quests.Goals.GetCurrentConditionAmount(_quests.GetGoal(questId), executionTime);

    public bool IsQuestClaimed(EntityId questId) => _quests.State.IsQuestCompleted(questId);

    public bool IsQuestClaimable(EntityId questId) => !IsQuestClaimed(questId) && _quests.Goals.AreAllConditionsMet(questId);

    public bool HasRewardConfig(EntityId stageId) => _gameDesign.StageMilestoneRewards.ContainsKey(stageId);

    public ZoneStageMilestonesRewardConfig GetRewardConfig(EntityId stageId) => _gameDesign.StageMilestoneRewards.Get(stageId);

    public int GetCurrentPoints(EntityId stageId) => _questsCompletedStates.GetListOrEmpty(stageId).Sum(PointsOf);

    public int GetTotalPoints(EntityId stageId) => GetAllQuestsInStage(stageId).Sum(PointsOf);

    public int GetStarProgress(EntityId currentStage) =>
        MilestonesOf(currentStage).Count(milestone => milestone.Points <= GetCurrentPoints(currentStage));

    public bool IsMilestoneClaimed(EntityId stageId, int index) => _claimedMilestoneStates.GetListOrEmpty(stageId).Contains(index);

    public bool IsMilestoneClaimable(EntityId stageId, int index) => FindClaimable(stageId, GetCurrentPoints(stageId)).Contains(index);

    public bool IsFinalRewardClaimed(EntityId stageId) => _claimedFinalRewards.Contains(stageId);

    public bool IsFinalRewardClaimable(EntityId stageId) => EarnsFinalReward(stageId, GetCurrentPoints(stageId));

    public IReadOnlyList<ZoneIntData> GetUnclaimedRewards(EntityId stageId)
    {
        var points = GetCurrentPoints(stageId) + FindFinishedQuests(stageId).Sum(PointsOf);
        return [.. GetClaimableRewards(stageId, points), .. EarnsFinalReward(stageId, points) ? GetRewardConfig(stageId).FinalRewards : []];
    }

    public void ClaimQuest(EntityId questId)
    {
        if (IsQuestClaimed(questId))
            throw Refusal($"Trying to claim point of Quest {questId} when it was already claimed");

        if (!IsQuestClaimable(questId))
            throw Refusal($"Trying to claim point of Quest {questId} when conditions are not met");

        var stageId = _quests.GetQuestStageId(questId);
        Locator.ItemLogic.EnsureGrantable(GetClaimableRewards(stageId, GetCurrentPoints(stageId) + PointsOf(questId)));

        _quests.MarkAsClaimed(questId);
        ClaimUnclaimedMilestones(stageId);
    }

    public void ClaimFinishedQuests(EntityId stageId) => FindFinishedQuests(stageId).ForEach(ClaimQuest);

    public void ClaimMilestone(EntityId stageId, int index)
    {
        if (IsMilestoneClaimed(stageId, index))
            throw Refusal($"Milestone (index = {index}) is already claimed");

        if (index < 0 || index >= MilestonesOf(stageId).Length)
            throw Refusal($"Milestone (index = {index}) does not exist in stage {stageId}");

        if (!IsMilestoneClaimable(stageId, index))
            throw Refusal($"Trying to claim a milestone (index = {index}), but not enough points");

        var rewards = RewardsOf(stageId, index);
        Locator.ItemLogic.EnsureGrantable(rewards);

        _claimedMilestoneStates.GetWritableList(stageId).Add(index);
        GrantAll(rewards);
        Publish(new ZoneStageMilestoneRewardClaimedEvent(stageId, index));
    }

    public void ClaimUnclaimedMilestones(EntityId stageId)
    {
        var points = GetCurrentPoints(stageId);
        Locator.ItemLogic.EnsureGrantable(GetClaimableRewards(stageId, points));
        foreach (var index in FindClaimable(stageId, points))
            ClaimMilestone(stageId, index);
    }

    public void ClaimFinalRewards(EntityId stageId)
    {
        if (IsFinalRewardClaimed(stageId))
            throw Refusal("Trying to claim Stage Milestone final reward but it was already claimed");

        if (!IsFinalRewardClaimable(stageId))
            throw Refusal("Trying to claim Stage Milestone final reward but don't have enough points");

        GrantAll(GetRewardConfig(stageId).FinalRewards);
        _claimedFinalRewards.Add(stageId);
        Publish(new ZoneStageMilestoneFinalRewardClaimedEvent());
    }

    public void ResetClaimedFinalReward(EntityId stageId) => _claimedFinalRewards.RemoveIfPresent(stageId);

    private IEnumerable<EntityId> GetAllQuestsInStage(EntityId stageId) =>
        _gameDesign.Quests.Where(quest => _quests.GetQuestStageId(quest) == stageId);

    private List<EntityId> FindFinishedQuests(EntityId stageId) =>
        [.. GetAllQuests(stageId).Select(static quest => quest.QuestId).Where(IsQuestClaimable)];

    private bool EarnsFinalReward(EntityId stageId, int points) =>
        _gameDesign.StageMilestoneRewards.TryGet(stageId) is { FinalRewards.Length: > 0 }
        && !IsFinalRewardClaimed(stageId)
        && points >= GetTotalPoints(stageId);

    private int PointsOf(EntityId questId) => _gameDesign.StageMilestonePoints.Get(questId).Points;

    private StageMilestonePointRewardsConfig[] MilestonesOf(EntityId stageId) =>
        _gameDesign.StageMilestoneRewards.TryGet(stageId)?.PointRewards ?? [];

    private ZoneIntData[] RewardsOf(EntityId stageId, int index) => MilestonesOf(stageId)[index].Rewards ?? [];

    private IEnumerable<int> FindClaimable(EntityId stageId, int points)
    {
        var milestones = MilestonesOf(stageId);
        return Enumerable.Range(0, milestones.Length).Where(i => milestones[i].Points <= points && !IsMilestoneClaimed(stageId, i));
    }

    private IEnumerable<ZoneIntData> GetClaimableRewards(EntityId stageId, int points) =>
        FindClaimable(stageId, points).SelectMany(index => RewardsOf(stageId, index));

    private sealed record InfoData(
        EntityId QuestId, EntityId ConditionId, string Description, Key Icon, int Points, int RequiredAmount)
        : IStageMilestoneQuestInfo, IComparable<IStageMilestoneQuestInfo>, IComparable
    {
        public int CompareTo(IStageMilestoneQuestInfo? other) => other == null ? 1 : QuestId.Key.CompareTo(other.QuestId.Key);

        public int CompareTo(object? obj) => obj is IStageMilestoneQuestInfo other ? CompareTo(other) : 0;
    }

    private sealed class ZoneStageMilestoneLifeCycleLogic(
        IZoneLocator locator,
        IZoneBaseQuestDesignAccess questsGd,
        ZoneMilestoneStateLogic stateLogic,
        IZoneCompositeListWriteAccess<ZoneQuestConditionState, EntityId, EntityId> conditionStates)
        : ZoneMilestoneLifeCycleLogic(locator, questsGd, stateLogic, conditionStates)
    {
        protected override bool MayStartIn(EntityId stageId) => stageId == CurrentStage && IsStageOpen(stageId);

        protected override void OnGoalsMet(EntityId questId, bool scheduleCinematic)
        {
            base.OnGoalsMet(questId, scheduleCinematic);
            Publish(new ZoneStageMilestoneQuestGoalsCompletedEvent(questId, CurrentStage));
        }
    }
}
