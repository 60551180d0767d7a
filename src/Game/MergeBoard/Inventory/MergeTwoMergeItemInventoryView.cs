/*
 * Lists the stored items of one board and handles the clicks that its slots pass back.
 * ShowInventory remembers the board and rebuilds the list, and the click handlers publish an
 * action for that same board and then call it again. This class doesn't change the inventory
 * itself.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows the items that were taken off the board, and the next slot for sale.</summary>
public sealed class MergeTwoMergeItemInventoryView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public UiPooledItemsHandler InventoryRoot = null!;

    private Key _boardZoneType;

    public void ShowInventory(Key boardZoneType)
    {
        _boardZoneType = boardZoneType;
        var inventory = InfoService.Player.MergeTwoInventoryInfo;
        // The position in the inventory becomes the slot's index, which OnSlotClicked sends back
        // to say which slot to empty.
        InventoryRoot.Show(
            inventory.GetInventory(boardZoneType).Index(), (MergeTwoInventoryItemSlotView slot, (int Index, EntityId Item) entry) =>
            slot.SetData(this, entry.Item, entry.Index));
        // Spawned after the items so that the slot for sale follows them. It is left out once no
        // more slots can be bought.
        if (!inventory.HasPurchasedAllInventorySlots(boardZoneType))
            InventoryRoot.Spawn<MergeTwoInventoryItemSlotView>().SetLocked(this, inventory.GetInventorySlotPrice(boardZoneType).Value);
    }

    public void OnSlotClicked(MergeTwoInventoryItemSlotView slot)
    {
        // A full board keeps the item in the inventory and only shows a notice.
        if (InfoService.Player.MergeTwoInfo.IsBoardFull(_boardZoneType))
        {
            MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("ui.merge.boardFull"), SpawnPositions.Center, FloatingTime: 1));
            return;
        }

        MessageHub.Publish(new ZoneMergeTwoMoveItemFromInventoryAction
        {
            BoardZoneType = _boardZoneType, Item = slot.EntityId, InventorySlotIndex = slot.SlotIndex,
        });
        // Reads the inventory straight after publishing, so it relies on the action having been
        // handled by then.
        ShowInventory(_boardZoneType);
    }

    /// <summary>
    /// The purchase is published only from the callback of PayDiamonds, so no slot is added unless
    /// that service runs it.
    /// </summary>
    public void OnSlotPurchaseClicked(PremiumButtonView buyButton) => ItemDeductionService.PayDiamonds(buyButton, () =>
    {
        MessageHub.Publish(new ZoneMergeTwoPurchaseInventorySlotAction { BoardZoneType = _boardZoneType });
        ShowInventory(_boardZoneType);
    });
}
