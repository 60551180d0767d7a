using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class CampaignTests
{
    private static readonly PlaySetup Greeted = PurchaseTests.WithShop with { WaitsForGame = false };

    [Fact]
    public void A_picture_greets_the_player_and_leads_to_the_storage_and_a_gift_follows()
    {
        Player.PlayOnline(Script, Greeted, static server =>
        {
            server.Campaigns.AddInterstitial("inventory");
            server.Campaigns.Gift = new ZoneIntData(HardCurrency, 7);
        });

        static IEnumerator Script(Player player)
        {
            yield return UntilGreeted(player);
            var diamonds = player.AmountOf(HardCurrency);
            yield return player.Picture("campaign-picture");
            yield return player.Click<CRMInterstitialView>("ActionButton");
            yield return player.UntilOpen("StorageScreenView");
            yield return player.Wait(0.5f);
            yield return player.Escape();
            yield return player.ClaimRewards();
            yield return player.UntilMainHud();

            Assert.Equal(["open picture at login", "allow picture at login"], player.Server.Campaigns.Reports);
            Assert.Equal(diamonds + 7, player.AmountOf(HardCurrency));
            Assert.DoesNotContain("X-AUTH-TOKEN", Assert.Single(player.Server.RequestsTo(Campaigns.PicturePath)).Headers);
        }
    }

    [Fact]
    public void Escape_declines_the_picture_a_screen_speaks_of_the_level_and_hidden_content_opens_the_shop()
    {
        Player.PlayOnline(Script, Greeted with { Level = 4 }, static server =>
        {
            server.Campaigns.AddInterstitial("none");
            server.Campaigns.AddScreen("uri", "https://pallmere.example/news?m={marketId}&n={no such name}");
            server.Campaigns.AddHidden("cashShopPremium");
        });

        static IEnumerator Script(Player player)
        {
            using var links = new OpenedLinks();
            yield return UntilGreeted(player);
            yield return player.Escape();
            yield return player.AwaitAnnouncement();
            yield return player.UntilOpen<CRMDynamicScreen>();
            yield return player.Wait(0.5f);
            yield return player.Picture("campaign-screen");
            var screen = player.Screen<CRMDynamicScreen>();
            var price = player.Services.ShopServiceWrapper.ShopModel.GetShopOfferByProductId(player.Server.Shop.Offers[0].ProductId)!;
            Assert.Contains($"Level 4 already! Diamonds start at {price.GetLocalizedPrice()}.", Player.TextsOf(screen));

            yield return player.Click(screen.Elements.OfType<CrmScreenButtonElement>().Single().ButtonWidget);
            Assert.Equal(["https://pallmere.example/news?m=zz&n=no%20such%20name"], links);
            yield return player.AwaitAnnouncement();
            yield return player.UntilOpen<CashShopView>();
            player.Robot.Move(1, 1);
            yield return player.Wait(1);
            yield return player.Escape();
            yield return player.UntilMainHud();

            Assert.Equal(
                ["open picture at login", "dismiss picture at login", "allow news at ui_closed_home", "open nudge at ui_closed_home"],
                player.Server.Campaigns.Reports);
        }
    }

    [Fact]
    public void A_screen_that_opens_before_the_store_has_named_its_prices_shows_them_as_soon_as_they_come()
    {
        var prices = new TaskCompletionSource();
        Player.PlayOnline(Script, Greeted, server =>
        {
            server.Campaigns.AddScreen("none");
            server.FailNext(TestServer.Shop.OffersPath, Fault.HoldUntil(prices.Task));
        });

        IEnumerator Script(Player player)
        {
            player.Robot.WaitsForOtherThreads = false;
            yield return player.Robot.UntilArrived(player.IsOpen<CRMDynamicScreen>);
            yield return player.Wait(1);
            yield return player.Picture("campaign-without-price");
            Assert.Contains("Level 3 already! Diamonds start at ….", Player.TextsOf(player.Screen<CRMDynamicScreen>()));
            prices.SetResult();
            player.Robot.WaitsForOtherThreads = true;
            yield return player.Until(() => Player.TextsOf(player.Screen<CRMDynamicScreen>()).Contains("Level 3 already! Diamonds start at $2."));
            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void A_picture_for_the_shop_waits_a_moment_for_new_offers_and_is_not_returned_to(bool offersCome)
    {
        Player.PlayOnline(Script, Greeted, static server => server.Campaigns.AddInterstitial("cashShopPacks"));

        IEnumerator Script(Player player)
        {
            yield return UntilGreeted(player);
            var requests = player.Listen<RequestShopOffersAction>();
            var opened = player.Listen<UiHudStateEvents.UiOpeningEvent>();
            yield return player.Click<CRMInterstitialView>("ActionButton");
            yield return player.Wait(1);
            Assert.Empty(opened);
            if (offersCome)
                player.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: false));
            yield return player.UntilOpen<CashShopView>();
            Assert.Equal(!offersCome, requests[0].IsBlockingShopUiUntilResponse);

            player.Robot.Move(1, 1);
            yield return player.Wait(1);
            yield return player.Escape();
            yield return player.UntilMainHud();
            Assert.Single(opened);
        }
    }

    [Fact]
    public void A_picture_waits_for_its_piggy_bank_and_buttons_open_only_the_sales_that_run()
    {
        Player.PlayOnline(Script, Greeted, static server =>
        {
            server.World.Flags["PIGGY_BANK"] = server.World.Flags["ENDLESS_SALE"] = true;
            server.Shop.Offers.AddRange([.. Offer.PiggyBanks, .. Offer.EndlessSale, Offer.LowEnergy]);
            server.Campaigns.AddInterstitial("piggyBank");
        });

        static IEnumerator Script(Player player)
        {
            const long day = 86400;
            yield return UntilGreeted(player);
            yield return player.UntilConnected();
            var farm = player.Server.Farm;
            var start = Time.UtcNow.AddMinutes(-1);
            var notices = player.Listen<ShowNotificationTextEvent>();
            player.Screen<CRMInterstitialView>().ShopUpdateTimeoutSeconds = 600;
            yield return player.Click<CRMInterstitialView>("ActionButton");
            yield return player.Wait(0.5f);
            yield return player.Picture("campaign-waiting");
            farm.AddPending(new ZoneActivateEnergyPiggyBankAction { ActivationTime = start, DurationInSeconds = day });
            yield return player.Until(player.IsOpen<PiggyBankScreenView>);
            yield return Leave();

            foreach (var missing in new[] { "diamondpiggyBank", "riftenergypiggyBank", "endlessSale" })
            {
                Follow(missing);
                yield return player.Wait(0.3f);
                Assert.Equal((true, "Not available"), (player.IsInMainHud, Assert.Single(notices).Text));
                notices.Clear();
            }

            var sale = EntityIdConstants.EndlessSale;
            farm.AddPending(new ZoneActivateEndlessSaleAction { EndlessSaleId = sale, ActivationTime = start, DurationInSeconds = day });
            yield return player.Until(() => player.Zone.EndlessSaleLogic.IsEndlessSaleActive(sale, Time.UtcNow));
            foreach (var (button, screen) in new[]
            {
                ("endlessSale", "EndlessSaleScreenView"), ("piggyBank", "EnergyPiggyBankScreenView"),
                ("lowEnergyOffer", "BuyLowEnergyOfferPopupView"), ("fullScreenOffers", "CashShopView"),
            })
            {
                Follow(button);
                yield return player.UntilOpen(screen);
                yield return Leave();
            }

            void Follow(string button) => player.Services.CRMServiceWrapper.ExecuteAction("picture", new CtaContentVO(button));

            IEnumerator Leave()
            {
                player.Robot.Move(1, 1);
                yield return player.Wait(1);
                yield return player.Escape();
                yield return player.UntilMainHud();
            }
        }
    }

    [Theory]
    [InlineData(503, "")]
    [InlineData(500, "Down")]
    [InlineData(200, "null")]
    [InlineData(200, "<html>")]
    public void The_game_starts_without_campaigns_and_takes_them_up_when_the_server_announces_one(int status, string body)
    {
        Player.PlayOnline(Script, Greeted, server => server.FailNext(Campaigns.ContentsPath, Fault.Answers(status, body)));

        IEnumerator Script(Player player)
        {
            // The player is told about maintenance, whichever request notices it, and the button restarts the game.
            if (status == 503)
                yield return player.Click<GenericPopupView>("GreenButton");
            yield return player.UntilPlayable();
            yield return player.UntilConnected();
            player.Server.Campaigns.AddScreen("none");
            yield return player.Until(() => player.Server.RequestsTo(Campaigns.PicturePath).Count > 0);
            yield return player.Wait(0.3f);
            yield return ComeBackToTheFarm(player);
            yield return player.UntilOpen<CRMDynamicScreen>();
            yield return player.Wait(0.5f);
            yield return player.Escape();
            yield return player.UntilMainHud();
            yield return player.Wait(0.3f);
            Assert.Equal(["dismiss news at ui_closed_home"], player.Server.Campaigns.Reports);
        }
    }

    [Fact]
    public void Hidden_content_is_opened_for_the_login_unseen_and_for_low_energy_when_it_falls()
    {
        Player.PlayOnline(Script, PurchaseTests.WithShop, static server =>
        {
            server.Campaigns.AddHidden("inventory", "login", target: "welcome");
            server.Campaigns.AddHidden("inventory", "home_or_chapter_stage_low_energy");
        });

        static IEnumerator Script(Player player)
        {
            Assert.Equal(["open welcome at login"], player.Server.Campaigns.Reports);
            player.Arrange(game => game.EnergyLogic.DeductEnergy(player.AmountOf(Energy) - 1));
            yield return player.UntilOpen("StorageScreenView");
            yield return player.Wait(0.3f);
            Assert.EndsWith("at home_or_chapter_stage_low_energy", player.Server.Campaigns.Reports[^1]);
        }
    }

    private static IEnumerator UntilGreeted(Player player)
    {
        yield return player.Until(player.IsOpen<CRMInterstitialView>);
        yield return player.Wait(1.5f);
    }

    private static IEnumerator ComeBackToTheFarm(Player player)
    {
        yield return player.Ask("StorageScreenView");
        yield return player.Wait(0.5f);
        yield return player.Escape();
    }
}
