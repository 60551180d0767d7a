/*
 * Carries the changes of an endless sale to EndlessSaleLogic: its start, the claim of a step paid
 * with items, and the confirmed purchase of a step that is a shop offer. The actions hold only the
 * input and a feature name, while the checks and the state are in the logic. A sale has to be
 * activated before its steps can be claimed.
 */
namespace Modules.ZoneSimulation.Actions.EndlessSale;

public struct ZoneActivateEndlessSaleAction : IMultiplayerAction
{
    public required EntityId EndlessSaleId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// The sale runs from this time and not from ExecutionTime. It ends DurationInSeconds later.
    /// </summary>
    public required DateTime ActivationTime;
    public required long DurationInSeconds;

    public readonly MainFeature FeatureMainType => MainFeature.EndlessSale;
    public readonly string FeatureSubType => "activate";

    public readonly void ExecuteOn(IZoneLocator locator) =>
        locator.EndlessSaleLogic.ActivateEndlessSale(EndlessSaleId, ActivationTime, DurationInSeconds);
}

/// <summary>
/// Refused while the sale is not active. If the current step is a shop offer, nothing happens,
/// because only a purchase completes it.
/// </summary>
public struct ZoneEndlessSaleClaimCurrentRewardAction : ISinglePlayerAction
{
    public required EntityId EndlessSaleId;
    public bool UseHardCurrency;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.EndlessSale;
    public readonly string FeatureSubType => "claim";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EndlessSaleLogic.ClaimCurrentFreeReward(EndlessSaleId, UseHardCurrency);
}

/// <summary>
/// Moves the sale on only if OfferId is the offer of the current step.
/// </summary>
public struct ZonePurchaseEndlessSaleRewardAction : IMultiplayerAction
{
    public required EntityId EndlessSaleId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required string OfferId;

    public readonly MainFeature FeatureMainType => MainFeature.EndlessSale;
    public readonly string FeatureSubType => "purchase";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.EndlessSaleLogic.OnOfferPurchased(EndlessSaleId, OfferId);
}
