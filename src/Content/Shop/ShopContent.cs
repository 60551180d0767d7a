namespace Pallmere.Content.Shop;

internal static class ShopContent
{
    public static void AddTo(ContentBuilder content)
    {
        StoreContent.AddTo(content);
        OffersContent.AddTo(content);
        PiggyBanksContent.AddTo(content);
        LoginRewardsContent.AddTo(content);
        content.Hud.Screen("CoinShopView").WithCurrencies(coins: true, diamonds: true);
        content.Hud.Screen("RiftEnergyShopView").WithCurrencies(diamonds: true);
        VideoAdsContent.AddTo(content);
        CampaignsContent.AddTo(content);
    }
}
