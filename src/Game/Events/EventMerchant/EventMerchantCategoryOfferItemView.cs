/*
 * Shows one offer and leads its purchase through the panel that owns it. Initialize stores the
 * panel, event and offer on which the other methods rely, and Refresh derives the sold-out and
 * limit display from the player's purchases. A click asks the panel whether the price can be paid
 * and lets it confirm, after which OnConfirmed publishes the purchase and refreshes. While
 * enabled, the item also renews its button when the price's resource changes.
 */
using System.Globalization;

namespace Pallmere.Game.Events;

/// <summary>One offer, which can be limited or sold out.</summary>
public sealed class EventMerchantCategoryOfferItemView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    [UiRef] public RewardImageWithTooltip OfferImage = null!;
    [UiRef] public Label NameText = null!;
    [UiRef] public CostButtonWidget BuyButton = null!;
    [UiRef] public SceneObject LimitedOfferRoot = null!;
    [UiRef] public Label LimitedOfferText = null!;
    [UiRef] public SceneObject OfferPurchasedRoot = null!;
    [UiRef] public SimpleUiAnimation NewOfferAnimation = null!;
    [UiRef] public SimpleUiAnimation OfferPurchaseAnimation = null!;

    /// <summary>
    /// The first place gets the purchased amount and the second the limit, so 2 purchases of 5 read
    /// "2/5".
    /// </summary>
    public string TextFormat = "{0}/{1}";

    private EventMerchantOfferCategoryView _panel = null!;
    private EntityId _eventEntityId;

    public ZoneEventMerchantOfferItemConfig Offer { get; private set; }

    private IZoneEventMerchantCategoryOfferInfo Offers => InfoService.Player.EventMerchantCategoryOffer;

    public void Initialize(EventMerchantOfferCategoryView panel, EntityId eventId, ZoneEventMerchantOfferItemConfig offer, bool animate)
    {
        _panel = panel;
        _eventEntityId = eventId;
        Offer = offer;
        OfferImage.Set(offer.OfferReward);
        NameText.Text = UiLoca.NameOf(offer.OfferReward.ZoneType);
        Refresh(animate);
    }

    protected override void OnEnabled() => MessageHub.Subscribe<ZoneItemAddedOrRemovedEvent>(OnItemsChanged, this);

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void OnItemsChanged(ZoneItemAddedOrRemovedEvent changed)
    {
        // Only the button depends on the player's stock, so the rest of the item isn't refreshed
        // and no animation restarts.
        if (changed.ResourceType == Offer.OfferPrice.ZoneType)
            BuyButton.SetInitialData(Offer.OfferPrice, OnBuyButtonClicked);
    }

    private void Refresh(bool animate)
    {
        var isSoldOut = Offers.IsOfferMaxPurchaseReached(_eventEntityId, Offer.EntityId, out var purchasedAmount);
        BuyButton.SetInitialData(Offer.OfferPrice, OnBuyButtonClicked);
        OfferPurchasedRoot.ActiveSelf = isSoldOut;
        BuyButton.SceneObject.ActiveSelf = !isSoldOut;
        // A limit of 0 means that there is no counter to show.
        LimitedOfferRoot.ActiveSelf = !isSoldOut && Offer.PurchaseLimit > 0;
        LimitedOfferText.Text = string.Format(CultureInfo.InvariantCulture, TextFormat, purchasedAmount, Offer.PurchaseLimit);

        // Without animating, the chosen animation jumps to its end, so the item looks as it would
        // after playing.
        var animation = isSoldOut ? OfferPurchaseAnimation : NewOfferAnimation;
        if (animate)
            animation.Play(backwards: false);
        else
            animation.Rewind(toEnd: true);
    }

    private void OnBuyButtonClicked(ZoneIntData price)
    {
        if (_panel.IsTooltipShown)
            return;
        if (_panel.CanPay(price))
            _panel.Confirm(BuyButton, OnConfirmed);
        else
            _panel.OpenGuidancePopup?.Invoke();
    }

    private void OnConfirmed()
    {
        // The event can end or change while the confirmation is open. Then nothing is bought, and
        // the item is only refreshed without an animation.
        var isCurrent = Offers.HasActiveEvent() && Offers.GetActiveEventId() == _eventEntityId;
        if (isCurrent)
            MessageHub.Publish(new ZoneEventMerchantCategoryOfferPurchaseAction { EntityId = Offer.EntityId });
        Refresh(animate: isCurrent);
    }
}
