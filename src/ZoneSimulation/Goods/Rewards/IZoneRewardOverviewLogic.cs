/*
 * Queries and changes for rewards that wait for the player, kept per type and level.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneRewardOverviewInfo
{
    bool HasUnseenItems();
    bool HasItems();
    IReadOnlyList<ZoneRewardOverviewItemState> GetAllItems();
    bool HasItem(Key reward, int amount, int level);
    bool HasItem(Key reward, int amount);
    int GetAmount(Key zoneType);
    int GetAmountWithLevel(Key zoneType, int level);
    int GetHighestLevelOfReward(Key zoneType);

    /// <summary>Whether the player takes this reward by placing it in the world instead of accepting it.</summary>
    bool IsPlacedInBuildMode(Key reward);
}

public interface IZoneRewardOverviewLogic : IZoneRewardOverviewInfo
{
    void MarkAllRewardsAsSeen();
    /// <summary>
    /// Adds a single piece, so three pieces take three calls.
    /// </summary>
    void AddReward(Key reward, int level);
    void CollectReward(Key reward, int amount, int level);
    void RemovePlacedBuildingReward(Key reward, int amount, int level);
    void ClearAllRewards();
    /// <summary>
    /// Drops the whole entry whatever its amount is, and grants nothing.
    /// </summary>
    void RemoveRewardEntry(Key reward, int level);
    /// <summary>
    /// Takes no level, so it throws unless the reward has an entry at exactly one level.
    /// </summary>
    void RemoveRewardEntries(Key reward, int amount);
}
