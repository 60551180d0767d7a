/*
 * Contains the slots for offers of energy and packs of diamonds, and the lookup of their
 * headlines. An energy slot keeps the offer's id and a callback from SetData; a click goes through
 * PayDiamonds, whose callback publishes the purchase and then tells the owner. A diamond slot only
 * displays its pack, and its button answers with a notice. The diamond slot resolves its headline
 * itself, while the energy slot expects a finished text.
 */
using System.Globalization;

namespace Pallmere.Game.MergeBoard;

/// <summary>An offer of energy, in the shop and in the popup about energy that has run out.</summary>
public sealed class MergeTwoShopEnergySlotView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public Label HeaderText = null!;
    [UiRef] public ZoneTypeImage ZoneImage = null!;
    [UiRef] public Label AmountText = null!;
    [UiRef] public PremiumButtonView BuyButton = null!;

    private EntityId _entityId;
    private Action _onBuyComplete = null!;

    /// <summary>
    /// Has to run before the button is clicked, as it provides the id and the callback. It can run
    /// again for another offer, because the click handler is added separately on creation.
    /// </summary>
    public void SetData(ZoneMergeTwoEnergyShopItemConfig offer, string headlineText, Action onBuyComplete)
    {
        _entityId = offer.EntityId;
        _onBuyComplete = onBuyComplete;
        HeaderText.Text = headlineText;
        ZoneImage.ZoneType = offer.Reward.ZoneType;
        AmountText.Text = $"{offer.Reward.Value}";
        // The price is that of the moment of the call. It isn't updated afterwards, so the owner
        // has to call SetData again for a new one.
        BuyButton.PremiumPrice = InfoService.Player.MergeTwoShopInfo.GetPrice(offer.EntityId, TimeService.GetDateTimeNow());
    }

    protected override void OnCreated() => BuyButton.PremiumButton.Clicked.Add(OnBuyButtonClicked);

    private void OnBuyButtonClicked() => ItemDeductionService.PayDiamonds(BuyButton, () =>
    {
        MessageHub.Publish(new ZoneMergeTwoPurchaseEnergyShopItemAction { EntityId = _entityId });
        // Comes after the purchase is published, so an owner that redraws its offers here reads
        // the prices after that.
        _onBuyComplete();
    });
}

/// <summary>A pack of diamonds. It has a price, but isn't for sale.</summary>
public sealed class MergeTwoShopDiamondSlotView : Component
{
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public Label DiamondAmountText = null!;
    [UiRef] public Label HeaderText = null!;
    [UiRef] public ZoneTypeImage ZoneImage = null!;
    [UiRef] public Label PriceText = null!;
    [UiRef] public SceneObject IsBestOfferRoot = null!;
    [UiRef] public SceneObject IsPopularOfferRoot = null!;
    [UiRef] public Button BuyButton = null!;

    public void SetData(ZoneMergeTwoDiamondShopItemConfig pack)
    {
        HeaderText.Text = Headline.Of(pack.HeadlineText);
        ZoneImage.ZoneType = pack.Icon;
        DiamondAmountText.Text = $"{pack.DiamondAmount}";
        // The invariant culture keeps the point as separator in every language: 4.5 becomes
        // "$4.50", not "$4,50".
        PriceText.Text = "$" + pack.Price.ToString("0.00", CultureInfo.InvariantCulture);
        IsBestOfferRoot.ActiveSelf = pack.isBestOffer;
        IsPopularOfferRoot.ActiveSelf = pack.isPopularOffer;
    }

    protected override void OnCreated() => BuyButton.Clicked.Add(() =>
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("General.ComingSoon"), SpawnPositions.Center, FloatingTime: 1.5f)));
}

/// <summary>
/// Whether the text exists as a key decides, not where it came from; a text that happens to equal a
/// key is therefore translated too.
/// </summary>
internal static class Headline
{
    /// <summary>Our own design names a text; a server's may send the words themselves.</summary>
    public static string Of(string headlineText) => Loca.HasKey(headlineText) ? Loca.GetText(headlineText) : headlineText;
}
