/*
 * Keeps a list of entity ids for each board, in which the position is the slot and an invalid id
 * marks a free one. InitializeInventory has to run first, because moves, purchases and most
 * queries refuse a board without saved slots. Moves write into the saved list directly, while a
 * purchase stores a new list that is one slot longer.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Slots for items that aren't on the board. A stored item stays the same entity, with its counter and its cooldown.</summary>
public sealed class ZoneMergeTwoInventoryLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneMergeTwoInventoryState, Key, EntityId> inventories)
    : ZoneLogic(locator), IZoneMergeTwoInventoryLogic
{
    public List<EntityId> GetInventory(Key boardZoneType) => inventories.Get(boardZoneType).InventoryEntities ?? [];

    public bool IsInventoryFull(Key boardZoneType) => !SlotsOf(boardZoneType).Contains(EntityId.Invalid);

    public bool HasPurchasedAllInventorySlots(Key boardZoneType) =>
        SlotsOf(boardZoneType).Count >= ConfigOf(boardZoneType).MaxInventorySize;

    /// <summary>
    /// Gives 0 for a board without an inventory instead of refusing, and skips free slots before
    /// asking for a type.
    /// </summary>
    public int GetAmountOfItemsInInventory(Key boardZoneType, Key zoneType) =>
        inventories.TryGet(boardZoneType)?.InventoryEntities?.Count(
            item => item != EntityId.Invalid && Locator.ZoneTypeLogic.Get(item) == zoneType)
        ?? 0;

    /// <summary>
    /// The price grows with each slot beyond the initial ones. With base price 10 and multiplier 2,
    /// the first extra slot costs 10 and the third costs 40.
    /// </summary>
    public ZoneIntData GetInventorySlotPrice(Key boardZoneType)
    {
        var config = ConfigOf(boardZoneType);
        var bought = SlotsOf(boardZoneType).Count - config.InitialInventorySize;
        var price = Math.Floor(Math.Pow(config.InventorySlotPriceMultiplier, bought) * config.InventorySlotBasePrice);
        // The limit is applied before the cast, so that a huge power doesn't overflow the integer.
        return new(Key.HardCurrency, (int)Math.Min(price, config.InventorySlotMaxPrice));
    }

    public void InitializeInventory(Key boardZoneType)
    {
        var board = Design.GetMergeBoardOnStage(boardZoneType);
        List<EntityId> slots = [.. Enumerable.Repeat(EntityId.Invalid, board.Inventory.InitialInventorySize)];
        inventories.Add(new() { BoardZoneType = boardZoneType, InventoryEntities = slots }, board.StageId);
    }

    /// <summary>Buys a slot. The screen makes sure that there aren't too many.</summary>
    public void PurchaseInventorySlot(Key boardZoneType)
    {
        // The price depends on the number of slots, so it has to be read before the new slot is
        // added.
        var price = GetInventorySlotPrice(boardZoneType);
        if (price.Value >= 1)
            Locator.ItemLogic.Deduct(price, useHardCurrency: false);

        inventories.Set(new() { BoardZoneType = boardZoneType, InventoryEntities = [.. SlotsOf(boardZoneType), EntityId.Invalid] });
    }

    public void MoveBoardItemToInventory(BoardPosition cell, Key boardZoneType)
    {
        var item = Locator.MergeTwoLogic.GetBoardEntity(boardZoneType, cell);
        if (Locator.MergeTwoItemBubbleLogic.IsInBubble(item))
            throw Refusal("Cannot move bubble item to inventory");

        if (IsInventoryFull(boardZoneType))
            throw Refusal("Inventory is full");

        // Both refusals come before this, so a refused move leaves the board as it was. The
        // entity's states are kept because the item lives on in its slot.
        Locator.MergeTwoLogic.RemoveBoardItem(
            boardZoneType, cell, MergeTwoBoardItemRemoved.RemoveContext.MoveToInventory, destroyEntityStates: false);
        var slots = SlotsOf(boardZoneType);
        // Takes the first free slot. The check for a full inventory guarantees that there is one.
        slots[slots.IndexOf(EntityId.Invalid)] = item;
    }

    public void MoveBoardItemFromInventory(EntityId itemEntityId, int inventorySlotIndex, Key boardZoneType)
    {
        var slots = SlotsOf(boardZoneType);
        // The invalid id needs its own check, because free slots contain it and the search would
        // find it.
        if (itemEntityId == EntityId.Invalid || !slots.Contains(itemEntityId))
            throw Refusal("Item not in inventory");

        if (slots.IndexOf(itemEntityId) != inventorySlotIndex)
            throw Refusal($"Inventory slot {inventorySlotIndex} does not hold {itemEntityId}");

        var corner = Locator.MergeTwoLogic.GetBoard(boardZoneType).BottomLeftPosition;
        Locator.MergeTwoLogic.AddBoardItem(boardZoneType, itemEntityId, corner, MergeTwoBoardItemAdded.Context.Inventory);
        Locator.MergeTwoProducerLogic.InvokeAutoProductionIfNeeded(boardZoneType, itemEntityId);
        // The slot is freed last, so an item that the board refuses with an exception stays in the
        // inventory.
        slots[inventorySlotIndex] = EntityId.Invalid;
    }

    private ZoneMergeTwoInventoryConfig ConfigOf(Key boardZoneType) => Design.GetMergeBoardOnStage(boardZoneType).Inventory;

    /// <summary>Returns the saved list itself.</summary>
    private List<EntityId> SlotsOf(Key boardZoneType) =>
        inventories.Contains(boardZoneType)
            ? GetInventory(boardZoneType)
            : throw Refusal($"Inventory state not found for board type {boardZoneType}");
}
