namespace Modules.ZoneSimulation.Logic;

public interface IZoneRewardOverviewInfo
{
    bool HasUnseenItems();
    bool HasItems();
    IReadOnlyList<ZoneRewardOverviewItemState> GetAllItems();
    bool HasItem(ZoneTypeNames.Key reward, int amount, int level);
    bool HasItem(ZoneTypeNames.Key reward, int amount);
    int GetAmount(ZoneTypeNames.Key zoneType);
    int GetAmountWithLevel(ZoneTypeNames.Key zoneType, int level);
    int GetHighestLevelOfReward(ZoneTypeNames.Key zoneType);

    /// <summary>Such a reward leaves the overview by being placed in the world, not by being accepted.</summary>
    bool IsPlacedInBuildMode(ZoneTypeNames.Key reward);
}

public interface IZoneRewardOverviewLogic : IZoneRewardOverviewInfo
{
    void MarkAllRewardsAsSeen();
    void AddReward(ZoneTypeNames.Key reward, int level);
    void CollectReward(ZoneTypeNames.Key reward, int amount, int level);
    void RemovePlacedBuildingReward(ZoneTypeNames.Key reward, int amount, int level);
    void ClearAllRewards();
    void RemoveRewardEntry(ZoneTypeNames.Key reward, int level);
    void RemoveRewardEntries(ZoneTypeNames.Key reward, int amount);
}
