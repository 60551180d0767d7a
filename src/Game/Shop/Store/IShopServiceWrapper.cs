namespace Pallmere.Game.Shop;

/// <summary>Connects the game with the store. It only runs with a server and a payment backend.</summary>
public interface IShopServiceWrapper : IBaseService
{
    /// <summary>The offers. The model is empty while the service isn't running.</summary>
    ShopModel ShopModel { get; }

    bool IsConnected { get; }

    bool IsResolvingPendingPurchases { get; }

    /// <summary>Whether the player is deciding in the store about an offer.</summary>
    bool IsBuying { get; }

    /// <summary>
    /// Starts a visit. <see cref="CashShopOpenedEvent"/> is published when the prices have arrived and the player can buy.
    /// </summary>
    void OpenShop();

    void CloseShop();

    /// <summary>
    /// Buys an offer. One message reports the result: completed, cancelled, pending or failed. A second call during a purchase is ignored.
    /// </summary>
    void Buy(ShopOffer? shopOffer);

    void UpdateShopOffers(List<ShopOffer> offers);

    void ActivateShopOffer(string offerId, DateTime? expiryTime);

    void DeactivateShopOffer(string offerId);

    void DeactivateShopOffers(string? purchaseGroup);
}
