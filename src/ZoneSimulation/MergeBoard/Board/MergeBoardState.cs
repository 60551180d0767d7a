/*
 * Holds the progress of the merge board as plain records: obstacles, producer counters, bubbles,
 * inventory, gifts, tasks, purchases and stickers. Records point to items by EntityId and to
 * timers by ProcessId. They are structs, so a changed copy must be stored again before others see
 * the change, whereas copies share their lists.
 */
namespace Modules.ZoneSimulation.State;

/// <summary>The things that hide, cover or lock an item on the board until the player frees it.</summary>
[JsonRecord]
public struct ZoneMergeTwoBoardItemStartState
{
    /// <summary>
    /// Zero means that no level is required, so a default record describes a free item.
    /// </summary>
    public readonly bool HasUnlockLevel => UnlockLevel > 0;

    public EntityId EntityId;
    public bool IsHidden;
    public bool IsCovered;
    public int UnlockLevel;

    /// <summary>
    /// Changes just the copy it is called on, so the caller has to store the record afterwards.
    /// </summary>
    public void RemoveUnlockLevel() => UnlockLevel = 0;
}

[JsonRecord]
public struct ZoneMergeTwoProducerState
{
    public EntityId EntityId;
    public int ProductionCounter;
}

[JsonRecord]
public struct ZoneMergeTwoItemBubbleState
{
    public EntityId EntityId;
    public ProcessId ProcessId;
}

[JsonRecord]
public struct ZoneMergeTwoInventoryState
{
    public Key BoardZoneType;
    public List<EntityId> InventoryEntities;
}

[JsonRecord]
public struct ZoneMergeTwoPendingGiftQueueState
{
    public Key BoardZoneType;
    public List<ZoneMergeTwoPendingGiftState> GiftStates;
}

[JsonRecord]
public struct ZoneMergeTwoPendingGiftState
{
    public Key GiftType;
}

[JsonRecord]
public struct ZoneMergeTwoTaskCollectionState
{
    public Key TaskCollectionKey;
    public ZoneMergeTwoTaskCollectionStateEnum State;
    public List<EntityId> ActiveTasks;
    public List<EntityId> CompletedTasks;
    public List<Key> AssignedNPCs;
}

public enum ZoneMergeTwoTaskCollectionStateEnum
{
    LockedByLevel = 0,
    Active = 1,
    Completed = 2,
}

[JsonRecord]
public struct ZoneMergeTwoShopState
{
    public EntityId EntityId;
    public int PurchaseCount;
    public int FreePurchaseCount;
    public DateTime LastPurchaseTime;
}

[JsonRecord]
public struct ZoneMergeTwoCollectionsState
{
    public Key ZoneType;
    public ItemState State;

    /// <summary>
    /// The numbers give the order of progress. The album compares them to decide whether a state
    /// rises, so a new value has to fit into that order.
    /// </summary>
    public enum ItemState
    {
        Unknown = 0,
        Hint = 1,
        Known = 2,
        RewardCollected = 3,
    }
}
