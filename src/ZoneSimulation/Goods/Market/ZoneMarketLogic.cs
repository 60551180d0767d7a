/*
 * Prices goods from the market config and exchanges them for soft currency, reporting each sale to
 * the quests.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Lets the player sell goods for soft currency.</summary>
public sealed class ZoneMarketLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneMarketLogic
{
    /// <summary>
    /// The price must be at least 1, so an amount of 0 or a SellPrice of 0 can't be sold.
    /// </summary>
    public bool CanSell(ZoneIntData items) =>
        Locator.ItemLogic.CanDeduct(items, useHardCurrency: false).HasEnough && GetItemsSellingPrice(items).Value >= 1;

    public ZoneIntData GetItemsSellingPrice(ZoneIntData items) =>
        new(Key.SoftCurrency, Design.MarketPriceConfig.Get(items.ZoneType).SellPrice * items.Value);

    public int GetMarketOccurence(Key type) => Design.MarketPriceConfig.Get(type).MarketOccurence;

    public void Sell(ZoneIntData items)
    {
        // Must come before Deduct, so that a refused sale leaves the player's goods untouched.
        if (!CanSell(items))
            throw Refusal($"Can not sell {items}");

        Locator.ItemLogic.Deduct(items, useHardCurrency: false);
        Locator.ItemLogic.Add(GetItemsSellingPrice(items), ItemCollectContext.Undefined, EntityId.Invalid);
        // Quests receive the number of goods sold, not the currency earned.
        Locator.QuestSystems.ActionPerformed(
            Key.QuestActionSellItem, items.ZoneType, CurrentStage, EntityId.Invalid, items.Value);
    }
}
