/*
 * Joins the player to a scheduled category offer event; the action only carries the event id, and
 * the category offer logic does the work.
 */
namespace Modules.ZoneSimulation.Actions.EventMerchant;

public class ZoneParticipateOnEventMerchantCategoryOfferAction : ISinglePlayerAction
{
    public required EntityId EventId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "participateCategoryOffer";

    public void ExecuteOn(IZoneLocator locator) => locator.EventMerchantCategoryOfferLogic.ParticipateOnScheduledEvent(EventId);
}
