namespace Modules.ZoneSimulation.Logic;

public interface IZoneLevelDataProvider
{
    ZoneLevelInfo? GetInfo(ZoneTypeNames.Key target);
    int GetLevel(ZoneTypeNames.Key target);
    int GetMaxLevel(ZoneTypeNames.Key target);
    int GetXp(ZoneTypeNames.Key target);
    int GetXpForNextLevel(ZoneTypeNames.Key target, int level);
    List<ZoneIntData> GetRewardsForLevel(ZoneTypeNames.Key target, int level);
    IReadOnlyList<ZoneIntData> GetRewardsForNpcGachaLevel(ZoneTypeNames.Key target, int level);
    IReadOnlyList<ZoneIntData> GetMilestoneRewardsForLevel(IReadOnlyList<ZoneIntData> rewards);
    bool IsMilestoneReward(ZoneTypeNames.Key rewardZoneType);
}

public interface IZoneLevelLogic : IZoneLevelDataProvider
{
    IZoneListWriteAccess<ZoneLevelState, ZoneTypeNames.Key> Data { get; }

    /// <summary>The levels that the target reached on the way.</summary>
    List<ZoneLevelInfo> AddXp(ZoneTypeNames.Key target, int xpAmount);
}
