/*
 * Wraps merge board commands as small structs: the fields hold the arguments, and ExecuteOn passes
 * them to one logic object taken from the locator. The structs check no game rules themselves, so
 * a refusal has to come from the logic they call. ExecutionTime and the two random states have
 * setters and are filled from outside; none of the ExecuteOn methods here reads them. To add an
 * action, follow the same pattern and give it its own FeatureSubType.
 */
namespace Modules.ZoneSimulation.Actions;

/// <summary>
/// Pops a bubble without a purchase. No time is handed on, unlike in the purchase action further
/// down.
/// </summary>
public struct ZoneMergeTwoAutoPopItemBubbleAction : ISinglePlayerAction
{
    public required Key BoardZoneType;
    public required EntityId BoardItemEntity;

    public DateTime ExecutionTime { get; set; }
    /// <summary>
    /// ExecuteOn is readonly and can't store the random states, so whoever runs the action has to
    /// set them before and after.
    /// </summary>
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "autoPopItemBubble";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoItemBubbleLogic.AutoPopItemBubble(BoardZoneType, BoardItemEntity);
}

public struct ZoneMergeTwoDeleteBoardItemAction : ISinglePlayerAction
{
    public required EntityId BoardItemEntityId;
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    /// <summary>
    /// The label is a text of its own and not derived from the type name, so renaming the struct
    /// doesn't change it.
    /// </summary>
    public readonly string FeatureSubType => "destroyItem";

    /// <summary>
    /// Passing true asks for validation, because this deletion comes in as an action and not from
    /// other logic. The entity goes before the board here.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoLogic.Destroy(BoardItemEntityId, BoardZoneType, true);
}

public struct ZoneMergeTwoDeliverTaskAction : ISinglePlayerAction
{
    public required Key BoardZoneType;
    public required EntityId TaskId;
    /// <summary>
    /// Not required, unlike the other two fields. If it isn't set, the default EntityId is passed
    /// on, so DeliverTask has to cope with that.
    /// </summary>
    public EntityId PreferItemId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "deliverorder";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoTaskLogic.DeliverTask(BoardZoneType, TaskId, PreferItemId);
}

public struct ZoneMergeTwoInvokeAutoProducerAction : ISinglePlayerAction
{
    public required Key BoardZoneType;
    public required EntityId BoardItemEntity;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "invoke-auto-producers";

    /// <summary>
    /// The entity arrives in a parameter named moveEntity, but the action itself moves nothing.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoProducerLogic.InvokeAutoProductionIfNeeded(BoardZoneType, BoardItemEntity);
}

public struct ZoneMergeTwoInvokeItemAction : ISinglePlayerAction
{
    public required EntityId BoardItemEntityId;
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "invokeItem";

    /// <summary>
    /// Doesn't ask CanInvoke first, so the result of an earlier check isn't carried over.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoLogic.Invoke(BoardItemEntityId, BoardZoneType);
}

public struct ZoneMergeTwoMoveItemAction : ISinglePlayerAction
{
    /// <summary>
    /// Names the cells and not the item, so what gets moved depends on the board at the time of
    /// execution.
    /// </summary>
    public required BoardPosition StartPosition;
    public required BoardPosition TargetPosition;
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "moveitem";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoLogic.MoveBoardItem(StartPosition, TargetPosition, BoardZoneType);
}

public struct ZoneMergeTwoMoveItemFromInventoryAction : ISinglePlayerAction
{
    public required Key BoardZoneType;
    public required EntityId Item;
    /// <summary>
    /// Sent together with the item, so the logic gets both the entity and the slot it is expected
    /// in.
    /// </summary>
    public required int InventorySlotIndex;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "moveItemFromInventory";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoInventoryLogic.MoveBoardItemFromInventory(Item, InventorySlotIndex, BoardZoneType);
}

public struct ZoneMergeTwoMoveItemToInventoryAction : ISinglePlayerAction
{
    /// <summary>
    /// The way into the inventory names a board cell, while the way back names an entity and a
    /// slot.
    /// </summary>
    public required BoardPosition Position;
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "moveItemToInventory";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoInventoryLogic.MoveBoardItemToInventory(Position, BoardZoneType);
}

public struct ZoneMergeTwoPurchaseEnergyShopItemAction : ISinglePlayerAction
{
    /// <summary>
    /// The entity of the shop item is the only argument; no board is named.
    /// </summary>
    public required EntityId EntityId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "purchaseEnergyShopItem";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoShopLogic.PurchaseShopItem(EntityId);
}

public struct ZoneMergeTwoPurchaseInventorySlotAction : ISinglePlayerAction
{
    /// <summary>
    /// Carries neither price nor slot number, so both have to be worked out behind
    /// PurchaseInventorySlot.
    /// </summary>
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "purchaseInventorySlot";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoInventoryLogic.PurchaseInventorySlot(BoardZoneType);
}

public struct ZoneMergeTwoPurchaseItemBubbleAction : ISinglePlayerAction
{
    public required Key BoardZoneType;
    public required EntityId ItemId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "purchaseItemBubble";

    /// <summary>
    /// The time comes from the locator and not from this struct's own ExecutionTime. It is needed
    /// because the cost and the expiry of a bubble are asked for a point in time.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.MergeTwoItemBubbleLogic.PurchaseItemBubble(BoardZoneType, ItemId, locator.GetCurrentActionExecutionTime());
}

public struct ZoneMergeTwoStartBoardAction : ISinglePlayerAction
{
    /// <summary>
    /// Needs only the type of the board; the layout isn't part of the action.
    /// </summary>
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "startboard";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoLogic.StartBoard(BoardZoneType);
}

public struct ZoneMergeTwoUnlockLevelTilesAction : ISinglePlayerAction
{
    /// <summary>
    /// The level isn't sent along, so the logic has to look it up itself.
    /// </summary>
    public required Key BoardZoneType;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MergeTwo;
    public readonly string FeatureSubType => "unlocklevel";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoLogic.UnlockTilesViaPlayerLevel(BoardZoneType);
}

/// <summary>
/// Differs from the other actions: it counts towards the collections feature, names no board, and
/// also exposes its item through IZoneFeatureItem.
/// </summary>
public struct ZoneCollectMergeTwoCollectionRewardAction : ISinglePlayerAction, IZoneFeatureItem
{
    public required Key Item;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Collections;
    /// <summary>
    /// The label is the name of the item, so it varies with the data where the other actions use a
    /// fixed text.
    /// </summary>
    public readonly string FeatureSubType => GameEnum.GetName(Item);
    public readonly Key FeatureItem => Item;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MergeTwoCollectionsLogic.CollectReward(Item);
}
