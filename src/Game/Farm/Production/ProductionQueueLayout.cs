using static Pallmere.Game.Farm.ProductionScreenView;

namespace Pallmere.Game.Farm;

/// <summary>
/// The slots after a workshop's main one: first its own, then that of the golden pass, and then the one that can be bought. If a good is
/// still in the slot of the pass when the pass ends, the slot stays until the good has left it.
/// </summary>
/// <param name="maxSlots">The greatest number of slots, including the main one but not that of the golden pass.</param>
public readonly struct ProductionQueueLayout(ZoneProductionInfo info, int maxSlots)
{
    /// <summary>The index of the slot whose price is shown. The main slot has index 0.</summary>
    public int PlaceForSale => HasPassPlace ? UnlockButtonIndex : UnlockButtonIndex + 1;

    private bool HasPassPlace => info.GoldenPassSlotState != GoldenPassSlotState.Disable;

    private bool IsPassLocked => info.GoldenPassSlotState == GoldenPassSlotState.Locked;

    private int Used => Math.Max(info.SlotsUnlocked, info.QueuedGoods.Count + 1);

    private int UnlockButtonIndex => IsPassLocked ? Used : Used - 1;

    public (SlotState State, bool IsGoldenPass) At(int index)
    {
        if (index == UnlockButtonIndex && Used < maxSlots + (HasPassPlace ? 1 : 0))
            return (SlotState.Locked, false);
        var isLast = index == UnlockButtonIndex - 1;
        if (isLast && IsPassLocked)
            return (SlotState.GoldenPassLocked, false);
        var isMarked = isLast && (info.QueuedGoods.Count >= info.SlotsUnlocked || info.GoldenPassSlotState == GoldenPassSlotState.Unlocked);
        if (index < info.QueuedGoods.Count)
            return (SlotState.Filled, isMarked);
        return index < info.SlotsUnlocked - 1 ? (SlotState.Empty, isMarked) : (SlotState.Disabled, false);
    }
}
