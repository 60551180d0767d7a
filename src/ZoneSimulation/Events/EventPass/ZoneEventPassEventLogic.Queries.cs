/*
 * Answers questions about the joined passes without changing them. State comes from _passes and
 * the reward steps from the Design config with the same event id, so an answer often joins the
 * two: raw points become progress, and the last unlocked reward becomes an index into the steps.
 * Start and end times aren't stored in the pass but are read from the event that hosts it, through
 * FindHostTimes.
 */
namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneEventPassEventLogic
{
    /// <summary>A purchase must reach the server before the event ends.</summary>
    public const int BlockPassPurchaseBeforeEventEndInMinutes = 1;

    public List<EntityId> GetActiveEvents() => FindPasses(_ => true);

    public bool IsEventPassActive(EntityId eventId) => _passes.Contains(eventId);

    public bool IsPassUnlocked(EntityId eventId) => _passes.TryGet(eventId) is { EventPassLaneUnlocked: true };

    /// <summary>
    /// The pattern is false for a missing pass, so the end time is only asked for a joined one.
    /// With an end at 12:00, buying is allowed before 11:59 but not at 11:59 sharp.
    /// </summary>
    public bool IsPassPurchaseAllowed(EntityId eventId, DateTime executionTime) =>
        _passes.TryGet(eventId) is { EventPassLaneUnlocked: false }
        && executionTime < GetActiveEventEndTime(eventId, executionTime).AddMinutes(-BlockPassPurchaseBeforeEventEndInMinutes);

    public ZoneEventPassHost GetActiveEventHost(EntityId eventId) => _passes.Get(eventId).EventHost;

    public string GetEventPassOfferId(EntityId eventId) => GetEventConfig(eventId).EventPassOfferId;

    public EntityId FindActiveEventPassIdByOffer(Func<string, bool> offerFilter) =>
        FindPasses(pass => offerFilter(GetEventPassOfferId(pass.ActiveEventId))).GetFirst();

    public Key GetEventProgressType(EntityId eventId) => GetEventConfig(eventId).EventProgressType;

    public int GetEventProgress(EntityId eventId) => PointsOf(_passes.Get(eventId));

    /// <summary>
    /// Several passes may share a progress type; only the first one counts.
    /// </summary>
    public int GetEventProgress(Key eventProgress) =>
        FindPasses(pass => GetEventProgressType(pass.ActiveEventId) == eventProgress) is [var first, ..] ? GetEventProgress(first) : 0;

    /// <summary>
    /// Takes the last step as the highest, so the steps must be in ascending order and not empty.
    /// </summary>
    public int GetMaxEventProgressRequirement(EntityId eventId) => StepsOf(eventId)[^1].ProgressRequirement;

    public int GetRewardCount(EntityId eventId) => StepsOf(eventId).Count;

    /// <summary>
    /// -1 lies below each valid index, so comparisons with it treat every step as not reached.
    /// </summary>
    public int GetLastUnlockedIndex(EntityId eventId) =>
        _passes.Get(eventId).LastUnlockedReward is { IsValid: true } last ? StepsOf(eventId).FindIndex(step => step.EntityId == last) : -1;

    public bool HasReachedFinalReward(EntityId eventId) => _passes.Get(eventId).LastUnlockedReward == StepsOf(eventId)[^1].EntityId;

    public bool HasUnclaimedRewards(EntityId eventId) => LaneOf(eventId, free: true).Count + LaneOf(eventId, free: false).Count > 0;

    public List<ZoneIntData> GetUnclaimedRewards(EntityId eventId)
    {
        var rewards = new List<ZoneIntData>();
        // The cast gives the collection expression a type. Free rewards are added first, then
        // those of the premium lane.
        foreach (var free in (bool[])[true, false])
            ItemUtils.AddItemsToItemList(LaneOf(eventId, free).Select(rewardId => GetReward(eventId, rewardId, free)), rewards);
        return rewards;
    }

    /// <summary>Returns the last milestones, the latest first.</summary>
    public List<ZoneEventPassRewardConfig> GetLastMilestones(EntityId eventId, int numberOfMilestones)
    {
        // Milestones at 10, 20 and 30 with 2 asked for give 30, then 20. Asking for 4 is refused
        // instead of returning a shorter list.
        var milestones = StepsOf(eventId).Where(step => step.IsMilestoneReward).TakeLast(numberOfMilestones).Reverse().ToList();
        return milestones.Count == numberOfMilestones
            ? milestones
            : throw Refusal($"There are no {numberOfMilestones} milestones in the running event");
    }

    /// <summary>
    /// A reward must be both reached and still unclaimed in the chosen lane. An unknown rewardId
    /// doesn't give false but is refused by GetRewardInfo.
    /// </summary>
    public bool CanRewardBeClaimed(EntityId eventId, EntityId rewardId, bool isFree) =>
        GetRewardInfo(eventId, rewardId).RewardIndex <= GetLastUnlockedIndex(eventId) && LaneOf(eventId, isFree).Contains(rewardId);

    public ZoneEventPassRewardInfo GetRewardInfo(EntityId eventId, EntityId rewardId) =>
        StepsOf(eventId).TryFindIndex(step => step.EntityId == rewardId, out var index)
            ? GetRewardInfo(eventId, index)
            : throw Refusal($"Unable to find reward info for {rewardId}");

    public ZoneEventPassRewardInfo GetRewardInfo(EntityId eventId, int index)
    {
        var pass = _passes.Get(eventId);
        var steps = StepsOf(eventId);
        if (index < 0 || index >= steps.Count)
            throw Refusal($"Index {index} is out of bounds. Rewards count: {steps.Count}");

        var step = steps[index];
        // Missing from an unclaimed list means claimed only for a reached step, so this guards
        // both flags: with a last unlocked index of 2, the step at index 3 shows as unclaimed.
        var isReached = index <= GetLastUnlockedIndex(eventId);
        return new()
        {
            RewardIndex = index,
            EntityId = step.EntityId,
            ProgressRequirement = step.ProgressRequirement,
            NormalReward = step.FreeReward,
            PassReward = step.PassReward,
            IsMilestoneReward = step.IsMilestoneReward,
            IsFreeClaimed = isReached && !pass.UnclaimedFreeRewards.Contains(step.EntityId),
            IsPremiumClaimed = isReached && pass.EventPassLaneUnlocked && !pass.UnclaimedPremiumRewards.Contains(step.EntityId),
        };
    }

    public DateTime GetActiveEventStartTime(EntityId eventId, DateTime executionTime) =>
        FindHostTimes(eventId)?.Start ?? throw Refusal("Cannot calculate start time for unknown EventPass host");

    public DateTime GetActiveEventEndTime(EntityId eventId, DateTime executionTime) =>
        FindHostTimes(eventId)?.End ?? throw Refusal("Cannot calculate end time for unknown EventPass host");

    /// <summary>
    /// With reminders on days 1, 3 and 5, last seen day 1 and four days gone, the result is day 3.
    /// The cast to DateTime? makes Min return null instead of throwing when nothing is left.
    /// </summary>
    public DateTime? GetEarliestUnseenBuyReminderTime(EntityId eventId, DateTime executionTime)
    {
        var lastSeen = GetPassForReminder(eventId).LastSeenBuyPassReminderDay;
        var start = GetActiveEventStartTime(eventId, executionTime);
        return (GetEventConfig(eventId).BuyReminderDays ?? [])
            .Select(day => (DateTime?)start.AddDays(day))
            .Where(time => time > start.AddDays(lastSeen) && time <= executionTime)
            .Min();
    }

    private ZoneEventPassEventConfig GetEventConfig(EntityId eventId) => Design.EventPass.Get(eventId);

    private List<ZoneEventPassRewardConfig> StepsOf(EntityId eventId) => GetEventConfig(eventId).Rewards;

    private List<EntityId> LaneOf(EntityId eventId, bool free) =>
        free ? _passes.Get(eventId).UnclaimedFreeRewards : _passes.Get(eventId).UnclaimedPremiumRewards;

    /// <summary>
    /// The step is a struct, so an unknown id would give a default reward; callers must pass an id
    /// from the steps.
    /// </summary>
    private ZoneIntData GetReward(EntityId eventId, EntityId rewardId, bool free)
    {
        var step = StepsOf(eventId).Find(step => step.EntityId == rewardId);
        return free ? step.FreeReward : step.PassReward;
    }

    /// <summary>
    /// Integer division drops the rest: 250 raw points at a conversion of 100 give 2, and 99 give
    /// 0. A conversion of 0 gives 0 instead of a division by zero.
    /// </summary>
    private int PointsOf(ZoneEventPassEventState pass) =>
        GetEventConfig(pass.ActiveEventId).EventProgressConversion is not 0 and var conversion ? pass.RawEventProgress / conversion : 0;

    /// <summary>Returns a copy, so that passes can change while the caller goes through it.</summary>
    private List<EntityId> FindPasses(Func<ZoneEventPassEventState, bool> filter) =>
        _passes.FilteredList(filter).Select(pass => pass.ActiveEventId);

    private ZoneEventPassEventState GetPassForReminder(EntityId eventId) =>
        _passes.TryGet(eventId) ?? throw Refusal($"Not participating in an EventPass with id {eventId}");

    /// <summary>
    /// Null means that no times are known, either for an unlisted host or for a timed stage without
    /// an active event; the start and end queries turn it into a refusal. A missing pass is refused
    /// right here.
    /// </summary>
    private (DateTime Start, DateTime End)? FindHostTimes(EntityId eventId)
    {
        var pass = _passes.TryGet(eventId) ?? throw Refusal($"Not participating in {eventId} EventPass");
        return pass.EventHost switch
        {
            ZoneEventPassHost.TimedStage when Locator.TimedStageEventLogic.GetActiveEvent() is { } host => (host.StartTime, host.EndTime),
            ZoneEventPassHost.MazeEvent => Scheduled(Key.MazeEvent),
            ZoneEventPassHost.ChestEvent => Scheduled(Key.ChestEvent),
            ZoneEventPassHost.TileEvent => Scheduled(Key.TileEvent),
            _ => null,
        };

        (DateTime, DateTime) Scheduled(Key type) =>
            (Locator.EventLogic.GetActiveEventStartTime(type), Locator.EventLogic.GetActiveEventEndTime(type));
    }
}
