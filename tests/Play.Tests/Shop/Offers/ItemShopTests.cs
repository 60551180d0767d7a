using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class ItemShopTests
{
    [Fact]
    public void Each_shop_takes_its_diamonds_once_and_lets_only_bought_goods_fly() => Player.Play(Buy, new PlaySetup { Level = 9 });

    private static IEnumerator Buy(Player player)
    {
        player.Give(HardCurrency, 100);
        var drops = player.Listen<ResourcesDroppedEvent>();
        foreach (var (shop, good, amount, price) in new[]
        {
            ("EnergyShopView", Energy, 80, 24), ("CoinShopView", SoftCurrency, 500, 30), ("DynamiteShopView", DynamiteRegular, 3, 22),
        })
        {
            yield return player.UntilMainHud();
            yield return good == Energy ? player.ClickHud("EnergyBarHudView") : player.Ask(shop);
            yield return player.UntilOpen<ItemShopView>();
            yield return player.Wait(0.6f);
            yield return player.Picture($"item-shop-{good}");
            if (good == Energy)
                Assert.False(player.Screen<EnergyBarHudView>().ShopButton.SceneObject.IsActive);
            var diamonds = player.AmountOf(HardCurrency);
            var had = player.AmountOf(good);
            drops.Clear();

            yield return player.MissTheChange(player.Screen<ItemShopView>().Cards[1].BuyButton);
            yield return player.SpendDiamonds(player.Screen<ItemShopView>().Cards[1].BuyButton);
            yield return player.Wait(1);
            Assert.Equal((diamonds - price, had + amount), (player.AmountOf(HardCurrency), player.AmountOf(good)));
            Assert.Equal([(good, amount)], drops.Select(drop => (drop.ResourceType, drop.ItemAmount)));
        }

        yield return player.Ask("CoinShopView");
        yield return player.Click(player.Screen<ItemShopView>().Cards[0].BuyButton.PremiumButton);
        yield return player.ConfirmPrice();
        player.Arrange(game => game.HardCurrencyLogic.Deduct(player.AmountOf(HardCurrency)));
        player.Expect("refused ZoneBuyItemShopPackageAction");
        drops.Clear();
        yield return player.Wait(1);
        Assert.Empty(drops);
    }
}
