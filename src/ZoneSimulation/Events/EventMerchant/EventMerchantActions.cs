/*
 * Wraps buying a category offer, marking a category as seen and finishing the event as player
 * actions. Each one carries its input, the execution time and the random states, and ExecuteOn
 * hands the work to EventMerchantCategoryOfferLogic, where the rules are checked.
 */
namespace Modules.ZoneSimulation.Actions.EventMerchant;

public struct ZoneEventMerchantCategoryOfferPurchaseAction : ISinglePlayerAction
{
    /// <summary>
    /// Names the offer, not the event: the logic looks it up among the offers of the active event.
    /// </summary>
    public required EntityId EntityId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventMerchant;
    public readonly string FeatureSubType => "categoryOfferPurchase";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.EventMerchantCategoryOfferLogic.PurchaseShopOffer(EntityId, ExecutionTime);
}

public struct ZoneEventMerchantCategoryOfferSeenEvent : ISinglePlayerAction
{
    /// <summary>
    /// Not required, so an initializer that leaves it out passes the default key.
    /// </summary>
    public Key Category;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventMerchant;
    public readonly string FeatureSubType => "markCategoryAsSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventMerchantCategoryOfferLogic.MarkCategoryAsSeen(Category);
}

public struct ZoneFinishEventMerchantCategoryOfferEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventMerchant;
    public readonly string FeatureSubType => "finishCategoryOffer";

    /// <summary>
    /// A forced end of this event calls the same method.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventMerchantCategoryOfferLogic.FinishActiveEvent();
}
