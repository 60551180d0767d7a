namespace Modules.ZoneSimulation.Logic;

public interface IZoneBuildingDataProvider
{
    List<ZoneTypeNames.Key> GetBuildingList(ZoneTypeNames.Group categoryGroup);
    int GetCurrentCount(ZoneTypeNames.Key zoneType);
    int? GetMaxCount(ZoneTypeNames.Key zoneType);
    bool NeedsToBeDiscovered(ZoneTypeNames.Key zoneType);
    ZoneTypeNames.Group GetBuildingMenuCategory(ZoneTypeNames.Key zoneType);
    ZoneTypeNames.Key GetLocalBranchBuildingType(ZoneTypeNames.Key mainBuildingType, bool includePremiumVariants);
    ZoneTypeNames.Key GetMainBuildingType(ZoneTypeNames.Key localBranchBuildingType, bool includePremiumVariants);
    bool CanBeBought(ZoneTypeNames.Key zoneType);
    bool IsVisibleInBuildMenu(ZoneTypeNames.Key zoneType);
}

public interface IZoneBuildingLogic : IZoneBuildingDataProvider
{
    /// <summary>Without the stored ones.</summary>
    int GetPurchasedAndGiftedCount(ZoneTypeNames.Key zoneType);
}
