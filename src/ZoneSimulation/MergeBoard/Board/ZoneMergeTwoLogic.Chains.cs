/*
 * Answers which items combine and how an item's chain runs. Combinations are looked up by their
 * first item when going forward, and through the dictionary of results when going back.
 * MergeChain.After does the walking in both directions and stops at circles. The dictionary is
 * built on first use and then kept.
 */
using ItemState = Modules.ZoneSimulation.State.ZoneMergeTwoCollectionsState.ItemState;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneMergeTwoLogic
{
    /// <summary>The combination that creates each item. If there are several, the first one in the design counts.</summary>
    private Dictionary<Key, ZoneMergeTwoCombinationConfig> CombinationsByResult =>
        field ??= Design.MergeTwoCombinationConfigs.DistinctBy(combination => combination.Result)
            .ToDictionary(combination => combination.Result);

    public bool TryGetCombinationConfig(Key moveType, Key targetType, out ZoneMergeTwoCombinationConfig combination)
    {
        // A design entry names its two items in one order, but the player may drop either on the
        // other, so both orders are tried.
        var found = FindCombination(moveType, targetType) ?? FindCombination(targetType, moveType);
        combination = found ?? default;
        return found != null;
    }

    public bool TryGetBaseItem(Key itemType, out Key baseItemType)
    {
        var isResult = CombinationsByResult.TryGetValue(itemType, out var combination);
        // If nothing creates the item, this is the default key, so the return value has to be
        // checked first.
        baseItemType = combination.Item;
        return isResult;
    }

    public List<(Key Item, ItemState State)> GetMergeChain(Key itemType)
    {
        // Walks back from the item and reverses the result. With A+A=B and B+B=C, the chain of B
        // is A from here, then B, then C from the forward walk.
        var before = MergeChain.After(itemType, item => TryGetBaseItem(item, out var baseItem) ? baseItem : null).Reverse();
        var after = MergeChain.After(itemType, item => FindCombination(item, item)?.Result);
        // In a circle both walks can find the same items, so Distinct keeps the first of each.
        return [.. before.Append(itemType).Concat(after).Distinct().Select(item => (item, ShownState(item)))];

        // A player who opens the chain of an item knows at least that item.
        ItemState ShownState(Key item) => Locator.MergeTwoCollectionsLogic.GetState(item) switch
        {
            ItemState.Unknown when item == itemType => ItemState.Hint,
            var state => state,
        };
    }

    /// <summary>
    /// Counts the steps back to an item that no combination creates: with A+A=B and B+B=C, A has
    /// depth 0 and C has depth 2.
    /// </summary>
    private int GetMergeChainDepth(Key item) =>
        MergeChain.After(item, result => CombinationsByResult.TryGetValue(result, out var from) ? from.CombineItem : null).Count();

    private bool IsLastItemOfMergeChain(Key item) => Design.MergeTwoCombinationConfigs.All(combination => combination.CombineItem != item);

    private ZoneMergeTwoCombinationConfig? FindCombination(Key item, Key partner) =>
        Design.MergeTwoCombinationConfigs.TryGet(item, out var combination) && combination.CombineItem == partner ? combination : null;
}
