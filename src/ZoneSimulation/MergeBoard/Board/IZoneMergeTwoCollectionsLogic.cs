namespace Modules.ZoneSimulation.Logic;

public interface IZoneMergeTwoCollectionsInfo
{
    ZoneMergeTwoCollectionsState.ItemState GetState(ZoneTypeNames.Key zoneType);
    bool IsHint(ZoneTypeNames.Key zoneType);
    bool IsKnown(ZoneTypeNames.Key zoneType);
    bool IsRewardCollected(ZoneTypeNames.Key zoneType);
    bool HasUncollectedRewards();
}

public interface IZoneMergeTwoCollectionsLogic : IZoneMergeTwoCollectionsInfo
{
    void SetHint(ZoneTypeNames.Key zoneType);
    void SetKnown(ZoneTypeNames.Key zoneType, BoardPosition position);
    void CollectReward(ZoneTypeNames.Key zoneType);
}
