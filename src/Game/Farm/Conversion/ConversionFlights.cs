/*
 * Animates goods on their way between a tile and a conversion building. FlyIn sends them from the
 * pointer to the building, and AwaitRefund counts the arrivals there. After the last one, FlyBack
 * sends the refunded part to the tile. RefundedTile is set for this whole time, and
 * CancelRefundAnimation clears it both at the normal end and when the flight is broken off.
 */
namespace Pallmere.Game.Farm;

/// <summary>Makes goods fly into a conversion building, and those that a character has saved back to their tile.</summary>
public sealed class ConversionFlights : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public BrellowResourceDropTarget BrellowResourceDropTarget = null!;
    [UiRef] public BrellowResourceDropTarget RefundResourceDropTarget = null!;

    /// <summary>The tile whose amount follows the flying goods and not the storage.</summary>
    public ConversionResourceSlotView? RefundedTile { get; private set; }

    public static void Aim(BrellowResourceDropTarget target, Key good)
    {
        target.ResourceCategory = ResourceDropsView.GetFlyingResourceGroup(good);
        target.SubType = good;
        target.Enabled = true;
    }

    public void FlyIn(ConversionResourceSlotView tile, int amount, int points)
    {
        RefundResourceDropTarget.Enabled = false;
        Aim(BrellowResourceDropTarget, tile.Resource);
        // The goods start where the pointer last was, so the tile must have had a pointer event
        // before.
        MessageHub.Publish(new ResourcesDroppedEvent(tile.Resource, amount, tile.Draggable.LastPointerEventData!.Position, points));
    }

    public void AwaitRefund(ConversionResourceSlotView tile, int converted, int refunded)
    {
        // The stored amount already contains the refund. With 50 stored and 8 refunded, the tile
        // starts at 42 and counts up as goods arrive.
        var withoutRefund = InfoService.Player.Items.GetAmount(tile.Resource, TimeService.GetDateTimeNow()) - refunded;
        RefundedTile = tile;
        tile.UpdateAmountText(withoutRefund);
        CountArrivals(BrellowResourceDropTarget, converted, null, () => FlyBack(tile, refunded));
        CountArrivals(RefundResourceDropTarget, refunded, arrived => tile.UpdateAmountText(withoutRefund + arrived), CancelRefundAnimation);
    }

    public void CancelRefundAnimation()
    {
        // Without their callbacks, goods that are still flying no longer change the text or start
        // the way back.
        BrellowResourceDropTarget.OnSourceArrivedAction = RefundResourceDropTarget.OnSourceArrivedAction = null;
        RefundedTile?.UpdateAmountText();
        RefundedTile = null;
    }

    /// <summary>Counts the goods that arrive. If there are very many, only some of them fly.</summary>
    private static void CountArrivals(BrellowResourceDropTarget target, int goods, Action<int>? onEach, Action onLast)
    {
        var arrived = 0;
        target.OnSourceArrivedAction = () =>
        {
            // For 3 goods, the first two arrivals call onEach and the third calls only onLast.
            // With more goods than the limit, the limit decides which arrival is the last.
            if (++arrived < Math.Min(goods, ResourceDropsView.DropsLimit))
            {
                onEach?.Invoke(arrived);
                return;
            }

            // Cleared before onLast runs, so that a further arrival cannot trigger it again.
            target.OnSourceArrivedAction = null;
            onLast();
        };
    }

    private void FlyBack(ConversionResourceSlotView tile, int refunded)
    {
        // Both targets take the same good on the way back, so the building's target must be off or
        // it could catch the refund.
        BrellowResourceDropTarget.Enabled = false;
        RefundResourceDropTarget.Transform.Position = tile.Transform.Position;
        Aim(RefundResourceDropTarget, tile.Resource);
        var start = SceneObject.GetInParents<UiCanvas>()!.ToPixel(BrellowResourceDropTarget.Transform.Position);
        MessageHub.Publish(new ResourcesDroppedEvent(tile.Resource, refunded, start));
    }
}
