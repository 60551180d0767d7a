/*
 * Lets the player choose an amount between nothing and the whole stock, and sells it through
 * messages. Fill reads the stock and the unit price and then calls Choose, which the plus and
 * minus buttons call too. Choose alone writes the current amount, so the labels and buttons follow
 * it. SellItems uses that amount and then hides the tooltip.
 */
namespace Pallmere.Game.Ui;

/// <summary>Sells some of a stored good. It suggests half of them.</summary>
public sealed class StorageSellTooltipView : HeadedTooltipView
{
    [UiRef] public ImageWithNumber ItemComponent = null!;
    [UiRef] public Label OverallPriceText = null!;
    [UiRef] public Button SellButton = null!;
    [UiRef] public Button PlusButton = null!;
    [UiRef] public Button MinusButton = null!;

    private int _currentSellAmount;
    private int _sellPrice;
    private int _maxItemAmount;

    protected override void OnLoaded()
    {
        PlusButton.Clicked.Add(() => Choose(_currentSellAmount + 1));
        MinusButton.Clicked.Add(() => Choose(_currentSellAmount - 1));
        SellButton.Clicked.Add(SellItems);
    }

    protected override void Fill()
    {
        base.Fill();
        ItemComponent.SetZoneType(ZoneType);
        _maxItemAmount = Player.Storage.GetAmount(ZoneType);
        _sellPrice = InfoService.GameDesign.MarketPriceConfig.Get(ZoneType).SellPrice;
        // Rounds up, so that a single piece suggests 1 and not 0; 5 gives 3, and an empty stock
        // gives 0.
        Choose((_maxItemAmount + 1) / 2);
    }

    private void Choose(int amount)
    {
        // The limit is the stock that Fill read, so Fill must set it and the price before it calls
        // Choose.
        _currentSellAmount = Math.Clamp(amount, 0, _maxItemAmount);
        ItemComponent.SetCustomText($"{_currentSellAmount}");
        OverallPriceText.Text = $"{_sellPrice * _currentSellAmount}";
        SellButton.Interactable = MinusButton.Interactable = _currentSellAmount > 0;
        PlusButton.Interactable = _currentSellAmount < _maxItemAmount;
    }

    private void SellItems()
    {
        // Blocks another click on this button until Choose runs again.
        SellButton.Interactable = false;
        var items = new ZoneIntData(ZoneType, _currentSellAmount);
        // The place is read first, because selling the last piece removes the element.
        var place = FlyingResourceUtilities.GetSpawnPosition(TooltipData.Target);
        MessageHub.Publish(new ZoneMarketSellItemsAction { Items = items });
        // The amount comes from the market's price for these items, not from the label.
        MessageHub.Publish(
            new ResourcesDroppedEvent(Key.SoftCurrency, Stage.Market.GetItemsSellingPrice(items).Value, place));
        Hide();
    }
}
