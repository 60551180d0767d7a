namespace Pallmere.Game.Farm;

/// <summary>Sorts the build menu so that everything that can be placed now comes first.</summary>
public sealed class BuildMenuOrder(IInfoService info)
{
    public enum BuildingOrder
    {
        Free = 0,
        Fragment = 1,
        MainProduction = 2,
        LocalBranch = 3,
        OtherBuildable = 4,
        Locked = 5,
        Maxed = 6,
    }

    /// <summary>Sorts the types. Equal ones stay in the order of the design.</summary>
    public List<Key> SortItems(IEnumerable<Key> types) =>
        [.. types.OrderBy(RankOf).ThenBy(type => RankOf(type) == BuildingOrder.Locked ? GetNextLevelOrFirstLevel(type) : 0)];

    public BuildingOrder RankOf(Key type)
    {
        var restrictions = info.Player.Restrictions;
        var buildings = info.Stage.Building;
        if (ZoneKeyLookUp.IsInGroup(type, ZoneTypeNames.Group.FragmentBuildings))
            return BuildingOrder.Fragment;
        if (info.Stage.BuildMode.GetFreeAmount(type) > 0)
            return BuildingOrder.Free;
        if (!info.Player.Unlocks.IsTypeUnlocked(type) || IsUndiscovered(type))
            return BuildingOrder.Locked;
        if (restrictions.IsRestricted(type))
            return restrictions.GetNextAvailabilityLevel(type) != null ? BuildingOrder.Locked : BuildingOrder.Maxed;
        if (buildings.GetLocalBranchBuildingType(type, includePremiumVariants: false) != Key.None)
            return BuildingOrder.MainProduction;
        return IsLocalBranchBuilding(type) ? BuildingOrder.LocalBranch : BuildingOrder.OtherBuildable;
    }

    /// <summary>Returns the types that can be built now and that the player hasn't seen in the menu yet.</summary>
    public List<Key> FindNews(IReadOnlyList<Key> types)
    {
        var unseen = info.Player.NewUnlocks.GetUnseenItems();
        return [.. types.Where(type => unseen.Contains(type) && RankOf(type) < BuildingOrder.Locked)];
    }

    public bool IsUndiscovered(Key type) =>
        info.Player.Restrictions.HasRestrictionFeature(type) && info.Stage.Building.NeedsToBeDiscovered(type);

    public bool IsLocalBranchBuilding(Key type) => info.Stage.Building.GetMainBuildingType(type, includePremiumVariants: false) != Key.None;

    public int GetNextLevelOrFirstLevel(Key type) =>
        info.Player.Restrictions.GetNextAvailabilityLevel(type) ?? info.Player.Unlocks.GetUnlockLevel(type);
}
