namespace Pallmere.Game.Shop;

public sealed class CashShopSaleBanner : Component
{
    [UiRef] public ZoneTypeImage OffersBanner = null!;
    [UiRef] public CountdownView OffersBannerTimer = null!;
    [UiRef] public LocalizedMeshText OffersBannerText = null!;

    public void SetData(ShopOffer firstOffer)
    {
        OffersBannerText.Key = CashShopUtils.GetOfferBannerTextLocaKey(firstOffer);
        OffersBanner.ZoneType = CashShopUtils.GetOfferBanner(firstOffer);
        OffersBannerTimer.CountDownTo(firstOffer.ExpireAt, showAllDigits: true);
    }

    protected override void OnDisabled() => OffersBannerTimer.StopUpdate();
}
