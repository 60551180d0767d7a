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

public struct ZoneEventMerchantCategoryOfferPurchaseAction : ISinglePlayerAction
{
    public required EntityId EntityId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventMerchant;
    public readonly string FeatureSubType => "categoryOfferPurchase";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.EventMerchantCategoryOfferLogic.PurchaseShopOffer(EntityId, ExecutionTime);
}

public class ZoneEventMerchantSpotlightOfferPurchaseAction : ISinglePlayerAction
{
    public required EntityId OfferEntityId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "spotlightOfferPurchase";

    public void ExecuteOn(IZoneLocator locator) =>
        locator.EventMerchantSpotlightOfferLogic.PurchaseSpotlightOffer(OfferEntityId, ExecutionTime);
}

public struct ZoneEventMerchantCategoryOfferSeenEvent : ISinglePlayerAction
{
    public Key Category;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventMerchant;
    public readonly string FeatureSubType => "markCategoryAsSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventMerchantCategoryOfferLogic.MarkCategoryAsSeen(Category);
}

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

public struct ZoneFinishEventMerchantCategoryOfferEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EventMerchant;
    public readonly string FeatureSubType => "finishCategoryOffer";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EventMerchantCategoryOfferLogic.FinishActiveEvent();
}

public class ZoneFinishEventMerchantSpotlightOfferEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public MainFeature FeatureMainType => MainFeature.EventMerchant;
    public string FeatureSubType => "finishSpotlightOffer";

    public void ExecuteOn(IZoneLocator locator) => locator.EventMerchantSpotlightOfferLogic.FinishActiveEvent();
}
