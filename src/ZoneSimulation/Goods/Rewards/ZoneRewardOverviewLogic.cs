/*
 * Keeps one entry per reward type and level, with the amount that still waits. AddReward fills the
 * entries; they are emptied by CollectReward, which grants items, or by
 * RemovePlacedBuildingReward, for buildings that were placed. IsPlacedInBuildMode decides which of
 * the two applies, and each throws for the other kind. Both look up and check the entry with
 * FindEntry before TakeOut lowers it.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Rewards that wait for the player: buildings until they are placed, and some items until they are accepted.</summary>
public sealed class ZoneRewardOverviewLogic(
    IZoneLocator locator,
    IZoneMultiKeySingleContainerListWriteAccess<ZoneRewardOverviewItemState, Key, int> rewards)
    : ZoneLogic(locator), IZoneRewardOverviewLogic
{
    public bool HasUnseenItems() => rewards.GetList().Any(entry => !entry.WasSeenByUser);

    public bool HasItems() => rewards.GetList().Count > 0;

    public IReadOnlyList<ZoneRewardOverviewItemState> GetAllItems() => rewards.GetList();

    /// <summary>
    /// A missing entry gives null, and comparing null is false, so this is false even for an amount
    /// of 0. The overload without a level sums over the levels and is true for 0.
    /// </summary>
    public bool HasItem(Key reward, int amount, int level) => rewards.TryGet(reward, level)?.Amount >= amount;

    public bool HasItem(Key reward, int amount) => GetAmount(reward) >= amount;

    public int GetAmount(Key zoneType) => rewards.Get(zoneType).Sum(entry => entry.Amount);

    public int GetAmountWithLevel(Key zoneType, int level) => rewards.TryGet(zoneType, level)?.Amount ?? 0;

    /// <summary>
    /// DefaultIfEmpty supplies a 0 if there are no entries, as Max would throw on an empty
    /// sequence.
    /// </summary>
    public int GetHighestLevelOfReward(Key zoneType) =>
        rewards.Get(zoneType).Select(entry => entry.RewardLevel).DefaultIfEmpty().Max();

    public bool IsPlacedInBuildMode(Key reward) =>
        Locator.BuildingInventoryLogic.IsBuildingInventoryArchetype(ZoneKeyLookUp.GetArchetype(reward));

    public void AddReward(Key reward, int level)
    {
        // A new entry starts with an amount of 0, because the shared step below adds the piece.
        if (!rewards.Contains(reward, level))
            rewards.Add(new ZoneRewardOverviewItemState { ZoneType = reward, RewardLevel = level });

        var entry = rewards.Get(reward, level);
        entry.Amount++;
        // Another piece makes the entire entry unseen again, even if the earlier pieces were seen.
        entry.WasSeenByUser = false;
        rewards.Set(entry);

        Publish(new ZoneRewardsOverviewChangedEvent());
    }

    public void CollectReward(Key reward, int amount, int level)
    {
        if (IsPlacedInBuildMode(reward))
            throw new InvalidOperationException("Inventory items cannot be collected, because they are placed in the build mode");

        // The amount and the grant are checked before TakeOut, so a refusal leaves the reward
        // waiting.
        var entry = FindEntry(reward, amount, LevelOrHighest(reward, level));
        Locator.ItemLogic.EnsureGrantable([new ZoneIntData(reward, amount)]);

        TakeOut(entry, amount);
        Locator.ItemLogic.Add(reward, amount, ItemCollectContext.Undefined);

        Publish(new ZoneRewardsOverviewChangedEvent());
        Publish(new ZoneLootCollectedEvent(EntityId.Invalid, reward, amount, preferRewardScreen: false, Key.None));
    }

    public void RemovePlacedBuildingReward(Key reward, int amount, int level)
    {
        if (!IsPlacedInBuildMode(reward))
        {
            throw new InvalidOperationException(
                $"The type: {NameOf(reward)} is not a building that is placed in the build mode. Call CollectReward instead");
        }

        // Checks the amount first, so that the restriction isn't raised for a reward the player
        // doesn't have.
        var entry = FindEntry(reward, amount, LevelOrHighest(reward, level));
        Locator.RestrictionLogic.IncreaseRestrictionAmount(new ZoneIntData(reward, amount));
        TakeOut(entry, amount);
    }

    public void RemoveRewardEntries(Key reward, int amount)
    {
        // With entries at several levels it would be unclear which one to lower, so only a single
        // entry is accepted.
        if (rewards.Get(reward) is not [var only])
            throw new InvalidOperationException("Inventory item cannot be removed without level provided");

        TakeOut(FindEntry(reward, amount, only.RewardLevel), amount);
        Publish(new ZoneRewardsOverviewChangedEvent());
    }

    public void RemoveRewardEntry(Key reward, int level) => rewards.Remove(reward, level);

    public void MarkAllRewardsAsSeen()
    {
        // Loops over a copy, because Set writes to the list being read.
        foreach (var entry in rewards.GetList().ToArray())
            rewards.Set(entry with { WasSeenByUser = true });

        Publish(new ZoneRewardsOverviewChangedEvent());
    }

    public void ClearAllRewards()
    {
        // Copied for the same reason: Remove would change the list during the loop. The rewards
        // are dropped without being granted.
        foreach (var entry in rewards.GetList().ToArray())
            rewards.Remove(entry.ZoneType, entry.RewardLevel);

        Publish(new ZoneRewardsOverviewChangedEvent());
    }

    /// <summary>
    /// With entries at levels 1 and 3, level 0 becomes 3; without entries it stays 0.
    /// </summary>
    private int LevelOrHighest(Key reward, int level) => level == 0 ? GetHighestLevelOfReward(reward) : level;

    private ZoneRewardOverviewItemState FindEntry(Key reward, int amount, int level)
    {
        var entry = rewards.Get(reward, level);
        if (entry.Amount < amount)
        {
            throw Refusal(
                $"Cannot remove: {amount} {NameOf(reward)} with level {level} from RewardOverview, because you only have: {entry.Amount}");
        }

        return entry;
    }

    /// <summary>
    /// Expects an entry that FindEntry has checked, so the amount can't go below zero. An entry
    /// that is used up is removed, since HasItems only looks at the number of entries.
    /// </summary>
    private void TakeOut(ZoneRewardOverviewItemState entry, int amount)
    {
        if (entry.Amount == amount)
            rewards.Remove(entry.ZoneType, entry.RewardLevel);
        else
            rewards.Set(entry with { Amount = entry.Amount - amount });
    }
}
