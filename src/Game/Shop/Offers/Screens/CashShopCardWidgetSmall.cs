/*
 * Shows an amount of diamonds beside the amount without the bonus, with banners chosen by the
 * offer's badges. SetData takes the amounts from the shop model, and for a percentage badge
 * RoundedBonus turns them into round numbers.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows a pack that only contains diamonds.</summary>
public sealed class CashShopCardWidgetSmall : CashShopCardBase
{
    /// <summary>
    /// Applied after rounding, so 9 is shown as 5, while 4 becomes 0 and is hidden.
    /// </summary>
    private const int MinimumPercentageToDisplayBlueCircle = 5;

    [UiRef] public ZoneTypeImage CardImage = null!;
    [UiRef] public Label CurrentHardCurrencyAmount = null!;
    [UiRef] public Label SaleOldHardCurrencyAmount = null!;

    /// <summary>The banners for a sale, a percentage and a value, in the order of <see cref="OfferBadgeType"/>.</summary>
    [UiRef] public Label[] LeftBanners = [];

    [UiRef] public SceneObject TopBannerMostPopularBlue = null!;
    [UiRef] public SceneObject TopBannerBestDealYellow = null!;

    /// <summary>Returns the amount to compare with and the percentage that a card shows, both rounded down to multiples of five.</summary>
    public static (int WithoutBonus, int Percent) RoundedBonus(OfferData data)
    {
        var (current, plain) = data.HardCurrency;
        // Rounding a smaller amount would give 0 and lead to a division by zero.
        if (plain < 5)
            return (plain, data.NumericBonusValue);
        plain = RoundDownToNext5(plain);
        // Uses the rounded amount, so that the percentage fits the number on the card. For 185
        // against 152, the plain amount becomes 150, the bonus 23.3 and the result 20.
        return (plain, RoundDownToNext5((int)MathF.Floor(current * 100f / plain - 100)));
    }

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        var data = ShopServiceWrapper.ShopModel.GenerateOfferData(offer);
        var badge = offer.OfferBadgeType;
        var (withoutBonus, percent) =
            badge == OfferBadgeType.BonusPercent ? RoundedBonus(data) : (data.HardCurrency.ValueWithoutBonus, data.NumericBonusValue);
        CardImage.ZoneType = offer.CustomImage == Key.None ? Key.HardCurrency : offer.CustomImage;
        CurrentHardCurrencyAmount.Text = $"{data.HardCurrency.CurrentValue}";
        SaleOldHardCurrencyAmount.Text = $"{withoutBonus}";
        SaleOldHardCurrencyAmount.SceneObject.ActiveSelf = data.IsSale && withoutBonus < data.HardCurrency.CurrentValue;

        // Replaces the countdown that the base call has just started, so that only temporary
        // offers show one.
        OfferTimer.CountDownTo(offer.OfferTopBadgeType == OfferTopBadgeType.Temporary ? offer.ExpireAt : null);
        TopBannerMostPopularBlue.ActiveSelf = offer.OfferTopBadgeType == OfferTopBadgeType.MostPopular;
        TopBannerBestDealYellow.ActiveSelf = offer.OfferTopBadgeType == OfferTopBadgeType.BestDeal;
        var isWorthTelling = badge != OfferBadgeType.BonusPercent || percent >= MinimumPercentageToDisplayBlueCircle;
        foreach (var (index, banner) in LeftBanners.Index())
        {
            // Badge value 1 belongs to the banner at index 0, so value 0 shows none.
            banner.SceneObject.Parent!.ActiveSelf = (int)badge == index + 1 && isWorthTelling;
            banner.Text = badge == OfferBadgeType.Sales ? $"-{percent}%" : $"+{percent}%";
        }
    }

    private static int RoundDownToNext5(int value) => value / 5 * 5;
}
