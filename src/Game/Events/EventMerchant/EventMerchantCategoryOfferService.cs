/*
 * Ties the shared event flow of the base class to the player's category offer: the event data it
 * reads, and the actions that join and finish it.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IEventMerchantCategoryOfferService"/>
public sealed class EventMerchantCategoryOfferService
    : EventMerchantOfferService<ZoneEventMerchantCategoryOfferConfig>, IEventMerchantCategoryOfferService
{
    protected override IZoneEventAdapterInfo<ZoneEventMerchantCategoryOfferConfig> EventLogic => Player.EventMerchantCategoryOffer;

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnEventMerchantCategoryOfferAction { EventId = EventLogic.GetRunningEvent(Now).EventId });

    /// <summary>
    /// Runs on entry to the ended state that the base class sets up.
    /// </summary>
    protected override void FinishActiveEvent() => MessageHub.Publish(new ZoneFinishEventMerchantCategoryOfferEventAction());
}
