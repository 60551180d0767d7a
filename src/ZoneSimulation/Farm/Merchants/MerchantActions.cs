/*
 * Turns a player's merchant commands into values that can be executed on a zone. Each struct
 * carries the merchant's id and any further arguments, and `ExecuteOn` passes them to one method
 * of `MerchantBuildingLogic`, where the rules are checked and the state is changed. The execution
 * time and the two random states are only stored here; `ExecuteOn` doesn't read them.
 */
namespace Modules.ZoneSimulation.Actions.Merchant;

public struct ZoneBuyMerchantBuildingOfferAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }
    /// <summary>
    /// Position in the merchant's `Offers` list, counted from 0, and not the `Index` stored in an
    /// offer. The two differ once a slot was left without an offer.
    /// </summary>
    public required int OfferIndex;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Merchant;
    public readonly string FeatureSubType => "buy";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MerchantBuildingLogic.PurchaseOffer(Id, OfferIndex);
}

public struct ZoneMarkMerchantOffersAsSeenAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Merchant;
    public readonly string FeatureSubType => "mark_current_offers_as_seen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MerchantBuildingLogic.MarkCurrentOffersAsSeen(Id);
}

/// <summary>
/// Pays hard currency to open the merchant at once. It is refused while the shop is open and also
/// when no next opening is scheduled.
/// </summary>
public struct ZoneSkipMerchantTimerAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Merchant;
    public readonly string FeatureSubType => "buy";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MerchantBuildingLogic.SkipTimer(Id);
}

public struct ZoneUnlockMerchantBuildingSlotAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }
    /// <summary>
    /// It isn't required, so an action that omits it passes false to the deduction of the costs.
    /// </summary>
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Merchant;
    public readonly string FeatureSubType => "unlock_slot";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MerchantBuildingLogic.UnlockSlot(Id, UseHardCurrency);
}

/// <summary>
/// Schedules the next opening and is refused until the shop's open process has finished. A late
/// call keeps the rhythm, because missed openings are skipped.
/// </summary>
public struct ZoneUpdateMerchantBuildingOnShopCloseAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Merchant;
    public readonly string FeatureSubType => "send_away";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MerchantBuildingLogic.UpdateMerchantOnShopClose(Id);
}
