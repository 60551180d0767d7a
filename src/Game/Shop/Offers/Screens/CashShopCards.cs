/*
 * Defines the shop's offer cards and the banner and list that present a sale. CashShopCardBase
 * handles buying and the countdown; the cards for packs and diamonds override SetData and call the
 * base first. CashShopSaleView fills the banner from the first offer of a sale and hands each
 * offer to a pooled card. A card can receive a new offer at any time, so SetData has to switch
 * elements off as well as on.
 */
namespace Pallmere.Game.Shop;

/// <summary>A card that shows one offer and buys it without a further question.</summary>
public abstract class CashShopCardBase : Component
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef] public BuyButtonView BuyButton = null!;
    [UiRef] public CountdownView OfferTimer = null!;

    public ShopOffer? ShopOffer { get; private set; }

    /// <summary>
    /// Overrides call this first, so they can still change the timer that it starts.
    /// </summary>
    public virtual void SetData(ShopOffer offer)
    {
        ShopOffer = offer;
        BuyButton.UpdateButtonToBuyable(offer);
        OfferTimer.CountDownTo(offer.ExpireAt);
    }

    /// <summary>
    /// Connected once at creation. The handler looks up ShopOffer when clicked, so a new SetData is
    /// enough to change what is bought.
    /// </summary>
    protected override void OnCreated() => BuyButton.BuyButton.Clicked.Add(() => ShopServiceWrapper.Buy(ShopOffer));

    protected override void OnDisabled() => OfferTimer.StopUpdate();
}

public abstract class CashShopPackCard : CashShopCardBase
{
    [UiRef] public LocalizedMeshText ShopOfferName = null!;
    [UiRef] public CashShopPackPicture Picture = null!;

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        // A bonus pack gets the name of its plain pack here.
        ShopOfferName.Key = CashShopUtils.GetOfferLocalizationNameKey(offer);
        Picture.SetData(offer);
    }
}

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
        // Only the main and packs pages have their own colour; the other pages share green.
        CardBackground.ZoneType = offer.OfferType switch
        {
            OfferType.Main => Key.Offer_bg_generic_violet,
            OfferType.Packs => Key.Offer_bg_generic_blue,
            _ => Key.Offer_bg_generic_green,
        };
        // A bonus of 0 hides the whole group, so the text +0% isn't seen.
        BonusPercentageGroup.ActiveSelf = offer.PercentageBonus > 0;
        BonusPercentageText.Text = $"+{offer.PercentageBonus}%";
        BonusPercentageDiamondsIcon.ActiveSelf = offer.IsPayBonus();
    }
}

public sealed class CashShopCardWidgetBig : CashShopPackCard
{
    [Install] public IUiServiceWrapper UiService = null!;

    [UiRef] public Button DetailsButton = null!;
    [UiRef] public RewardImageWithTooltip[] Rewards = [];

    /// <summary>The crossed-out amount beside the first reward.</summary>
    [UiRef] public Label CrossedOutAmountForSale = null!;

    public UiViewType DetailWindowViewType = null!;

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        Rewards.ShowEach(offer.RewardResources, static (widget, reward) => widget.Set(reward));
        // Needs both a premium bonus and an earlier amount, so a 0 isn't shown crossed out.
        CrossedOutAmountForSale.SceneObject.ActiveSelf = offer.IsPayBonus() && offer.OriginalPremium > 0;
        CrossedOutAmountForSale.Text = $"{offer.OriginalPremium}";
    }

    protected override void OnCreated()
    {
        // Skipping the base call would leave the buy button without a handler.
        base.OnCreated();
        DetailsButton.Clicked.Add(
            () => UiService.OpenUi(DetailWindowViewType, new CashShopOfferDetailView.CashShopOfferDetailViewData(ShopOffer!)));
    }
}

/// <summary>Shows a pack that only contains diamonds.</summary>
public sealed class CashShopCardWidgetSmall : CashShopCardBase
{
    /// <summary>
    /// Compared with the percentage after it is rounded down, so a bonus of 7 counts as 5 and is
    /// shown, while 4 counts as 0.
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
        // Amounts below 5 would round to 0 and break the division, so they keep the percentage
        // from the offer data.
        if (plain < 5)
            return (plain, data.NumericBonusValue);
        plain = RoundDownToNext5(plain);
        // Measures against the rounded amount: 400 against 352 becomes 400 against 350, which is
        // 14.28 percent, floored to 14 and returned as 10.
        return (plain, RoundDownToNext5((int)MathF.Floor(current * 100f / plain - 100)));
    }

    public override void SetData(ShopOffer offer)
    {
        base.SetData(offer);
        var (data, badge) = (ShopServiceWrapper.ShopModel.GenerateOfferData(offer), offer.OfferBadgeType);
        var (withoutBonus, percent) =
            badge == OfferBadgeType.BonusPercent ? RoundedBonus(data) : (data.HardCurrency.ValueWithoutBonus, data.NumericBonusValue);
        CardImage.ZoneType = offer.CustomImage == Key.None ? Key.HardCurrency : offer.CustomImage;
        CurrentHardCurrencyAmount.Text = $"{data.HardCurrency.CurrentValue}";
        SaleOldHardCurrencyAmount.Text = $"{withoutBonus}";
        SaleOldHardCurrencyAmount.SceneObject.ActiveSelf = data.IsSale && withoutBonus < data.HardCurrency.CurrentValue;

        // The base call has already started a countdown to ExpireAt; null hides it again unless
        // the offer is marked as temporary.
        OfferTimer.CountDownTo(offer.OfferTopBadgeType == OfferTopBadgeType.Temporary ? offer.ExpireAt : null);
        TopBannerMostPopularBlue.ActiveSelf = offer.OfferTopBadgeType == OfferTopBadgeType.MostPopular;
        TopBannerBestDealYellow.ActiveSelf = offer.OfferTopBadgeType == OfferTopBadgeType.BestDeal;
        var isWorthTelling = badge != OfferBadgeType.BonusPercent || percent >= MinimumPercentageToDisplayBlueCircle;
        foreach (var (index, banner) in LeftBanners.Index())
        {
            // Badge value 2 shows the banner at index 1, and the other banners are switched off
            // through their parents.
            banner.SceneObject.Parent!.ActiveSelf = (int)badge == index + 1 && isWorthTelling;
            banner.Text = badge == OfferBadgeType.Sales ? $"-{percent}%" : $"+{percent}%";
        }
    }

    /// <summary>
    /// Integer division drops the remainder, so 24 gives 20. It cuts toward zero, so -7 gives -5.
    /// </summary>
    private static int RoundDownToNext5(int value) => value / 5 * 5;
}

public sealed class CashShopSaleBanner : Component
{
    [UiRef] public ZoneTypeImage OffersBanner = null!;
    [UiRef] public CountdownView OffersBannerTimer = null!;
    [UiRef] public LocalizedMeshText OffersBannerText = null!;

    public void SetData(ShopOffer firstOffer)
    {
        OffersBannerText.Key = CashShopUtils.GetOfferBannerTextLocaKey(firstOffer);
        OffersBanner.ZoneType = CashShopUtils.GetOfferBanner(firstOffer);
        // The expiry of this one offer stands for the whole sale.
        OffersBannerTimer.CountDownTo(firstOffer.ExpireAt, showAllDigits: true);
    }

    protected override void OnDisabled() => OffersBannerTimer.StopUpdate();
}

public sealed class CashShopSaleView : Component
{
    [UiRef] public CashShopSaleBanner Banner = null!;
    [UiRef] public UiPooledItemsHandler Offers = null!;

    public void SetData(List<ShopOffer> sale)
    {
        // An empty list throws here, so a sale needs at least one offer.
        Banner.SetData(sale[0]);
        // The handler works with the base type, and the virtual SetData fills whichever kind of
        // card it provides.
        Offers.Show(sale, static (CashShopCardBase card, ShopOffer offer) => card.SetData(offer));
    }
}
