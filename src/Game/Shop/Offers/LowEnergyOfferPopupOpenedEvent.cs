namespace Pallmere.Game.Shop;

public readonly record struct LowEnergyOfferPopupOpenedEvent(ZoneTypeNames.Key EnergyType, int Price) : IMessage;
