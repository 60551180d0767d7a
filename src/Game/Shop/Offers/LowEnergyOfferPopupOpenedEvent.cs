/*
 * Announces on the message hub that the low-energy popup has opened.
 */
namespace Pallmere.Game.Shop;

public readonly record struct LowEnergyOfferPopupOpenedEvent(Key EnergyType, int Price) : IMessage;
