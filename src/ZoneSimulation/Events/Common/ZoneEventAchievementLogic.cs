/*
 * Builds the achievement view of an event from the quest data of EventMilestones and keeps no
 * state of its own. GetCurrentAchievements groups the quests by the first quest of their line, and
 * DescribeLine picks the quest to show and its tier. The counts and sums are taken from that list,
 * which is built anew for each call.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Shows each series of an event's milestone quests as one achievement, whose tiers are the quests.</summary>
public sealed class ZoneEventAchievementLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneEventAchievementInfo
{
    private IZoneEventMilestonesInfo Milestones => Locator.EventMilestones;

    public List<EventAchievementInfo> GetCurrentAchievements(EntityId eventId) =>
        [.. Milestones.GetAllQuestsForEvent(eventId).GroupBy(Milestones.GetFirstQuestInQuestLine).Select(DescribeLine)];

    public EventAchievementInfo GetAchievementInfo(EntityId questId)
    {
        var before = Milestones.GetCompletedQuestAmountInQuestLine(questId);
        // The quest itself counts once it is completed: with 2 completed before it and 1 remaining
        // after it, the tier is 2 or 3 of 4.
        var tier = before + (StateOf(questId) == QuestState.Completed ? 1 : 0);
        return Describe(questId, tier, before + 1 + Milestones.GetRemainingQuestAmountInQuestLine(questId));
    }

    public EventAchievementPrizeInfo GetPrizeInfo(EntityId eventId) => new(
        Milestones.GetGrandPrizeRewards(eventId),
        Milestones.IsFinalRewardClaimed(eventId),
        Milestones.IsFinalRewardClaimable(eventId, isEventEnding: false));

    public bool HasClaimableQuestsOnEvent(EntityId eventId) => Milestones.GetAllQuestsForEvent(eventId).Any(Milestones.IsQuestClaimable);

    public bool HasClaimableFinalReward(EntityId eventId) =>
        GetPrizeInfo(eventId) is { IsGrandPrizeClaimed: false, IsGrandPrizeClaimable: true };

    public int GetFinishedAchievementCount(EntityId eventId) => GetCurrentAchievements(eventId).Count(line => line.Tier >= line.MaxTier);

    public int GetCurrentAchievementTierProgress(EntityId eventId) => GetCurrentAchievements(eventId).Sum(line => line.Tier);

    public int GetMaxAchievementTierProgress(EntityId eventId) => GetCurrentAchievements(eventId).Sum(line => line.MaxTier);

    private EventAchievementInfo DescribeLine(IEnumerable<EntityId> quests)
    {
        // The first quest has the most quests remaining after it, so this gives the order of play
        // and line[^1] is the last quest.
        var line = quests.OrderByDescending(Milestones.GetRemainingQuestAmountInQuestLine).ToList();
        // Find returns a default id if no quest is current, and IsValid rules that out. In a line
        // of 4 with 1 quest remaining after the current one, the tier is 4 - 1 - 1 = 2.
        if (line.Find(quest => StateOf(quest) is QuestState.Active or QuestState.GoalsCompleted) is { IsValid: true } current)
            return Describe(current, line.Count - 1 - Milestones.GetRemainingQuestAmountInQuestLine(current), line.Count);

        // Without a current quest, a finished line is shown as full by its last quest, and any
        // other at tier 0 by its first.
        return StateOf(line[^1]) == QuestState.Completed ? Describe(line[^1], line.Count, line.Count) : Describe(line[0], 0, line.Count);
    }

    private QuestState StateOf(EntityId questId) => Milestones.GetQuestInfo(questId).QuestState;

    private EventAchievementInfo Describe(EntityId questId, int tier, int maxTier)
    {
        var quest = Milestones.GetQuestInfo(questId);
        var reward = Design.EventMilestoneGd.EventMilestoneQuestRewards.Get(questId).GetFirst().Reward;
        return new(questId, quest.ConditionId, quest.Description, quest.Icon, tier, maxTier, quest.RequiredAmount, reward);
    }
}
