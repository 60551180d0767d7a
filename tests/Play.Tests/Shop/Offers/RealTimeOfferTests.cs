/*
 * Plays full-screen offers in a running game against a test server and checks which event brings
 * which offer and when it ends. A triggered offer has two halves that share an id: a definition in
 * RealTimeShopOfferService that names the trigger, and the offer in the server's shop. PlayOnline
 * runs a coroutine that causes the event and then closes the shop windows that follow. The windows
 * come one after another, so a script must close one before it can wait for the next.
 */
using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class RealTimeOfferTests
{
    [Fact]
    public void Each_of_two_offers_ends_with_its_own_window_also_after_a_restart_and_a_one_time_trigger_is_used_up()
    {
        // Both definitions share this trigger, and its entity id, 1, is that of the event in
        // Trigger, so one event starts both offers.
        RealTimeFullScreenOfferTriggerTypeDefinition[] coming =
            [new(RealTimeFullScreenOfferTriggerType.CloseBuildingStageScreen, new EntityId(1))];
        // The windows last 10 and 20 minutes and just 114 uses up its trigger, so the offers
        // differ both in time and in their answer to a second event.
        var setup = PurchaseTests.WithShop with
        {
            WaitsForGame = false,
            Configure = services => services.RealTimeShopOfferService.RealTimeFullScreenOfferDefinitions.AddRange(
                new("114", DurationInSeconds: 600, 0, [new(coming, IsOneTimeTrigger: true)]),
                new("117", DurationInSeconds: 1200, 0, [new(coming)])),
        };
        Player.PlayOnline(Script, setup, server => server.Shop.Offers.AddRange(
            Offer.FullScreen("114", "gems", 20, null, (HardCurrency, 80)), Offer.FullScreen("117", "energy", 20, null, (Energy, 80))));

        static IEnumerator Script(Player player)
        {
            yield return Trigger(offers: 2);
            yield return player.Restart();
            yield return player.UntilOpen<CashShopView>();
            yield return player.Wait(2);
            yield return player.Escape();
            Assert.Equal("114 117", Active());
            // After 600 seconds 114 is over, while 117 has 600 of its 1200 left for the second
            // skip. If the restart began the windows anew, 117 would still pass here but the times
            // would no longer show it.
            yield return player.Skip(TimeSpan.FromMinutes(10));
            Assert.Equal("117", Active());
            yield return player.Skip(TimeSpan.FromMinutes(10));
            Assert.Equal("", Active());

            // The same event again: 114 has spent its trigger, so one window is expected instead
            // of two.
            yield return Trigger(offers: 1);
            Assert.Equal("117", Active());

            string Active() => string.Join(
                ' ', player.Services.ShopServiceWrapper.ShopModel.GetAvailableShopOffersByPage(OfferType.FullScreenOffers).Select(offer => offer.OfferId));

            IEnumerator Trigger(int offers)
            {
                yield return player.UntilMainHud();
                player.Publish(new CloseBuildingStagesScreenEvent(new EntityId(1), ClosedManually: true));
                for (var i = 0; i < offers; i++)
                {
                    yield return player.UntilOpen<CashShopView>();
                    yield return player.Wait(2);
                    yield return player.Escape();
                }

                yield return player.UntilMainHud();
            }
        }
    }

    [Fact]
    public void Leaving_the_kitchen_unused_and_coming_home_bring_their_offers()
    {
        Player.PlayOnline(Script, PurchaseTests.WithShop with { AfterQuest = "MendWindmill", Level = 14, NewGame = Stock });

        static void Stock(ZoneStateContainer game) => game.Player.SoftCurrency = 5000;

        static IEnumerator Script(Player player)
        {
            yield return player.UntilConnected();
            yield return player.Build(SweetShop);
            yield return player.Wait(2);
            // The trigger below needs the id of the building, so the definitions can't be added
            // before the game runs. Single fails unless there is exactly one.
            var kitchen = player.EntitiesOf(SweetShop).Single();
            var home = EntityIdConstants.HomeStage;
            player.Services.ShopSalePopupService.ChanceToShowFullscreenOffersAfterTriggerAction = 100;
            player.Services.RealTimeShopOfferService.RealTimeFullScreenOfferDefinitions.AddRange(
                new("114", 0, 0, [new([new(RealTimeFullScreenOfferTriggerType.CloseConversionScreen, kitchen)])]),
                new("117", 0, 0, [new([new(RealTimeFullScreenOfferTriggerType.EnterStage, home)])]));
            foreach (var id in new[] { "114", "117", "118" })
                player.Server.Shop.Add(Offer.FullScreen(id, "energy", 20, null, (Energy, 80)));
            yield return player.Until(() => player.Services.ShopServiceWrapper.ShopModel.HasShopOffer("118"));

            yield return player.Open<ConversionScreenView>(kitchen);
            yield return player.Escape();
            yield return Dismiss("114");

            // The player must be elsewhere first, or the switch home would enter no new stage. 118
            // has no definition here, yet it is expected after 117.
            yield return player.Travel(EntityIdConstants.StageC1S1);
            yield return player.Settle();
            player.Publish(new ZoneState.RequestStageSwitchAction(home));
            yield return Dismiss("117");
            yield return Dismiss("118");
            yield return player.UntilMainHud();

            IEnumerator Dismiss(string offer)
            {
                yield return OfferTests.UntilFullScreenOffer(player, offer);
                yield return player.Escape();
            }
        }
    }
}
