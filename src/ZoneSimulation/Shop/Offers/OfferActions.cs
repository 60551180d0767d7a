/*
 * Carries compensation claims, campaign rewards, confirmed cash purchases and item shop purchases
 * into the simulation. Most actions pass their input to one logic class, which makes the checks.
 * ZoneApplyPurchaseAction does its own work instead: it grants the goods through ItemLogic and
 * then publishes the confirmation. A campaign reward takes two actions, since
 * ZoneCrmRewardAvailableAction must store it before ZoneCollectCrmRewardAction can collect it.
 */
using System.Globalization;

namespace Modules.ZoneSimulation.Actions;

public struct ZoneCollectCompensationAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required CompensationEnum CompensationId;

    public readonly MainFeature FeatureMainType => MainFeature.ZoneSimulationMigration;
    public readonly string FeatureSubType => "collect_compensation";

    /// <summary>
    /// Does nothing if there are records but none for this id. It is refused if the compensation
    /// was already claimed or the state holds no list at all.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.CompensationLogic.ClaimCompensation(CompensationId);
}

public struct ZoneCollectCrmRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.CRM;
    public readonly string FeatureSubType => "collect_rewards";

    /// <summary>
    /// Refused if no reward is stored or none of its items can be granted now. Items that can't be
    /// granted stay stored for a later action.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.CrmRewardLogic.CollectRewards();
}

/// <summary>
/// Replaces a stored reward that was not collected yet, and does not add to it.
/// </summary>
public struct ZoneCrmRewardAvailableAction : IMultiplayerAction
{
    public required List<ZoneIntData> Rewards;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.CRM;
    public readonly string FeatureSubType => "reward_available";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.CrmRewardLogic.StoreRewardData(Rewards);
}

/// <summary>Sent by the server when a purchase in the cash shop is confirmed.</summary>
public struct ZoneApplyPurchaseAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public required string OfferId;
    public required List<ZoneIntData> Rewards;

    public readonly MainFeature FeatureMainType => MainFeature.Purchases;
    public readonly string FeatureSubType => "";

    /// <summary>The player has paid, so an item that can't be granted now must not prevent the others.</summary>
    public readonly void ExecuteOn(IZoneLocator locator)
    {
        // Holds what was really granted, which can be less than Rewards.
        var granted = new List<ZoneIntData>(Rewards.Count);
        foreach (var reward in Rewards)
        {
            if (!locator.ItemLogic.IsGrantable(reward))
            {
                PallmereCoreLogger.Warning($"A part of offer {OfferId} can not be granted now: {reward}");
                continue;
            }

            locator.ItemLogic.Add(reward, ItemCollectContext.Undefined, EntityId.Invalid);
            granted.Add(reward);
        }

        // Published after the loop, so the goods are already added when listeners hear of it. It
        // is sent even if nothing could be granted.
        locator.MessageHub.Publish(new CashShopReceivedServerConfirmationEvent(OfferId, granted));
    }
}

public struct ZoneBuyItemShopPackageAction : ISinglePlayerAction, IZoneDynamicFeatureSubType, IZoneFeatureItem
{
    public required int PackageIndex;
    public required Key Type;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// Only sorts the purchase under a feature. An item without a case here counts as ShopUnknown
    /// and can still be bought if the design has packages for it.
    /// </summary>
    public readonly MainFeature FeatureMainType => Type switch
    {
        Key.DynamiteRegular => MainFeature.ShopDynamite,
        Key.SoftCurrency => MainFeature.ShopCoins,
        Key.Energy => MainFeature.ShopEnergy,
        Key.RiftEnergy => MainFeature.ShopRiftEnergy,
        _ => MainFeature.ShopUnknown,
    };

    /// <summary>
    /// The subtype is the package size, which needs the design, so GetDynamicFeatureSubType
    /// supplies it.
    /// </summary>
    public readonly string? FeatureSubType => null;
    public readonly Key FeatureItem => Type;

    /// <summary>Returns the size of the package. This runs before anything changes, so an unknown package costs nothing.</summary>
    public readonly string GetDynamicFeatureSubType(IZoneLocator locator)
    {
        var offer = locator.GameDesign.SpecialShopOffers.Get(Type);
        // BuyPackage reads size and price at the same index, so both lists must reach that far.
        // With 3 sizes and 2 prices, only packages 0 and 1 exist.
        if (PackageIndex < 0 || PackageIndex >= Math.Min(offer.StackSize.Count, offer.HcCost.Count))
            throw new ZoneSimulationException($"There is no package {PackageIndex} of {GameEnum.GetName(Type)}");

        return offer.StackSize[PackageIndex].ToString(CultureInfo.InvariantCulture);
    }

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ItemShopLogic.BuyPackage(PackageIndex, Type);
}
