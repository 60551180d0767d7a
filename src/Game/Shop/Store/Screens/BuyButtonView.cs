namespace Pallmere.Game.Shop;

/// <summary>A button with a price from the store. It shows a spinner, the reason why nothing can be bought, or the price.</summary>
public sealed class BuyButtonView : Component
{
    public const string NotAvailableKey = "HCShop.OfferNotAvailbalbe";
    public const string LoadingKey = "HCShop.OfferLoading";

    [UiRef(Own = true)] public Button BuyButton = null!;
    [UiRef] public Label BuyButtonText = null!;
    [UiRef] public SceneObject BuyButtonSpinner = null!;

    public void UpdateButtonToConnectingState() => Show("", isInteractable: false, spins: true);

    public void UpdateButtonToNotBuyable(string locaKey = LoadingKey) => Show(Loca.GetText(locaKey), isInteractable: false);

    /// <summary>Shows the price and enables the button. An offer without a product in the store can't be bought.</summary>
    public void UpdateButtonToBuyable(ShopOffer? offer, bool isInteractable = true, string notBuyableKey = LoadingKey)
    {
        if (offer?.PaymentProduct == null)
            UpdateButtonToNotBuyable(notBuyableKey);
        else
            Show(offer.GetLocalizedPrice(), isInteractable);
    }

    private void Show(string text, bool isInteractable, bool spins = false)
    {
        BuyButtonText.Text = text;
        BuyButton.Interactable = isInteractable;
        BuyButtonSpinner.ActiveSelf = spins;
    }
}
