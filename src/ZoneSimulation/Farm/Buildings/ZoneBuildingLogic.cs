/*
 * Decides which buildings the menu lists, in which category, and how many of them the player has
 * and may have. IsVisibleInBuildMenu is the central rule: GetBuildingList filters by it and
 * GetBuildingMenuCategory asks it first. Counts come from purchases and gifts, limits from
 * RestrictionLogic. The class stores nothing, so the answers follow the current state.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// The buildings that the build menu offers. Once the player owns a building that has a local branch, the menu offers the branch instead,
/// and both count together.
/// </summary>
public sealed class ZoneBuildingLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneBuildingLogic
{
    public List<Key> GetBuildingList(Group categoryGroup) =>
    [
        .. GetBuildingMenuEntriesForCategory(categoryGroup)
            .Where(IsVisibleInBuildMenu)
            .OrderBy(type => Design.Constructions.Get(type).BuildMenuOrderIndex),
    ];

    public int GetPurchasedAndGiftedCount(Key zoneType) =>
        Locator.PurchaseHistoryLogic.GetPurchaseCount(zoneType) + Locator.BuildingInventoryLogic.GetGiftedObjectsInZone(zoneType);

    /// <summary>
    /// A branch also counts its main building: one branch and one main building make 2. Asked for
    /// the main building, it counts that type alone.
    /// </summary>
    public int GetCurrentCount(Key zoneType) =>
        GetPurchasedAndGiftedCount(zoneType) + (FindMainBuilding(zoneType) is { } main ? GetPurchasedAndGiftedCount(main) : 0);

    /// <summary>
    /// A branch without a limit stays unlimited, since null plus a number is null, while a main
    /// building without one adds 0. Limits of 2 for the branch and 1 for the main building give 3.
    /// </summary>
    public int? GetMaxCount(Key zoneType) =>
        Locator.RestrictionLogic.GetRestrictedCount(zoneType)
        + (FindMainBuilding(zoneType) is { } main ? Locator.RestrictionLogic.GetRestrictedCount(main) ?? 0 : 0);

    public bool NeedsToBeDiscovered(Key zoneType) =>
        GetPurchasedAndGiftedCount(zoneType) > 0 && Locator.ZoneTypeLogic.None(zoneType, exists: true);

    public Key GetLocalBranchBuildingType(Key mainBuildingType, bool includePremiumVariants) =>
        Design.LocalBranches.TryGet(mainBuildingType, out var pair) && (includePremiumVariants || !pair.IsPremiumVariant)
            ? pair.LocalBranchBuilding
            : Key.None;

    public Key GetMainBuildingType(Key localBranchBuildingType, bool includePremiumVariants) =>
        Design.LocalBranchByBranch.TryGet(localBranchBuildingType, out var pair) && (includePremiumVariants || !pair.IsPremiumVariant)
            ? pair.MainBuilding
            : Key.None;

    /// <summary>
    /// A type without a construction config can't be bought either.
    /// </summary>
    public bool CanBeBought(Key zoneType) => Design.Constructions.TryGet(zoneType) is { CannotBeBought: false };

    public bool IsVisibleInBuildMenu(Key zoneType)
    {
        // This check comes first because it also proves that the type has a construction config,
        // which the next check reads. Types that can't be bought show only while the inventory
        // holds one.
        if (!CanBeBought(zoneType))
            return Locator.BuildingInventoryLogic.GetInventoryAmount(zoneType) > 0;

        if (!Design.Constructions.Get(zoneType).ShowInBuildMenuScreen)
            return false;

        // A main building gives way to its branch as soon as one is owned. The last check is the
        // counterpart that lets the branch in, so the two swap places at a count of 1.
        if (GetLocalBranchBuildingType(zoneType, includePremiumVariants: false) != Key.None)
            return GetPurchasedAndGiftedCount(zoneType) == 0;

        if (ZoneKeyLookUp.IsInGroup(zoneType, Group.FragmentBuildings) && Locator.FragmentLogic.GetFragmentAmountForBuilding(zoneType) == 0)
            return false;

        return FindMainBuilding(zoneType) is not { } main || GetPurchasedAndGiftedCount(main) > 0;
    }

    /// <summary>
    /// The guards run before the archetypes, so a hidden type has no category and a decoration made
    /// from fragments goes under fragments.
    /// </summary>
    public Group GetBuildingMenuCategory(Key zoneType) => ZoneKeyLookUp.GetArchetype(zoneType) switch
    {
        _ when !IsVisibleInBuildMenu(zoneType) => Group.None,
        _ when ZoneKeyLookUp.IsInGroup(zoneType, Group.FragmentBuildings) => Group.FragmentBuildings,
        ZoneArchetype.ProductionBuilding or ZoneArchetype.AutoProduction or ZoneArchetype.ConversionBuilding => Group.ProductionBuildings,
        ZoneArchetype.FarmPlotType => Group.FarmingBuildings,
        ZoneArchetype.Animals => Group.DomesticAnimals,
        ZoneArchetype.Decoration => Group.Decorations,
        ZoneArchetype.NpcHomesType => Group.MiscBuildings,
        _ => Group.None,
    };

    /// <summary>
    /// Turns Key.None into null so that callers can match on it. Premium branches find no main
    /// building here and therefore count alone.
    /// </summary>
    private Key? FindMainBuilding(Key branch) =>
        GetMainBuildingType(branch, includePremiumVariants: false) is var main and not Key.None ? main : null;

    /// <summary>
    /// A group that isn't a menu category throws instead of giving an empty menu.
    /// </summary>
    private static IEnumerable<Key> GetBuildingMenuEntriesForCategory(Group buildingMenuCategory) => buildingMenuCategory switch
    {
        Group.MiscBuildings => TypesOf(ZoneArchetype.NpcHomesType),
        Group.FragmentBuildings => ZoneKeyLookUp.GetZoneTypes(Group.FragmentBuildings),
        Group.ProductionBuildings => TypesOf(
            ZoneArchetype.ProductionBuilding,
            ZoneArchetype.AutoProduction,
            ZoneArchetype.ConversionBuilding,
            ZoneArchetype.ResourceFactoryType),
        Group.FarmingBuildings => TypesOf(ZoneArchetype.FarmPlotType),
        Group.DomesticAnimals => TypesOf(ZoneArchetype.Animals),
        Group.Decorations => TypesOf(ZoneArchetype.Decoration, ZoneArchetype.BuildableTreasure),
        _ => throw new ArgumentException(
            $"Missing implementation for creating list for build menu type {buildingMenuCategory}", nameof(buildingMenuCategory)),
    };

    private static IEnumerable<Key> TypesOf(params ZoneArchetype[] archetypes) => archetypes.SelectMany(ZoneKeyLookUp.GetZoneTypes);
}
