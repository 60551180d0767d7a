/*
 * Changes the caller's list in place. AggregateItems and AddItemsToItemList lead to
 * AddItemToItemList, which scans the list for the type of each item.
 */
namespace Modules.ZoneSimulation.Utils;

/// <summary>Merges items into lists in which each type appears once. Amounts of 0 stay in the list.</summary>
public static class ItemUtils
{
    public static void AddItemToItemList(ZoneIntData itemToAdd, List<ZoneIntData> itemList)
    {
        var position = itemList.FindIndex(item => item.ZoneType == itemToAdd.ZoneType);
        // Adding 3 to an entry of 5 puts a new entry of 8 at the same position, while a type that
        // isn't found goes to the end.
        if (position < 0)
            itemList.Add(itemToAdd);
        else
            itemList[position] = new ZoneIntData(itemToAdd.ZoneType, itemList[position].Value + itemToAdd.Value);
    }

    public static void AddItemsToItemList(IEnumerable<ZoneIntData> itemsToAdd, List<ZoneIntData> itemList)
    {
        // The source must not be itemList itself, because changing a list while it is enumerated
        // throws.
        foreach (var item in itemsToAdd)
            AddItemToItemList(item, itemList);
    }

    public static void AggregateItems(List<ZoneIntData> itemList, IEnumerable<ZoneIntData> itemsToAdd) =>
        AddItemsToItemList(itemsToAdd, itemList);
}
