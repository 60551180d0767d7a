/*
 * Ties the shared event flow of the base class to the player's special offer, supplying its event
 * data and the actions that join and finish it.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IEventMerchantSpotlightOfferService"/>
public sealed class EventMerchantSpotlightOfferService
    : EventMerchantOfferService<ZoneEventMerchantSpotlightOfferConfig>, IEventMerchantSpotlightOfferService
{
    protected override IZoneEventAdapterInfo<ZoneEventMerchantSpotlightOfferConfig> EventLogic => Player.EventMerchantSpotlightOffer;

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnEventMerchantSpotlightOfferAction { EventId = EventLogic.GetRunningEvent(Now).EventId });

    /// <summary>
    /// Runs when the base class enters its ended state.
    /// </summary>
    protected override void FinishActiveEvent() => MessageHub.Publish(new ZoneFinishEventMerchantSpotlightOfferEventAction());
}
