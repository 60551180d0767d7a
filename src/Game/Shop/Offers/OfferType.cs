/*
 * Numbers the kinds of offer that the card colours and the HUD picture lookup branch on.
 */
namespace Pallmere.Game.Shop;

/// <summary>The pages of the shop.</summary>
public enum OfferType
{
    None = 0,
    Main = 1,
    Premium = 2,
    Packs = 3,
    Offers = 4,
    Bundle = 5,
    Specials = 6,
    PiggyBank = 7,
    FullScreenOffers = 8,
    LowEnergyOffers = 9,
    EndlessSale = 10,
    RiftEnergyPiggyBank = 11,
    DiamondPiggyBank = 12,
}
