/*
 * Answers what the build menu may show and how many buildings of a type the player has and may
 * have. IZoneBuildingLogic adds the count of a single type, without its main building.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneBuildingDataProvider
{
    List<Key> GetBuildingList(ZoneTypeNames.Group categoryGroup);
    int GetCurrentCount(Key zoneType);
    /// <summary>
    /// Null means that the type has no limit.
    /// </summary>
    int? GetMaxCount(Key zoneType);
    bool NeedsToBeDiscovered(Key zoneType);
    ZoneTypeNames.Group GetBuildingMenuCategory(Key zoneType);
    Key GetLocalBranchBuildingType(Key mainBuildingType, bool includePremiumVariants);
    Key GetMainBuildingType(Key localBranchBuildingType, bool includePremiumVariants);
    bool CanBeBought(Key zoneType);
    bool IsVisibleInBuildMenu(Key zoneType);
}

public interface IZoneBuildingLogic : IZoneBuildingDataProvider
{
    /// <summary>The number of bought and given buildings, without stored ones.</summary>
    int GetPurchasedAndGiftedCount(Key zoneType);
}
