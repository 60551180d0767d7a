namespace Pallmere.Game.Shop;

public abstract class CashShopPackCard : CashShopCardBase
{
    [UiRef] public LocalizedMeshText ShopOfferName = null!;
    [UiRef] public CashShopPackPicture Picture = null!;

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        ShopOfferName.Key = CashShopUtils.GetOfferLocalizationNameKey(offer);
        Picture.SetData(offer);
    }
}
