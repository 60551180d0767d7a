/*
 * Shows one offer of energy and sells it. SetData stores the offer's id and the owner's callback,
 * which the click handler, added once on creation, uses later. The owner decides what follows a
 * purchase: the shop redraws its offers, the popup closes.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Offers energy, both in the shop and in the popup about energy that has run out.</summary>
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

    public void SetData(ZoneMergeTwoEnergyShopItemConfig offer, string headlineText, Action onBuyComplete)
    {
        _entityId = offer.EntityId;
        _onBuyComplete = onBuyComplete;
        HeaderText.Text = headlineText;
        ZoneImage.ZoneType = offer.Reward.ZoneType;
        AmountText.Text = $"{offer.Reward.Value}";
        // Fixed at the time of this call; a changed price appears only when SetData runs again.
        BuyButton.PremiumPrice = InfoService.Player.MergeTwoShopInfo.GetPrice(offer.EntityId, TimeService.GetDateTimeNow());
    }

    protected override void OnCreated() => BuyButton.PremiumButton.Clicked.Add(OnBuyButtonClicked);

    /// <summary>
    /// Nothing is bought on the click itself. The purchase is published when PayDiamonds runs the
    /// callback, and the owner is told last, so that its redraw comes after the purchase.
    /// </summary>
    private void OnBuyButtonClicked() => ItemDeductionService.PayDiamonds(BuyButton, () =>
    {
        MessageHub.Publish(new ZoneMergeTwoPurchaseEnergyShopItemAction { EntityId = _entityId });
        _onBuyComplete();
    });
}
