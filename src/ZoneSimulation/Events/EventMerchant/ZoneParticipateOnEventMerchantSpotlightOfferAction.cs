/*
 * Joins the player to a scheduled spotlight offer event by handing EventId to the spotlight logic.
 * EventId is required, so an initializer can't leave it out.
 */
namespace Modules.ZoneSimulation.Actions.EventMerchant;

public class ZoneParticipateOnEventMerchantSpotlightOfferAction : ISinglePlayerAction
{
    public required EntityId EventId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "participateSpotlightOffer";

    public void ExecuteOn(IZoneLocator locator) => locator.EventMerchantSpotlightOfferLogic.ParticipateOnScheduledEvent(EventId);
}
