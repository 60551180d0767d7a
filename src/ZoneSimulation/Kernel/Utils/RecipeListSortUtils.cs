/*
 * Offers two ways to order a recipe list in place. SortRecipeListByLevelUnlockAndPriority only
 * sorts, using CompareItems, while SortByUnlockLevelAndFilter sorts by level alone, then changes
 * states and removes entries.
 */
namespace Modules.ZoneSimulation.Utils;

/// <summary>Sorts recipes for the production screens.</summary>
public static class RecipeListSortUtils
{
    public static void SortRecipeListByLevelUnlockAndPriority(List<ZoneRecipeUnlockInfo> list) => list.Sort(CompareItems);

    public static int CompareItems(ZoneRecipeUnlockInfo item1, ZoneRecipeUnlockInfo item2)
    {
        // As soon as one of the two is an upgrade, level and priority are ignored and the recipe
        // keys decide.
        if (IsUpgrade(item1) || IsUpgrade(item2))
            return item1.Recipe.CompareTo(item2.Recipe);

        // Tuples compare from left to right, so level 3 with priority 9 comes before level 4 with
        // priority 1.
        return (item1.UnlockLevel, item1.Priority, item1.Recipe).CompareTo((item2.UnlockLevel, item2.Priority, item2.Recipe));
    }

    /// <summary>
    /// Marks the recipes that the next level unlocks. A recipe stays in the list as long as the player has some of its good.
    /// </summary>
    public static void SortByUnlockLevelAndFilter(List<ZoneRecipeUnlockInfo> list, bool excludeLocked, bool excludeUnlockedNextLevel)
    {
        // Must come first, so that the first entry that isn't unlocked also has the lowest level
        // of such entries. List.Sort isn't stable, so recipes of equal level may change places.
        list.Sort((item1, item2) => item1.UnlockLevel.CompareTo(item2.UnlockLevel));

        var firstLocked = list.FindIndex(item => item.UnlockState != UnlockState.Unlocked);
        // The filter below never removes unlocked recipes, so nothing is left to do.
        if (firstLocked < 0)
            return;

        var nextLevel = list[firstLocked].UnlockLevel;
        for (var i = firstLocked; i < list.Count; i++)
        {
            if (list[i].UnlockState != UnlockState.Unlocked && list[i].UnlockLevel == nextLevel)
                list[i] = list[i] with { UnlockState = UnlockState.UnlockedNext };
        }

        // Relies on the states set above. With locked recipes at levels 5 and 7 and amounts of 0,
        // excludeUnlockedNextLevel decides about level 5 and excludeLocked about level 7.
        list.RemoveAll(item => item.Amount == 0 && item.UnlockState switch
        {
            UnlockState.UnlockedNext when item.UnlockLevel == nextLevel => excludeUnlockedNextLevel,
            UnlockState.Locked => excludeLocked,
            _ => false,
        });
    }

    private static bool IsUpgrade(ZoneRecipeUnlockInfo item) => ZoneKeyLookUp.IsInGroup(item.Recipe, ZoneTypeNames.Group.Upgrade);
}
