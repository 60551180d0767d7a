using static Pallmere.Game.Farm.ProductionScreenView;

namespace Pallmere.Game.Farm;

/// <summary>
/// The row behind a workshop's main slot: its own places, then that of the golden pass, then the one for sale. A good that outlasts
/// the pass keeps its place and its mark.
/// </summary>
/// <param name="maxSlots">With the main slot, without that of the golden pass.</param>
public readonly struct ProductionQueueLayout(ZoneProductionInfo info, int maxSlots)
{
    /// <summary>The place whose price is asked; the main slot is 0.</summary>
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
