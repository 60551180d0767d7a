namespace Pallmere.Game.Shop;

/// <summary>The game's side of the store.</summary>
public interface IShopServiceWrapper : IBaseService
{
    IShopModel ShopModel { get; }

    bool IsConnected();
}

/// <summary>The offers that the shop has now.</summary>
public interface IShopModel
{
    bool TryGetFirstOfferWithReward(ZoneTypeNames.Key zone, IReadOnlyList<OfferType> validOfferTypes, out ShopOffer? shopOffer);

    bool LowEnergyOfferExistsInShop();

    bool EnergyPiggyBankOfferExistsInShop();

    bool RiftEnergyPiggyBankOfferExistsInShop();

    bool DiamondPiggyBankOfferExistsInShop();
}

public readonly record struct CashShopConnectedEvent : IMessage;

public readonly record struct CashShopDisconnectedEvent : IMessage;
