namespace Pallmere.Content.Shop;

internal static class ShopContent
{
    public static void AddTo(ContentBuilder content)
    {
    }
}
