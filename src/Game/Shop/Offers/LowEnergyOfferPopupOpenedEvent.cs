namespace Pallmere.Game.Shop;

public readonly record struct LowEnergyOfferPopupOpenedEvent : IMessage;
