/*
 * Ties one offer to a buy button and a countdown, which subclasses extend through SetData.
 */
namespace Pallmere.Game.Shop;

/// <summary>A card that shows one offer and buys it without a further question.</summary>
public abstract class CashShopCardBase : Component
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public BuyButtonView BuyButton = null!;
    [UiRef] public CountdownView OfferTimer = null!;

    public ShopOffer? ShopOffer { get; private set; }

    public virtual void SetData(ShopOffer offer)
    {
        ShopOffer = offer;
        BuyButton.UpdateButtonToBuyable(offer);
        OfferTimer.CountDownTo(offer.ExpireAt);
    }

    /// <summary>
    /// The click reads the current ShopOffer, so a reused card buys the offer that it was given
    /// last.
    /// </summary>
    protected override void OnCreated() => BuyButton.BuyButton.Clicked.Add(() => ShopServiceWrapper.Buy(ShopOffer));

    protected override void OnDisabled() => OfferTimer.StopUpdate();
}
