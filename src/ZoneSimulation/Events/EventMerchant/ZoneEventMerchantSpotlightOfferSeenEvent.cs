/*
 * Marks a category as seen in the spotlight event, whose logic keeps its own state, apart from
 * that of the category offer event.
 */
namespace Modules.ZoneSimulation.Actions.EventMerchant;

public class ZoneEventMerchantSpotlightOfferSeenEvent : ISinglePlayerAction
{
    public Key Category;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "markCategoryAsSeen";

    public void ExecuteOn(IZoneLocator locator) => locator.EventMerchantSpotlightOfferLogic.MarkCategoryAsSeen(Category);
}
