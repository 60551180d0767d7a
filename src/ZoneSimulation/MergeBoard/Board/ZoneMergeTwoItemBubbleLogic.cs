/*
 * Manages the bubbles that hold a copy of a merge result for a limited time. SpawnItemBubble puts
 * the item on the board, starts a process as its timer and links both in a bubble record. From
 * there the bubble ends in one of two ways: PurchaseItemBubble takes payment and frees the item,
 * or AutoPopItemBubble removes it and leaves a reward. The free and paid purchases are counted in
 * one shared shop state that starts anew each day.
 */
using AddContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemAdded.Context;
using RemoveContext = Modules.ZoneSimulation.Events.MergeTwoBoardItemRemoved.RemoveContext;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Merging two items may create a copy of the result in a bubble. The player can buy it for a while; otherwise it leaves a small reward.
/// </summary>
public sealed class ZoneMergeTwoItemBubbleLogic(
    IZoneLocator locator,
    IZoneListWriteAccess<ZoneMergeTwoItemBubbleState, EntityId> bubbles,
    IMergeTwoBoardItemBubbleShopStateDataResolver resolver) : ZoneLogic(locator), IZoneMergeTwoItemBubbleLogic
{
    public const int FreePurchasesPerDay = 4;

    /// <summary>
    /// The state is a struct, so reading it gives a copy. Changes count once they are assigned back
    /// here.
    /// </summary>
    private ZoneMergeTwoShopState Pops
    {
        get => resolver.MergeTwoBoardItemBubbleShopState;
        set => resolver.MergeTwoBoardItemBubbleShopState = value;
    }

    private IZoneMergeTwoLogic Board => Locator.MergeTwoLogic;

    public bool IsInBubble(EntityId itemEntityId) => bubbles.Contains(itemEntityId);

    /// <summary>
    /// False for an item without a bubble, as well as for one whose process still runs.
    /// </summary>
    public bool IsBubbleExpired(EntityId itemEntityId, DateTime executionTime) =>
        bubbles.TryGet(itemEntityId, out var bubble) && !Locator.ProcessLogic.IsRunning(bubble.ProcessId, executionTime);

    /// <summary>Returns the price. The first call on a new day resets the day's count.</summary>
    public int GetBubblePopCost(EntityId itemEntityId, DateTime executionTime)
    {
        if (!IsInBubble(itemEntityId))
            throw Refusal("Tried to get price for item that is not in a bubble.");

        var config = GetConfig(itemEntityId);
        // Clears both counts and the last purchase time but keeps the entity id. Asking for the
        // price can therefore change the state.
        if (Locator.MergeTwoShopLogic.ShouldResetDailyPurchases(executionTime, Pops.LastPurchaseTime))
            Pops = new() { EntityId = Pops.EntityId };

        // With counts 0 to 3 the purchase is free, and from 4 on it costs BubblePopCost.
        return Pops.FreePurchaseCount < FreePurchasesPerDay ? 0 : config.BubblePopCost;
    }

    public void SpawnItemBubble(Key boardZoneType, Key itemType, DateTime executionTime) =>
        SpawnItemBubble(boardZoneType, itemType, executionTime, Board.GetBoard(boardZoneType).BottomRightPosition, rollDice: true);

    /// <summary>
    /// A locked feature, a type without a config or a chance of 0 ends the call without drawing a
    /// random number. Without rollDice the chance isn't looked at.
    /// </summary>
    public void SpawnItemBubble(Key boardZoneType, Key itemType, DateTime executionTime, BoardPosition position, bool rollDice)
    {
        if (!Locator.UnlockLogic.IsFeatureUnlocked(Key.MergeTwoItemBubbleFeature)
            || !Design.MergeTwoItemBubbleConfigs.TryGet(itemType, out var config))
        {
            return;
        }

        // The number is drawn even if the board is full, because the server does the same.
        if (rollDice && (config.BubbleSpawnChance == 0 || Locator.RandomLogic.Roll(0, 100) > config.BubbleSpawnChance))
            return;

        if (Board.IsBoardFull(boardZoneType))
            return;

        var lifetime = TimeSpan.FromSeconds(Design.MergeTwoBoardConfigs.Get(boardZoneType).ItemBubbleAutoPopTimeSeconds);
        // The event is held back here and published at the end, so that listeners already find the
        // bubble record and its process.
        var item = Board.AddBoardItem(
            boardZoneType, itemType, position, AddContext.MergeItemBubble, sendEvent: false, originLocationHint: null);
        var process = Locator.EntityManager.CreateProcess(item, EntityIdConstants.HomeStage);
        Locator.ProcessLogic.Start(process, executionTime, lifetime);
        bubbles.Add(new() { EntityId = item, ProcessId = process });

        Publish(new MergeTwoBoardItemAdded(boardZoneType, item, itemType, AddContext.MergeItemBubble, OriginBoardPosition: null));
    }

    public void PurchaseItemBubble(Key boardZoneType, EntityId itemId, DateTime executionTime)
    {
        // An item without a bubble is ignored, so a repeated purchase costs nothing.
        if (!bubbles.TryGet(itemId, out var bubble))
            return;

        // The price is worked out first, which also resets the day's counts before Pay raises
        // them. If paying throws, the bubble stays as it was.
        Pay(GetBubblePopCost(itemId, executionTime), executionTime);
        if (Locator.ProcessLogic.IsRunning(bubble.ProcessId, executionTime))
            Locator.ProcessLogic.Skip(bubble.ProcessId);

        // The record goes before the orders are updated, so that the item no longer counts as
        // being in a bubble.
        bubbles.Remove(itemId);
        Locator.MergeTwoTaskLogic.UpdateAutoOrders(Locator.ZoneTypeLogic.Get(itemId));
        Publish(new MergeTwoBoardItemBubblePurchased(boardZoneType, itemId));
    }

    public void AutoPopItemBubble(Key boardZoneType, EntityId itemEntityId)
    {
        // Position and reward are read first, because both depend on the item that is removed
        // below.
        var position = Board.GetEntityBoardPosition(boardZoneType, itemEntityId);
        var reward = GetConfig(itemEntityId).BubbleAutoPopReward;

        bubbles.Remove(itemEntityId);
        Board.RemoveBoardItem(boardZoneType, itemEntityId, RemoveContext.MergeItemBubbleAutoPop, destroyEntityStates: true);
        // The reward is offered the cell in which the bubble was.
        if (reward != Key.None)
            Board.AddBoardItemOrGift(boardZoneType, reward, position, AddContext.MergeItemBubbleAutoPop);
    }

    private void Pay(int cost, DateTime time)
    {
        // Works on a copy that is stored at the end, so a failed deduction counts no purchase.
        var pops = Pops with { LastPurchaseTime = time };
        if (cost < 1)
        {
            pops.FreePurchaseCount++;
        }
        else
        {
            Locator.ItemLogic.Deduct(Key.HardCurrency, cost, useHardCurrency: false);
            pops.PurchaseCount++;
        }

        Pops = pops;
    }

    private ZoneMergeTwoItemBubbleConfig GetConfig(EntityId item) =>
        Design.MergeTwoItemBubbleConfigs.TryGet(Locator.ZoneTypeLogic.Get(item)) ?? throw Refusal("No bubble config found for item.");
}
