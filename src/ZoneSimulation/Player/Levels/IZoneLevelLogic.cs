/*
 * Keeps levels and experience per target, of which the player's character is one.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneLevelDataProvider
{
    ZoneLevelInfo? GetInfo(Key target);
    int GetLevel(Key target);
    int GetMaxLevel(Key target);
    int GetXp(Key target);
    /// <summary>
    /// The player's level logic passes -1 for its current threshold, and level - 1 for the one just
    /// passed.
    /// </summary>
    int GetXpForNextLevel(Key target, int level);
    List<ZoneIntData> GetRewardsForLevel(Key target, int level);
    IReadOnlyList<ZoneIntData> GetRewardsForNpcGachaLevel(Key target, int level);
    IReadOnlyList<ZoneIntData> GetMilestoneRewardsForLevel(IReadOnlyList<ZoneIntData> rewards);
    bool IsMilestoneReward(Key rewardZoneType);
}

public interface IZoneLevelLogic : IZoneLevelDataProvider
{
    /// <summary>
    /// Changes made here don't go through AddXp, so no reached levels are reported.
    /// </summary>
    IZoneListWriteAccess<ZoneLevelState, Key> Data { get; }

    /// <summary>Adds experience and returns the levels that were reached.</summary>
    List<ZoneLevelInfo> AddXp(Key target, int xpAmount);
}
