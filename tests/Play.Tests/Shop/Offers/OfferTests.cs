using Pallmere.Design;
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class OfferTests
{
    private static readonly PlaySetup WithShop = PurchaseTests.WithShop;

    /// <summary>Spends energy by clearing the obstacle nearest to the farmer.</summary>
    internal static IEnumerator SpendEnergy(Player player)
    {
        var farmer = player.Services.GameWorldReferenceService.PlayerCharacter!.Transform.Position;
        yield return player.Clear(player.EntitiesOf(LongGrass).Where(id => player.ObjectOf(id) != null)
            .MinBy(id => Vector3.Distance(farmer, player.ObjectOf(id).Transform.Position)));
    }

    private static ShopOfferHudButton Buttons(Player player) => player.Screen<ShopOfferHudButton>();

    internal static IEnumerator UntilFullScreenOffer(Player player, string id)
    {
        yield return player.UntilOpen<CashShopView>();
        var view = player.Screen<CashShopView>().FullScreenOfferView;
        yield return player.Until(() => view.Content.IsActive && view.FullScreenOfferCard.ShopOffer?.OfferId == id, what: $"offer {id}");
        yield return player.Wait(0.6f);
    }

    [Fact]
    public void A_sale_comes_by_push_counts_down_and_goes()
    {
        Player.PlayOnline(Script, WithShop);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilMainHud();
            var button = Buttons(player).NormalShopOfferHudButtonView;
            Assert.False(button.SceneObject.IsActive);
            player.Server.Shop.Add(Offer.SaleOfTwo(Time.UtcNow.AddMinutes(10)));
            yield return player.Until(() => button.SceneObject.IsActive);
            var first = Player.TextsOf(button);
            yield return player.Wait(2);
            Assert.NotEqual(first, Player.TextsOf(button));

            yield return player.Click(button.Button);
            yield return player.Wait(2);
            yield return player.Picture("shop-sale");
            yield return player.Click(((CashShopCardWidgetBig)player.ShopCardOf("31")).DetailsButton);
            yield return player.Wait(0.6f);
            yield return player.Picture("shop-details");
            yield return player.Escape();
            Assert.True(player.IsOpen<CashShopView>());

            yield return player.Skip(TimeSpan.FromMinutes(10));
            yield return player.Wait(3);
            Assert.DoesNotContain("Settling in", Player.TextsOf(player.Screen<CashShopView>()));
            Assert.True(player.ShopCardOf("2").BuyButton.BuyButton.IsInteractable);
            yield return player.Escape();
            yield return player.UntilMainHud();
            Assert.False(button.SceneObject.IsActive);
        }
    }

    [Fact]
    public void A_sale_that_has_ended_goes_though_the_server_still_lists_it_and_is_not_asked_for_again_and_again()
    {
        Player.PlayOnline(Script, WithShop, static server => server.Shop.SendsEndedOffers = true);

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilMainHud();
            var button = Buttons(player).NormalShopOfferHudButtonView.SceneObject;
            player.Server.Shop.Add(Offer.SaleOfTwo(Time.UtcNow.AddMinutes(10)));
            yield return player.Until(() => button.IsActive);
            yield return player.Skip(TimeSpan.FromMinutes(10));
            yield return player.Wait(3);
            var requests = player.Server.RequestsTo(TestServer.Shop.OffersPath).Count;
            yield return player.Wait(10);
            Assert.Equal((requests, false), (player.Server.RequestsTo(TestServer.Shop.OffersPath).Count, button.IsActive));
        }
    }

    [Fact]
    public void A_pay_bonus_takes_the_main_pages_place_and_reaches_the_backend()
    {
        Player.PlayOnline(Script, WithShop, server =>
        {
            server.Shop.Offers.RemoveAll(offer => offer.Page == "Premium");
            server.Shop.Offers.AddRange(Offer.PayBonus(WithShop.Date.AddHours(5)));
        });

        static IEnumerator Script(Player player)
        {
            yield return player.OpenShop();
            yield return player.Picture("shop-bonus");
            Assert.DoesNotContain("Harvest Hamper", Player.TextsOf(player.Screen<CashShopView>()));
            Assert.Equal(["150", "180", "$5", "+20%"], Player.TextsOf(player.ShopCardOf("2$20")));
            yield return player.Buy(player.ShopCardOf("2$20").BuyButton);
            var session = player.Server.RequestsTo(PaymentBackend.SessionsPath).Single().Json;
            Assert.Equal(
                (150, 30, "2030-05-06T14:00:00Z"),
                ((int)session["premiumAmount"]!, (int)session["bonusPremiumAmount"]!, (string)session["bonusExpiresAt"]!));
        }
    }

    [Fact]
    public void The_cheapest_welcome_offer_greets_the_player_and_the_whole_sale_goes_with_one_purchase()
    {
        var end = WithShop.Date.AddDays(2);
        Player.PlayOnline(Script, WithShop with { WaitsForGame = false }, server => server.Shop.Offers.AddRange(
            Offer.FullScreen("140", "daily", 90, end, (HardCurrency, 300), (Energy, 200), (Fertilizer, 5)),
            Offer.FullScreen("189", "welcome_special", 20, end, (HardCurrency, 100), (Energy, 100), (SoftCurrency, 500)),
            Offer.FullScreen("106", "welcome_special", 50, end, (HardCurrency, 300), (Energy, 250))));

        static IEnumerator Script(Player player)
        {
            yield return player.UntilOpen<CashShopView>();
            var view = player.Screen<CashShopView>().FullScreenOfferView;
            yield return player.Until(() => view.Content.IsActive);
            yield return player.Click(view.FullScreenOfferToggleButtons[1].Button);
            yield return UntilFullScreenOffer(player, "189");
            yield return player.Picture("shop-full-screen");
            yield return player.Click(view.FullscreenOfferRightButton);
            yield return UntilFullScreenOffer(player, "106");
            yield return player.Picture("shop-full-screen-next");
            Assert.False(view.FullscreenOfferRightButton.SceneObject.IsActive);
            yield return player.Buy(view.FullScreenOfferCard.BuyButton);
            Assert.Equal(["140"], player.Services.ShopServiceWrapper.ShopModel.GetAvailableShopOffersByPage(OfferType.FullScreenOffers)
                .Select(o => o.OfferId));
            yield return player.ClaimRewards();

            player.Services.ShopSalePopupService.ChanceToShowFullscreenOffersAfterTriggerAction = 100;
            yield return player.OpenShop();
            yield return player.Click(player.Screen<CashShopView>().CloseButtons[0]);
            yield return UntilFullScreenOffer(player, "140");
            yield return player.Click(player.Screen<CashShopView>().CloseButtons[1]);
            yield return player.UntilMainHud();
        }
    }

    [Fact]
    public void An_idle_sawmill_brings_its_offer_for_an_hour()
    {
        var setup = WithShop with { AfterQuest = "RepairSawmill", NewGame = game => game.Player.StorageContent = [] };
        Player.PlayOnline(
            Script, setup, server => server.Shop.Offers.Add(Offer.FullScreen("227", "planks", 20, null, (Plank, 10), (WoodLogs, 20))));

        static IEnumerator Script(Player player)
        {
            yield return player.UntilMainHud();
            yield return player.Wait(2);
            var button = Buttons(player).FullscreenOfferHudButtonView.SceneObject;
            Assert.False(button.IsActive);
            yield return LookIntoSawmill();
            yield return UntilFullScreenOffer(player, "227");
            yield return player.Picture("shop-real-time");
            yield return player.Escape();
            yield return player.UntilMainHud();
            Assert.True(button.IsActive);

            yield return player.Skip(TimeSpan.FromHours(1));
            Assert.False(button.IsActive);
            yield return LookIntoSawmill();
            yield return player.UntilMainHud();

            IEnumerator LookIntoSawmill()
            {
                yield return player.Open<ProductionScreenView>(DesignIds.Of("Home/Sawmill"));
                yield return player.Click(player.Screen<ProductionScreenView>().SceneObject.GetAllInChildren<Button>()
                    .First(close => close.SceneObject.GetInChildren<Image>()?.Sprite?.Name == "close"));
            }
        }
    }

    [Fact]
    public void Low_energy_brings_its_offer_once_in_an_hour()
    {
        Player.PlayOnline(Script, WithShop, server => server.Shop.Offers.Add(Offer.LowEnergy));

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilMainHud();
            yield return LeaveEnergy(16);
            yield return SpendEnergy(player);
            yield return player.UntilOpen<BuyLowEnergyOfferPopupView>();
            yield return player.Wait(1.5f);
            yield return player.Picture("low-energy");
            yield return player.Buy(player.Screen<BuyLowEnergyOfferPopupView>().BuyButton);
            yield return player.ClaimRewards();
            Assert.InRange(player.AmountOf(Energy), 160, 170);

            yield return player.UntilMainHud();
            yield return LeaveEnergy(5);
            yield return player.Wait(1);
            Assert.True(player.IsInMainHud);

            IEnumerator LeaveEnergy(int left)
            {
                player.Server.Farm.AddPending(new ZoneChangeInventoryAction { Item = new(Energy, left - player.AmountOf(Energy)) });
                yield return player.Until(() => player.AmountOf(Energy) <= left);
            }
        }
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_endless_sale_passes_a_free_and_a_paid_box(bool isPushed)
    {
        Player.PlayOnline(Script, WithShop, server =>
        {
            (server.World.Flags["ENDLESS_SALE"], server.Shop.PushesGrants) = (true, isPushed);
            server.Shop.Offers.AddRange(Offer.EndlessSale);
        });

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.UntilMainHud();
            player.Server.Farm.AddPending(new ZoneActivateEndlessSaleAction
            {
                EndlessSaleId = EntityIdConstants.EndlessSale, ActivationTime = Time.UtcNow.AddMinutes(-1), DurationInSeconds = 3 * 86400,
            });
            var button = Buttons(player).EndlessSaleHudButtonView;
            yield return player.Until(() => button.SceneObject.IsActive);
            yield return player.Wait(0.5f);
            yield return player.Click(button.Button);
            yield return player.UntilOpen<EndlessSaleScreenView>();
            var screen = player.Screen<EndlessSaleScreenView>();
            var diamonds = player.AmountOf(HardCurrency);
            var coins = player.AmountOf(SoftCurrency);

            yield return OpenBox("Free");
            yield return player.Wait(2);
            yield return player.Picture("endless-sale");
            yield return OpenBox("$2");
            yield return player.AnswerStore();
            yield return OpenBox("Free");
            yield return player.UntilDelivered();
            Assert.Equal((diamonds + 60, coins + 200), (player.AmountOf(HardCurrency), player.AmountOf(SoftCurrency)));
            Assert.Equal(3, player.Server.Farm.Zone.EndlessSaleLogic.GetCurrentRewardIndex(EntityIdConstants.EndlessSale));
            yield return player.Escape();
            yield return player.UntilMainHud();

            IEnumerator OpenBox(string price)
            {
                var box = screen.ActiveBoxView.Button;
                yield return player.Until(
                    () => box.ItemPriceText.Text == price && box.CostButton.IsInteractable && !screen.LoadingSpinner.ActiveSelf);
                yield return player.Wait(0.6f);
                yield return player.Click(box.CostButton);
            }
        }
    }

    [Fact]
    public void Offline_a_paid_box_stays_shut()
    {
        Player.Play(Script, WithShop with { HasShop = false });

        static IEnumerator Script(Player player)
        {
            var sale = EntityIdConstants.EndlessSale;
            yield return player.UntilMainHud();
            player.Arrange(game => game.EndlessSaleLogic.ActivateEndlessSale(sale, Time.UtcNow.AddMinutes(-1), 3600));
            yield return player.Ask("EndlessSaleScreenView", new EndlessSaleViewData(sale));
            var screen = player.Screen<EndlessSaleScreenView>();
            for (var i = 0; i < 2; i++)
            {
                yield return player.Click(screen.ActiveBoxView.Button.CostButton);
                yield return player.Wait(2);
            }

            Assert.Equal(("Not available", false), (screen.ActiveBoxView.Button.ItemPriceText.Text, screen.LoadingSpinner.ActiveSelf));
            Assert.Equal(1, player.Zone.EndlessSaleLogic.GetCurrentRewardIndex(sale));
            yield return player.Escape();
            yield return player.UntilMainHud();
        }
    }
}
