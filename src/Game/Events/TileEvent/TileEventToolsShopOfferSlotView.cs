/*
 * Shows one offer of the tools shop with its price and items.
 */
namespace Pallmere.Game.Events;

public sealed class TileEventToolsShopOfferSlotView : Component
{
    [UiRef] public UiPooledItemsHandler Items = null!;
    [UiRef] public PremiumButtonView BuyButton = null!;

    private Action? _buyCallback;

    public void Refresh(ZoneTileEventShopOffer offer, Action buyCallback)
    {
        BuyButton.PremiumPrice = offer.Cost.Value;
        _buyCallback = buyCallback;
        Items.Show(offer.Offer, static (ImageWithNumber view, ZoneIntData item) => view.Set(item));
    }

    /// <summary>
    /// Added once and reads the field when clicked, so a slot that is refreshed with another offer
    /// calls only the latest callback.
    /// </summary>
    protected override void OnCreated() => BuyButton.PremiumButton.Clicked.Add(() => _buyCallback?.Invoke());
}
