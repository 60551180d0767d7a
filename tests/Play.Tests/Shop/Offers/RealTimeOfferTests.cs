using Pallmere.TestServer;
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class RealTimeOfferTests
{
    [Fact]
    public void Each_of_two_offers_ends_with_its_own_window_also_after_a_restart_and_a_one_time_trigger_is_used_up()
    {
        RealTimeFullScreenOfferTriggerTypeDefinition[] coming =
            [new(RealTimeFullScreenOfferTriggerType.CloseBuildingStageScreen, new EntityId(1))];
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
            yield return player.Skip(TimeSpan.FromMinutes(10));
            Assert.Equal("117", Active());
            yield return player.Skip(TimeSpan.FromMinutes(10));
            Assert.Equal("", Active());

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
}
