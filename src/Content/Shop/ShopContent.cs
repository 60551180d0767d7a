namespace Pallmere.Content.Shop;

internal static class ShopContent
{
    public static void AddTo(ContentBuilder content)
    {
        StoreContent.AddTo(content);
        OffersContent.AddTo(content);
        PiggyBanksContent.AddTo(content);
    }
}
