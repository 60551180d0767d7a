/*
 * Gathers the differences between the three piggy banks, so that views can hold a PiggyBank value
 * and share their code. Pick chooses among three values and serves both the shop page and the
 * player's bank info; IsOnSale builds on these two.
 */
namespace Pallmere.Game.Shop;

/// <summary>
/// The names are used as text for the screen names and for the stored keys of seen news, so
/// renaming a member changes both.
/// </summary>
public enum PiggyBank
{
    Energy,
    RiftEnergy,
    Diamond,
}

/// <summary>The news about a bank that the player sees once.</summary>
public enum PiggyBankNews
{
    Screen,
    UnlockedBanner,
    FullBanner,
}

/// <summary>Defines everything in which the three banks differ.</summary>
public static class PiggyBanks
{
    extension(PiggyBank bank)
    {
        public OfferType Page => bank.Pick(OfferType.PiggyBank, OfferType.RiftEnergyPiggyBank, OfferType.DiamondPiggyBank);

        public string ScreenName => $"{bank}PiggyBankScreenView";

        public IZonePiggyBankInfo InfoOf(IZonePlayerInfo player) =>
            bank.Pick(player.EnergyPiggyBankInfo, player.RiftEnergyPiggyBankInfo, player.DiamondPiggyBankInfo);

        /// <summary>Returns whether the bank is active and the shop has its offer.</summary>
        public bool IsOnSale(IZonePlayerInfo player, ShopModel offers, DateTime now) =>
            bank.InfoOf(player).IsPiggyBankActive(now) && offers.GetOfferByOfferType(bank.Page) != null;

        // Calls back without the message's content, so the callback has to read the bank again.
        // The subscription lasts until the subscriber is unsubscribed from the hub.
        public void HearInvestments(IMessageHubService hub, object subscriber, Action changed)
        {
            if (bank == PiggyBank.Energy)
                hub.Subscribe<ZoneEnergyPiggyBankInvestmentChanged>(_ => changed(), subscriber);
            else if (bank == PiggyBank.RiftEnergy)
                hub.Subscribe<ZoneRiftEnergyPiggyBankInvestmentChanged>(_ => changed(), subscriber);
            else
                hub.Subscribe<ZoneDiamondPiggyBankInvestmentChanged>(_ => changed(), subscriber);
        }

        // All three arguments are evaluated before one is chosen, so they should be plain reads.
        // Any value besides the first two counts as Diamond.
        private T Pick<T>(T energy, T riftEnergy, T diamond) => bank switch
        {
            PiggyBank.Energy => energy,
            PiggyBank.RiftEnergy => riftEnergy,
            _ => diamond,
        };
    }
}
