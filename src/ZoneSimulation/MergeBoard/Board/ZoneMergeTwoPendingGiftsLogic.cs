/*
 * Keeps a first-in, first-out queue of gift types for each board. AddPendingGift creates the queue
 * with its first gift and appends at the end; ConsumeNextPendingGift takes from the front and
 * turns the type into a real board item. A board without a queue reads as having no gifts.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Merge items that the player has won elsewhere. They wait here, oldest first, until the player puts them on the board.</summary>
public sealed class ZoneMergeTwoPendingGiftsLogic(
    IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneMergeTwoPendingGiftQueueState, Key, EntityId> queues)
    : ZoneLogic(locator), IZoneMergeTwoPendingGiftsLogic
{
    /// <summary>
    /// When this returns false, gift is only a default value, so check the result first.
    /// </summary>
    public bool TryGetNextPendingGift(Key boardZoneType, out ZoneMergeTwoPendingGiftState gift)
    {
        var gifts = GiftsOf(boardZoneType);
        gift = gifts.FirstOrDefault();
        return gifts.Count > 0;
    }

    public int GetPendingGiftAmount(Key boardZoneType) => GiftsOf(boardZoneType).Count;

    public bool ContainsProducerGift(Key boardZoneType) =>
        GiftsOf(boardZoneType).Exists(gift => Design.MergeTwoProducerConfigs.Contains(gift.GiftType));

    /// <summary>
    /// The queue has to exist before Set replaces its list with a longer one. The type is only
    /// hinted at here; it becomes known when the item reaches the board.
    /// </summary>
    public void AddPendingGift(Key boardZoneType, Key giftType)
    {
        var stage = Design.GetMergeBoardOnStage(boardZoneType).StageId;
        if (!queues.Contains(boardZoneType))
            queues.Add(new() { BoardZoneType = boardZoneType, GiftStates = [] }, stage);

        var gift = new ZoneMergeTwoPendingGiftState { GiftType = giftType };
        queues.Set(new() { BoardZoneType = boardZoneType, GiftStates = [.. GiftsOf(boardZoneType), gift] });
        Locator.MergeTwoCollectionsLogic.SetHint(giftType);
        Publish(new MergeTwoPendingGiftAdded(boardZoneType, gift));
    }

    public void ConsumeNextPendingGift(Key boardZoneType)
    {
        var queue = queues.Get(boardZoneType);
        if (queue.GiftStates is not [var gift, ..])
            throw Refusal("No gift is waiting");

        var board = Locator.MergeTwoLogic;
        // Checked before the gift leaves the queue, so a full board doesn't cost the player the
        // gift.
        board.EnsureFreeCell(boardZoneType);

        queue.GiftStates.RemoveAt(0);
        var corner = board.GetBoard(boardZoneType).BottomLeftPosition;
        var item = board.AddBoardItem(
            boardZoneType, gift.GiftType, corner, MergeTwoBoardItemAdded.Context.PendingGift, sendEvent: true, originLocationHint: null);
        // Adding an item doesn't start its own production, so an auto producer from a gift is set
        // going here.
        Locator.MergeTwoProducerLogic.InvokeAutoProductionIfNeeded(boardZoneType, item);

        Locator.QuestSystems.ActionPerformed(Key.QuestActionConsumeMergeGift, gift.GiftType, EntityId.Invalid, EntityId.Invalid, 1);
        Publish(new MergeTwoPendingGiftConsumed(boardZoneType, gift));
    }

    private List<ZoneMergeTwoPendingGiftState> GiftsOf(Key boardZoneType) => queues.TryGet(boardZoneType)?.GiftStates ?? [];
}
