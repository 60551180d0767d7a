/*
 * Carries a purchase of one item as a player action, with its time and random states; ExecuteOn
 * hands the item to the item logic, and the feature properties describe the purchase by the item's
 * type.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneBuyItemAction : ISinglePlayerAction, IZoneFeatureItem
{
    public required ZoneIntData Item;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.BuyItem;
    public readonly string FeatureSubType => GameEnum.GetName(Item.ZoneType);
    public readonly Key FeatureItem => Item.ZoneType;

    public readonly void ExecuteOn(IZoneLocator locator) => locator.ItemLogic.Buy(Item);
}
