/*
 * Follows the piggy banks through one visit: they are activated, introduce themselves, the energy
 * bank fills, and it is bought. The server's farm sends actions to the client, and the script
 * reads the result from the screens and from EnergyPiggyBankLogic. The steps build on each other:
 * the introductions must be closed before energy can be spent, and the bank must be full enough
 * before its button leads to a purchase. While the store is open, another delivery arrives, which
 * must not be mixed up with the bank's own.
 */
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class PiggyBankTests
{
    [Fact]
    public void A_bank_introduces_itself_once_fills_and_is_bought()
    {
        Player.PlayOnline(Script, PurchaseTests.WithShop, server =>
        {
            server.World.Flags["PIGGY_BANK"] = true;
            // The with expression copies the offers, so the shared PiggyBanks stay as they are for
            // other tests.
            server.Shop.Offers.AddRange(Offer.PiggyBanks.Select(offer => offer with { EndsAt = PurchaseTests.WithShop.Date.AddDays(2) }));
        });

        static IEnumerator Script(Player player)
        {
            const long twoDays = 2 * 86400;
            var farm = player.Server.Farm;
            var start = Time.UtcNow.AddMinutes(-1);
            yield return player.UntilConnected();
            yield return player.UntilMainHud();
            // The first two actions are added without a push and wait as pending; the third one
            // pushes. The start lies a minute back, so the two days have already begun when the
            // actions arrive.
            farm.AddPending(
                new ZoneActivateRiftEnergyPiggyBankAction { ActivationTime = start, DurationInSeconds = twoDays }, pushes: false);
            farm.AddPending(new ZoneActivateDiamondPiggyBankAction { ActivationTime = start, DurationInSeconds = twoDays }, pushes: false);
            farm.AddPending(new ZoneActivateEnergyPiggyBankAction { ActivationTime = start, DurationInSeconds = twoDays });
            // GetValues goes by the numeric value of the enum, so the introductions are expected
            // in that order and not in the order of the actions above. An empty bank already shows
            // its price but can't be bought.
            foreach (var bank in Enum.GetValues<PiggyBank>())
            {
                yield return player.Until(player.IsOpen<PiggyBankScreenView>);
                yield return player.Wait(1.5f);
                var screen = player.Screen<PiggyBankScreenView>();
                Assert.Equal((bank, false), (screen.Bank, screen.BuyButton.BuyButton.Interactable));
                Assert.StartsWith("$", screen.BuyButton.BuyButtonText.Text);
                yield return player.Escape();
                yield return player.AwaitAnnouncement();
            }

            yield return player.UntilMainHud();
            var info = player.Zone.EnergyPiggyBankLogic;
            // Spent energy is what goes into the bank, so the amount must rise above zero without
            // further help.
            yield return OfferTests.SpendEnergy(player);
            yield return player.Until(() => info.GetInvestedAmount() > 0);
            yield return player.Wait(4);
            yield return player.UntilDelivered();
            var button = player.Screen<ShopOfferHudButton>().PiggyBankHudButtonViews[0];
            Assert.False(button.StatusBannerUnlockedIcon.IsActive);

            // This is the energy of about a week, on both sides.
            player.Arrange(game => game.EnergyPiggyBankLogic.IncreasePiggyBankInvestment(240 - info.GetInvestedAmount()));
            // The line above adds what is missing to 240, so with 5 in the bank it adds 235. The
            // server's farm then takes over the client's whole state.
            farm.Save = PallmereJsonConvert.SerializeObject(player.Zone.GetStateContainer());
            yield return player.Wait(0.5f);
            Assert.True(button.StatusBannerUnlockedIcon.IsActive);
            yield return player.Picture("piggy-buttons");
            yield return player.Click(button.Button);
            yield return player.Wait(1.5f);
            yield return player.Picture("piggy-bank");
            var window = player.Screen<PiggyBankScreenView>().Window;
            yield return player.Click(window.Help.HelpPanelButton);
            yield return player.Wait(4);
            yield return player.Picture("piggy-help");
            Assert.Equal("75", window.HelpScreen.HelpScreenCurrentEnergyText.Text);
            yield return player.Click(window.Help.OkButton);

            // The goods of an earlier purchase arrive while the store asks for payment.
            var energy = player.AmountOf(Energy);
            var diamonds = player.AmountOf(HardCurrency);
            // Both amounts are read before this click, because the diamonds and the energy arrive
            // at different moments and each is compared with its own starting value.
            yield return player.Click(player.Screen<PiggyBankScreenView>().BuyButton.BuyButton);
            yield return player.UntilOpen<TestStoreView>();
            farm.AddPending(PurchaseTests.LateGems);
            yield return player.Until(() => player.AmountOf(HardCurrency) > diamonds);
            yield return player.AnswerStore();
            yield return player.UntilClosed<PiggyBankScreenView>();
            // At least 180 more is enough, so energy gained in some other way meanwhile does no
            // harm. 180 is three quarters of the 240 in the bank.
            yield return player.Until(() => player.AmountOf(Energy) >= energy + 180);
            yield return player.UntilOpen<RewardScreenView>();
            player.Robot.Move(1, 1);
            yield return player.Wait(2);
            // Escape leaves the first reward screen; the one with the 180 energy has to follow it.
            yield return player.Escape();
            yield return player.Until(() => Player.TextsOf(player.Screen<RewardScreenView>()).Contains("180"));
            yield return player.ClaimRewards();
            yield return player.UntilMainHud();
            // Both must be false: the button of the bought bank is gone, and no purchase waits for
            // the farm any more.
            Assert.False(button.SceneObject.IsActive || player.Services.ShopZoneService.IsWaitingForZoneConfirmation);
        }
    }
}
