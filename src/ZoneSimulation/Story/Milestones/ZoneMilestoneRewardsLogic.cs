namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Progress bars whose milestones are claimed one by one. An event has one, and pays all remaining milestones at its end.
/// </summary>
public sealed class ZoneMilestoneRewardsLogic(IZoneLocator locator, IZoneListWriteAccess<ZoneMilestoneRewardsState, EntityId> systems)
    : ZoneLogic(locator), IZoneMilestoneRewardsLogic
{
    public IReadOnlyList<ZoneMilestoneEntryConfig> GetAllMilestones(EntityId systemId) => GetMilestones(systemId);

    public uint GetCurrentProgress(EntityId systemId) => systems.TryGet(systemId)?.Progress ?? 0;

    public IReadOnlyList<EntityId> GetUnclaimedMilestones(EntityId systemId) => systems.TryGet(systemId)?.UnclaimedMilestoneRewards ?? [];

    public IReadOnlyList<ZoneIntData> GetUncollectedRewards(EntityId systemId, int comingProgress = 0)
    {
        var steps = GetMilestones(systemId);
        var system = systems.TryGet(systemId) ?? default;
        List<EntityId> due =
        [
            .. system.UnclaimedMilestoneRewards ?? [],
            .. RewardSteps.FindNewlyReached(steps, Requirement, system.LastUnlockedReward, system.Progress + comingProgress),
        ];
        return steps.FindAll(step => due.Contains(step.EntityId)).SelectMany(step => step.Rewards ?? []);
    }

    public void Participate(EntityId systemId, Key host)
    {
        if (systems.Contains(systemId))
            throw Refusal($"Cannot participate on Milestone Reward System - there already is one active with id {systemId}");

        var milestones = GetMilestones(systemId);
        systems.Add(new() { MilestoneSystemId = systemId, Host = host, UnclaimedMilestoneRewards = [], ClaimedMilestoneRewards = [] });
        AddProgress(systems.Get(systemId), milestones, 0);
    }

    public void AddProgress(EntityId systemId, uint amount) => AddProgress(systems.Get(systemId), GetMilestones(systemId), amount);

    public void ClaimMilestoneReward(EntityId systemId, EntityId milestoneId)
    {
        var system = systems.Get(systemId);
        if (system.UnclaimedMilestoneRewards?.Contains(milestoneId) != true)
            throw Refusal($"Cannot find unclaimed milestone reward with id {milestoneId}");

        system.ClaimedMilestoneRewards ??= [];
        if (system.ClaimedMilestoneRewards.Contains(milestoneId))
            throw Refusal($"Cannot claim milestone reward with id {milestoneId} - already claimed");

        GrantAll(GetMilestones(systemId).Find(step => step.EntityId == milestoneId).Rewards ?? []);

        // The record is stored as it was before the rewards were granted, as on the server. Progress among the rewards therefore doesn't
        // count.
        system.UnclaimedMilestoneRewards.Remove(milestoneId);
        system.ClaimedMilestoneRewards.Add(milestoneId);
        systems.Set(system);
        Publish(new ZoneMilestoneRewardClaimedEvent(systemId));
    }

    public void CleanupAndCollectRewards(EntityId systemId)
    {
        GrantLoot(EntityId.Invalid, GetUncollectedRewards(systemId));
        systems.Remove(systemId);
    }

    private void AddProgress(ZoneMilestoneRewardsState system, List<ZoneMilestoneEntryConfig> milestones, uint amount)
    {
        system.Progress = unchecked(system.Progress + amount);
        system.UnclaimedMilestoneRewards ??= [];
        RewardSteps.Sort(milestones, Requirement);
        var reached = RewardSteps.FindNewlyReached(milestones, Requirement, system.LastUnlockedReward, system.Progress);
        if (reached.Find(system.UnclaimedMilestoneRewards.Contains) is { IsValid: true } again)
            throw Refusal($"Reward {again} (index: {milestones.FindIndex(step => step.EntityId == again)}) already unlocked");

        system.UnclaimedMilestoneRewards.AddRange(reached);
        systems.Set(system with { LastUnlockedReward = reached.LastOrDefault(system.LastUnlockedReward) });
        Publish(new ZoneMilestoneRewardProgressChangeEvent(system.MilestoneSystemId));
    }

    private static int Requirement(ZoneMilestoneEntryConfig step) => step.ProgressRequirement;

    private List<ZoneMilestoneEntryConfig> GetMilestones(EntityId systemId) => Design.MilestoneRewards.Get(systemId).MilestoneRewards ?? [];
}
