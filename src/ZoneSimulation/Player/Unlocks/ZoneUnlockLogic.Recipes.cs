/*
 * Builds the lists of goods that menus show, each entry with its amount, unlock level and state.
 * The ConvertToRecipeUnlockList overloads differ in where the amount comes from; all of them
 * create their entries through ConvertToRecipeUnlockInfo, which takes level and state from the
 * other part of this class. Apart from the gifts, the lists then pass through Arrange, which sorts
 * and filters them. Nothing is stored here.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>Goods and whether they are unlocked, in the order of the menus.</summary>
public sealed partial class ZoneUnlockLogic
{
    /// <summary>Returns one recipe for every good that is unlocked at this level or an earlier one.</summary>
    public List<ZoneRecipeConfig> GetNewUnlockedRecipesAtLevel(int currentPlayerLevel) =>
    [
        .. Design.Recipes
            .Where(recipe => GetUnlockLevel(recipe.ProducedGood) <= currentPlayerLevel)
            .DistinctBy(recipe => recipe.ProducedGood),
    ];

    public List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<Key> recipes, bool excludeLocked, bool excludeUnlockedNextLevel, DateTime executionTime)
    {
        return Arrange(recipes.Select(type => ConvertToRecipeUnlockInfo(type, AmountOf(type))), excludeLocked, excludeUnlockedNextLevel);

        // Actions are not held in stock, so they get 0 without asking the item logic.
        int AmountOf(Key type) => ZoneKeyLookUp.IsInGroup(type, Group.Actions) ? 0 : Locator.ItemLogic.GetAmount(type, executionTime);
    }

    /// <summary>
    /// Creates one entry for each recipe, so a good made by two of the recipes appears twice.
    /// </summary>
    public List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        IReadOnlyList<ZoneRecipeConfig> recipes,
        bool excludeLocked,
        bool excludeUnlockedNextLevel,
        DateTime executionTime,
        Key buildingType)
    {
        return Arrange(recipes.Select(recipe => Describe(recipe.ProducedGood)), excludeLocked, excludeUnlockedNextLevel);

        ZoneRecipeUnlockInfo Describe(Key good) => ConvertToRecipeUnlockInfo(
            good,
            Locator.ItemLogic.GetAmount(good, executionTime),
            priority: buildingType == Key.None ? 0 : Design.Recipes.Get(good, buildingType).Priority);
    }

    /// <summary>
    /// Amount is what the player still lacks, not what is in stock.
    /// </summary>
    public List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<ItemDeductionInfo> missingItems, bool excludeLocked, bool excludeUnlockedNextLevel) =>
        Arrange(
            missingItems.Select(item => ConvertToRecipeUnlockInfo(item.ZoneType, item.MissingAmount)),
            excludeLocked,
            excludeUnlockedNextLevel);

    public List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(
        List<ZoneIntData> items, bool excludeLocked, bool excludeUnlockedNextLevel) =>
        Arrange(items.Select(item => ConvertToRecipeUnlockInfo(item.ZoneType, item.Value)), excludeLocked, excludeUnlockedNextLevel);

    /// <summary>
    /// Keeps the order of the gifts and leaves none out, since Arrange isn't called. Each has an
    /// amount of 1.
    /// </summary>
    public List<ZoneRecipeUnlockInfo> ConvertToRecipeUnlockList(List<ZoneGiftConfig> gifts) =>
        gifts.Select(gift => DescribeGift(gift.GiftType));

    /// <summary>Personal gifts are unlocked together with the merchant who sells them.</summary>
    private ZoneRecipeUnlockInfo DescribeGift(Key gift)
    {
        var info = ConvertToRecipeUnlockInfo(gift, amount: 1);
        // Replaces only the state. UnlockLevel still comes from the gift's own config, so it
        // doesn't explain why a personal gift is locked.
        if (ZoneKeyLookUp.HasArchetypeType(gift, ZoneArchetype.NpcGiftType) && !Locator.FriendshipLogic.IsGenericGift(gift))
            info.UnlockState = ToState(Locator.ZoneTypeLogic.Any(Key.GiftMerchant, exists: false, Locator.UnveilLogic.IsEntityUnveiled));

        return info;
    }

    /// <summary>
    /// Level and state are found separately. A good with level 5 can be Locked for a player at
    /// level 7 if a required building isn't finished.
    /// </summary>
    private ZoneRecipeUnlockInfo ConvertToRecipeUnlockInfo(Key recipe, int amount, int priority = 0) => new()
    {
        Recipe = recipe,
        Amount = amount,
        UnlockLevel = GetUnlockLevel(recipe),
        UnlockState = ToState(IsTypeUnlocked(recipe)),
        Priority = priority,
    };

    /// <summary>
    /// Never gives UnlockedNext, since a yes or no can't tell whether something opens at the next
    /// level.
    /// </summary>
    private static UnlockState ToState(bool isUnlocked) => isUnlocked ? UnlockState.Unlocked : UnlockState.Locked;

    /// <summary>
    /// The utility changes the given list in place, and the same list is returned so that callers
    /// can use it as an expression.
    /// </summary>
    private static List<ZoneRecipeUnlockInfo> Arrange(List<ZoneRecipeUnlockInfo> list, bool excludeLocked, bool excludeUnlockedNextLevel)
    {
        RecipeListSortUtils.SortByUnlockLevelAndFilter(list, excludeLocked, excludeUnlockedNextLevel);
        return list;
    }
}
