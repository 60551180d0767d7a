/*
 * Tells listeners what has happened on a merge board, as immutable messages that carry ids, types
 * and positions. The logic classes publish them after the change they describe, except that a
 * collected item is reported while it still lies on the board. An entity id may therefore belong
 * to an item that no longer exists, which is why several messages carry the item type as well. The
 * last two messages concern the sticker album and implement IMessage instead of IZoneEvent.
 */
namespace Modules.ZoneSimulation.Events;

public sealed record MergeTwoBoardItemAdded(
    Key BoardZoneType,
    EntityId ItemEntityId,
    Key ItemType,
    MergeTwoBoardItemAdded.Context ContextType,
    BoardPosition? OriginBoardPosition) : IZoneEvent
{
    public enum Context
    {
        Default = 0,
        Producer = 1,
        MergeExtraLoot = 2,
        MergeItemBubble = 3,
        /// <summary>
        /// Marks the reward that a bubble leaves behind. The bubbled item itself goes with the
        /// RemoveContext of the same name.
        /// </summary>
        MergeItemBubbleAutoPop = 4,
        PendingGift = 5,
        Inventory = 6,
    }
}

public sealed record MergeTwoBoardItemBubblePurchased(Key BoardZoneType, EntityId ItemEntityId) : IZoneEvent;

public sealed record MergeTwoBoardItemCollected(
    Key BoardZoneType,
    EntityId ItemEntityId,
    Key ItemType,
    BoardPosition SpawnPosition,
    ZoneIntData[] Loot) : IZoneEvent;

/// <summary>
/// OldItemEntityId and OldItemType describe the target of the merge, not the moved item. The
/// target's entity has been removed by the time this is published, so its type and hidden flag are
/// read beforehand.
/// </summary>
public sealed record MergeTwoBoardItemMerged(
    Key BoardZoneType,
    EntityId OldItemEntityId,
    bool WasTargetEntityHidden,
    EntityId ItemEntityId,
    Key ItemType,
    Key OldItemType,
    int MergeChainDepth,
    bool IsLastItemOfMergeChain) : IZoneEvent;

/// <summary>
/// A move into an empty cell publishes one of these. A swap publishes two, first for the target and
/// then for the moved item, both with WasPositionSwap set.
/// </summary>
public readonly record struct MergeTwoBoardItemPositionChanged(
    Key BoardZoneType,
    EntityId BoardItemEntityId,
    BoardPosition OldPosition,
    BoardPosition NewPosition,
    bool WasPositionSwap) : IZoneEvent;

public readonly record struct MergeTwoBoardItemProcessFinished(EntityId BoardItemEntityId) : IZoneEvent;
public readonly record struct MergeTwoBoardItemProcessStarted(EntityId BoardItemEntityId) : IZoneEvent;

public sealed record MergeTwoBoardItemProduced(
    Key BoardZoneType,
    EntityId ItemEntityId,
    Key ItemType,
    float WeightInLootTable,
    RarityLevel RarityLevel,
    BoardPosition SpawnPosition,
    BoardPosition TargetPosition) : IZoneEvent;

public sealed record MergeTwoBoardItemRemoved(
    Key BoardZoneType,
    EntityId ItemEntityId,
    Key ItemType,
    BoardPosition BoardPosition,
    MergeTwoBoardItemRemoved.RemoveContext Context) : IZoneEvent
{
    public enum RemoveContext
    {
        None = 0,
        Merge = 1,
        MoveToInventory = 2,
        ProducerCapReached = 3,
        DeliverOrder = 4,
        Collectable = 5,
        MergeItemBubbleAutoPop = 6,
        DestroyByChoice = 7,
    }
}

public readonly record struct MergeTwoBoardItemUncovered(Key BoardZoneType, EntityId ItemEntityId) : IZoneEvent;
public readonly record struct MergeTwoBoardItemUnlocked(Key BoardZoneType, EntityId ItemEntityId) : IZoneEvent;
public sealed record MergeTwoPendingGiftAdded(Key BoardType, ZoneMergeTwoPendingGiftState GiftState) : IZoneEvent;
public sealed record MergeTwoPendingGiftConsumed(Key BoardType, ZoneMergeTwoPendingGiftState GiftState) : IZoneEvent;
public readonly record struct MergeTwoTaskCollectionActivated(Key TaskCollectionKey) : IZoneEvent;

public readonly record struct MergeTwoTaskDelivered(
    EntityId TaskId,
    Key TaskConfigKey,
    ZoneMergeTwoTaskLogic.TaskRequirementStatus[] RequirementStatuses) : IZoneEvent;

public readonly record struct ZoneMergeTwoCollectionRewardCollectedEvent : IMessage;
public readonly record struct ZoneMergeTwoCollectionStickerUnlockedEvent(BoardPosition BoardPosition) : IMessage;
