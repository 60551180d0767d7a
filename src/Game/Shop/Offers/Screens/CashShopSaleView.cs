namespace Pallmere.Game.Shop;

public sealed class CashShopSaleView : Component
{
    [UiRef] public CashShopSaleBanner Banner = null!;
    [UiRef] public UiPooledItemsHandler Offers = null!;

    public void SetData(List<ShopOffer> sale)
    {
        Banner.SetData(sale[0]);
        Offers.Show(sale, static (CashShopCardBase card, ShopOffer offer) => card.SetData(offer));
    }
}
