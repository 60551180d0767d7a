using System.Globalization;

namespace Pallmere.Game.Events;

/// <summary>Shows a tab for each category of the trader's offers, in the order in which the design first names them.</summary>
public sealed class EventMerchantOfferCategoryView : EventMerchantPanel
{
    [UiRef] public LocalizedMeshText TimerDescriptionText = null!;
    [UiRef] public UiPooledItemsHandler OfferCategoryTabsPool = null!;
    [UiRef] public UiPooledItemsHandler OfferCategoryItemsPool = null!;
    [UiRef] public ScrollView OfferItemsScrollRect = null!;

    private List<ZoneEventMerchantOfferItemConfig> _offers = [];
    private Key _selectedCategory;

    /// <summary>Whether a tooltip is open. The click that closes it must not buy anything.</summary>
    public bool IsTooltipShown { get; private set; }

    private IZoneEventMerchantCategoryOfferInfo Offers => InfoService.Player.EventMerchantCategoryOffer;

    protected override void OnOpening()
    {
        Refresh();
        MessageHub.Subscribe<EventMerchantCategoryOfferService.EventEndedEvent>(_ => OnEventEnded(), this);
        MessageHub.Subscribe<EventMerchantCategoryOfferService.EventLoadedEvent>(_ => Refresh(), this);
        MessageHub.Subscribe<ShowTooltipEvent>(_ => IsTooltipShown = true, this);
        MessageHub.Subscribe<HideTooltipEvent>(_ => IsTooltipShown = false, this);
    }

    private void OnEventEnded()
    {
        _selectedCategory = Key.None;
        Refresh();
    }

    private void Refresh()
    {
        MainHudService.CloseConfirmationPopUp();
        Timer.StopTimerUpdate();
        OfferCategoryTabsPool.DespawnAll();
        OfferCategoryItemsPool.DespawnAll();
        IsTooltipShown = false;
        _offers = Offers.TryGetRunningCategoryOfferConfig(out var config) ? config.OfferItems : [];
        ShowContent(_offers.Count > 0);
        if (_offers.Count == 0)
            return;

        var categories = _offers.Select(static offer => offer.OfferCategory).Distinct().ToList();
        var selected = categories.Contains(_selectedCategory) ? _selectedCategory : categories[0];
        foreach (var category in categories)
        {
            var tab = OfferCategoryTabsPool.Spawn<EventMerchantTabButtonComponent>();
            tab.Show(category, Offers.IsCategorySeen(category), OpenCategory);
            tab.Toggle.SetSilently(category == selected);
            if (category == selected)
                tab.Open();
        }

        StartTimer(Offers);
        var name = $"{Offers.GetActiveEventId()}.name";
        TimerDescriptionText.SetParameters(Loca.HasKey(name) ? Loca.GetText(name) : "");
    }

    private void OpenCategory(Key category)
    {
        var isNew = !Offers.IsCategorySeen(category);
        _selectedCategory = category;
        OfferCategoryItemsPool.Show(
            _offers.Where(offer => offer.OfferCategory == category).OrderBy(static offer => offer.OrderIndex),
            (EventMerchantCategoryOfferItemView item, ZoneEventMerchantOfferItemConfig offer) =>
                item.Initialize(this, Offers.GetActiveEventId(), offer, animate: isNew));
        OfferItemsScrollRect.NormalizedPosition = Vector2.UnitY;
        if (isNew)
            MessageHub.Publish(new ZoneEventMerchantCategoryOfferSeenEvent { Category = category });
    }
}

public sealed class EventMerchantTabButtonComponent : Component
{
    [UiRef(Own = true)] public Toggle Toggle = null!;
    [UiRef] public ZoneTypeImage Icon = null!;
    [UiRef] public Label Text = null!;
    [UiRef] public BadgeView NotificationBadge = null!;

    private Action<Key> _open = null!;

    public Key Category => Icon.ZoneType;

    public void Show(Key category, bool isSeen, Action<Key> open)
    {
        Icon.ZoneType = category;
        Text.Text = UiLoca.NameOf(category);
        _open = open;
        NotificationBadge.Show(!isSeen);
    }

    public void Open()
    {
        NotificationBadge.Show(false);
        _open(Category);
    }

    protected override void OnCreated()
    {
        Toggle.Group = SceneObject.GetInParents<ToggleGroup>();
        Toggle.Changed.Add(isOn =>
        {
            if (isOn)
                Open();
        });
    }
}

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
        if (changed.ResourceType == Offer.OfferPrice.ZoneType)
            BuyButton.SetInitialData(Offer.OfferPrice, OnBuyButtonClicked);
    }

    private void Refresh(bool animate)
    {
        var isSoldOut = Offers.IsOfferMaxPurchaseReached(_eventEntityId, Offer.EntityId, out var purchasedAmount);
        BuyButton.SetInitialData(Offer.OfferPrice, OnBuyButtonClicked);
        OfferPurchasedRoot.ActiveSelf = isSoldOut;
        BuyButton.SceneObject.ActiveSelf = !isSoldOut;
        LimitedOfferRoot.ActiveSelf = !isSoldOut && Offer.PurchaseLimit > 0;
        LimitedOfferText.Text = string.Format(CultureInfo.InvariantCulture, TextFormat, purchasedAmount, Offer.PurchaseLimit);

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
        var isCurrent = Offers.HasActiveEvent() && Offers.GetActiveEventId() == _eventEntityId;
        if (isCurrent)
            MessageHub.Publish(new ZoneEventMerchantCategoryOfferPurchaseAction { EntityId = Offer.EntityId });
        Refresh(animate: isCurrent);
    }
}
