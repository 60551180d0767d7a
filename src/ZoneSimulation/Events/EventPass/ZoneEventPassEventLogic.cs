/*
 * Runs passes alongside their host events: joining, gaining progress, opening the premium lane,
 * claiming and finishing. ParticipateOnEvent has to add a pass before progress, claims or an
 * unlock can reach it, and finishing claims what is left before removing it. The public progress
 * methods pick the matching passes and end up in the private AddEventProgress, which adds raw
 * progress and queues newly reached steps in the lanes. A payment that finds no active pass is
 * kept in paidAhead until that event is joined.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Reward tracks that belong to other events and have a free and a premium lane. The host event reports raw progress, which the pass
/// converts to points.
/// </summary>
public sealed partial class ZoneEventPassEventLogic(
    IZoneLocator locator, IZoneListWriteAccess<ZoneEventPassEventState, EntityId> passes, IZoneSetWriteAccess<EntityId> paidAhead)
    : ZoneLogic(locator), IZoneEventPassEventLogic
{
    private readonly IZoneListWriteAccess<ZoneEventPassEventState, EntityId> _passes = passes;

    public void EnsureJoinable(EntityId eventId)
    {
        if (IsEventPassActive(eventId))
            throw Refusal($"Cannot participate on EventPass - there already is one active pass with id {eventId}");
        // The config itself isn't needed; the lookup is made so that one that fails does so before
        // a pass is added.
        _ = GetEventConfig(eventId);
    }

    public void ParticipateOnEvent(EntityId eventId, ZoneEventPassHost host)
    {
        EnsureJoinable(eventId);
        // A payment made ahead opens the premium lane right away. It is looked up before its entry
        // is removed below, so it serves for one participation.
        _passes.Add(new()
        {
            ActiveEventId = eventId, EventHost = host, EventPassLaneUnlocked = paidAhead.Contains(eventId),
            UnclaimedFreeRewards = [], UnclaimedPremiumRewards = [],
        });
        paidAhead.RemoveIfPresent(eventId);

        // Some steps need no progress and are reached at once.
        AddEventProgress(eventId, 0);
    }

    public void FinishActiveEvent(EntityId eventId)
    {
        if (!IsEventPassActive(eventId))
            throw Refusal($"Cannot finish event - not participating in an EventPass with id {eventId}");

        // Checked before the first claim, so that a refusal here leaves the pass untouched. The
        // pass is removed last because ClaimReward refuses without an active one.
        Locator.ItemLogic.EnsureGrantable(GetUnclaimedRewards(eventId));
        ClaimAllPassRewards(eventId, free: true);
        ClaimAllPassRewards(eventId, free: false);
        _passes.Remove(eventId);
    }

    /// <summary>
    /// Opens the pass that was paid for. If its event has ended before the payment, the pass is open from the start of the next one.
    /// </summary>
    public void UnlockPass(string offerId)
    {
        if (FindActiveEventPassIdByOffer(offer => offer == offerId) is { IsValid: true } eventId)
        {
            UnlockPass(eventId);
            return;
        }

        // Takes the first config with this offer. Without a match the default config has an
        // invalid EventId, which leads to the refusal.
        var paidFor = Design.EventPass.FirstOrDefault(config => config.EventPassOfferId == offerId).EventId;
        if (!paidFor.IsValid)
            throw Refusal($"Couldnt find active event for EventPass ShopOffer {offerId}");
        if (!paidAhead.Contains(paidFor))
            paidAhead.Add(paidFor);
        Publish(new ZonePassPaidAheadEvent());
    }

    public void UnlockPass(EntityId eventId)
    {
        var pass = _passes.TryGet(eventId) ?? throw Refusal($"Cannot unlock pass- not participating in {eventId} EventPass");
        // Returning early keeps a repeated unlock from queuing the premium rewards twice.
        if (pass.EventPassLaneUnlocked)
            return;

        _passes.Set(pass with { EventPassLaneUnlocked = true });
        // Catches up on the steps that AddEventProgress queued for the free lane only. The list is
        // shared by pass and its with copy, so adding after Set still reaches the entry handed
        // over. With last index 2, Take(3) yields steps 0, 1 and 2; with -1 it yields none.
        pass.UnclaimedPremiumRewards.AddRange(StepsOf(eventId).Take(GetLastUnlockedIndex(eventId) + 1).Select(step => step.EntityId));
        Publish(new ZoneEventPassUnlockedEvent(pass.EventHost));
    }

    public void ClaimReward(EntityId eventId, EntityId rewardId, bool free)
    {
        if (!IsEventPassActive(eventId))
            throw Refusal($"Cannot claim eventpass reward - not participating in {eventId} EventPass");

        var lane = LaneOf(eventId, free);
        if (!lane.Contains(rewardId))
            throw Refusal($"Cannot find unclaimed reward with id {rewardId} in {(free ? "Free" : "Premium")} lane.");

        GrantAll([GetReward(eventId, rewardId, free)]);
        // Removed only after the grant, so an exception from GrantAll leaves the reward unclaimed.
        lane.Remove(rewardId);
        Publish(new ZoneCollectedEventPassRewardEvent(
            GetActiveEventHost(eventId), GetRewardInfo(eventId, rewardId), GetEventProgress(eventId), free));
    }

    public void AddEventProgressForEnergyInvestment(EntityId entityId, int investedEnergy, EntityId stageId)
    {
        foreach (var eventId in FindPasses(pass => IsValidStageForEvent(stageId, pass.EventHost)))
            AddVisibleProgress(eventId, investedEnergy, entityId);
    }

    /// <summary>
    /// Spent currency counts as raw progress. Unlike AddVisibleProgress, AddProgress ignores the
    /// points gained and publishes no loot.
    /// </summary>
    public void AddEventProgressForChestEventCurrency(int spentEventCurrency) =>
        AddProgress(ZoneEventPassHost.ChestEvent, spentEventCurrency);

    public void AddEventProgressForTileEvent(int clearedObstacleEnergy) => AddProgress(ZoneEventPassHost.TileEvent, clearedObstacleEnergy);

    public void AddEventProgressAsDirectReward(Key rewardType, int amount)
    {
        // AddEventProgress takes raw progress, so the amount is multiplied by the conversion: 3 at
        // a conversion of 10 adds 30. No entity is the source, hence the invalid id.
        foreach (var eventId in FindPasses(pass => GetEventProgressType(pass.ActiveEventId) == rewardType))
            AddVisibleProgress(eventId, amount * GetEventConfig(eventId).EventProgressConversion, EntityId.Invalid);
    }

    public void MarkBuyReminderAsSeen(EntityId eventId, int eventDay)
    {
        var pass = GetPassForReminder(eventId);
        // Max keeps the day from going back: after day 5, a late call for day 3 leaves 5.
        _passes.Set(pass with { LastSeenBuyPassReminderDay = Math.Max(pass.LastSeenBuyPassReminderDay, eventDay) });
    }

    private void ClaimAllPassRewards(EntityId eventId, bool free)
    {
        var lane = LaneOf(eventId, free);
        // ClaimReward removes the entry from this lane, so going backwards keeps the remaining
        // indexes valid.
        for (var i = lane.Count - 1; i >= 0; i--)
            ClaimReward(eventId, lane[i], free);
    }

    private bool IsValidStageForEvent(EntityId stageId, ZoneEventPassHost passHost) => passHost switch
    {
        ZoneEventPassHost.TimedStage => Locator.StageLogic.GetStageType(stageId) == ZoneStageType.TimedStage,
        ZoneEventPassHost.MazeEvent => Locator.StageLogic.GetStageType(stageId) == ZoneStageType.MazeEventStage,
        _ => false,
    };

    private void AddProgress(ZoneEventPassHost host, int progress)
    {
        foreach (var eventId in FindPasses(pass => pass.EventHost == host))
            AddEventProgress(eventId, progress);
    }

    private void AddVisibleProgress(EntityId eventId, int progress, EntityId source)
    {
        if (AddEventProgress(eventId, progress) is { Value: > 0 } points)
            PublishLoot(source, points);
    }

    /// <returns>The points that were gained. A pass that has reached its last step gains none.</returns>
    private ZoneIntData AddEventProgress(EntityId eventId, int progress)
    {
        var pass = _passes.Get(eventId);
        var config = GetEventConfig(eventId);
        var before = GetEventProgress(eventId);
        if (before >= GetMaxEventProgressRequirement(eventId))
            return ZoneIntData.None;

        var steps = config.Rewards;
        var last = GetLastUnlockedIndex(eventId);
        // Raw progress is summed and converted as a whole, so the gain is the difference of two
        // totals and may be 0.
        pass.RawEventProgress += progress;
        var points = PointsOf(pass);
        foreach (var step in RewardSteps.FindNewlyReached(steps, step => step.ProgressRequirement, pass.LastUnlockedReward, points))
        {
            pass.UnclaimedFreeRewards.Add(step);
            // A locked premium lane is skipped here; UnlockPass adds these steps when the lane
            // opens.
            if (pass.EventPassLaneUnlocked)
                pass.UnclaimedPremiumRewards.Add(step);
            pass.LastUnlockedReward = step;
        }

        _passes.Set(pass);

        // The tracking message describes the pass as it was before this progress.
        List<ZoneIntData> lastRewards = last < 0 ? [] : [steps[last].FreeReward, steps[last].PassReward];
        // With last at 2 of 10 steps this reports 3/10 and the two rewards of step index 2; with
        // none unlocked, 0/10 and an empty list.
        Publish(new ZoneEventPassProgressEvent(
            eventId, $"{last + 1}/{steps.Count}", lastRewards, pass.EventPassLaneUnlocked, last + 1 == steps.Count));
        return new(config.EventProgressType, points - before);
    }
}
