namespace Pallmere.Game.Shop;

/// <summary>The game's side of the store. It runs only with a server and a payment backend.</summary>
public interface IShopServiceWrapper : IBaseService
{
    /// <summary>Empty while the service doesn't run.</summary>
    ShopModel ShopModel { get; }

    bool IsConnected { get; }

    bool IsResolvingPendingPurchases { get; }

    /// <summary>Begins a visit. <see cref="CashShopOpenedEvent"/> tells when prices are there and buying is possible.</summary>
    void OpenShop();

    void CloseShop();

    /// <summary>Ends in one message: complete, cancelled, pending or an error. A second call during a purchase is ignored.</summary>
    void Buy(ShopOffer? shopOffer);

    void UpdateShopOffers(List<ShopOffer> offers);

    void ActivateShopOffer(string offerId, DateTime? expiryTime);

    void DeactivateShopOffer(string offerId);

    void DeactivateShopOffers(string? purchaseGroup);
}
