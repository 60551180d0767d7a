namespace Pallmere.Game.Shop;

/// <summary>Shows a pack with its bonus, in the colour of its page.</summary>
public sealed class CashShopPackPicture : Component
{
    [UiRef] public ZoneTypeImage CardBackground = null!;
    [UiRef] public ZoneTypeImage CardImage = null!;
    [UiRef] public SceneObject BonusPercentageGroup = null!;
    [UiRef] public Label BonusPercentageText = null!;
    [UiRef] public SceneObject BonusPercentageDiamondsIcon = null!;

    public void SetData(ShopOffer offer)
    {
        CardImage.ZoneType = offer.CustomImage == Key.None ? Key.HCShop_pack_01 : offer.CustomImage;
        CardBackground.ZoneType = offer.OfferType switch
        {
            OfferType.Main => Key.Offer_bg_generic_violet,
            OfferType.Packs => Key.Offer_bg_generic_blue,
            _ => Key.Offer_bg_generic_green,
        };
        BonusPercentageGroup.ActiveSelf = offer.PercentageBonus > 0;
        BonusPercentageText.Text = $"+{offer.PercentageBonus}%";
        BonusPercentageDiamondsIcon.ActiveSelf = offer.IsPayBonus();
    }
}
