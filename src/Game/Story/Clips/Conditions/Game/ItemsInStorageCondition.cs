/*
 * Compares the amount of an item that the player owns now with the given value; with a value of 5,
 * owning 7 meets only OwnsMore and owning 5 only OwnsExactly.
 */
namespace Pallmere.Game.Story;

public sealed class ItemsInStorageCondition(ItemsInStorageCondition.ItemsInStorageCheckType checkType, ZoneIntData item)
    : BaseCompleteCondition
{
    public enum ItemsInStorageCheckType
    {
        OwnsMore = 0,
        OwnsExactly = 1,
        OwnsLess = 2,
    }

    public override bool IsCompleted() => Locator.Player.Items.GetAmount(item.ZoneType, Locator.Now).CompareTo(item.Value) switch
    {
        > 0 => checkType == ItemsInStorageCheckType.OwnsMore,
        0 => checkType == ItemsInStorageCheckType.OwnsExactly,
        < 0 => checkType == ItemsInStorageCheckType.OwnsLess,
    };
}
