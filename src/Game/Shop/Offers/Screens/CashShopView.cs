namespace Pallmere.Game.Shop;

/// <param name="InitialFocusOfferType">The page that is shown first, unless there is an offer to show.</param>
public readonly record struct CashShopData(
    OfferType InitialFocusOfferType, CashShopView.ShopViewMode ShopViewMode = CashShopView.ShopViewMode.Standard,
    ShopOffer? ShopOfferToFocus = null, bool HideFullscreenOfferToggleButtons = false) : IUiData;

/// <summary>The diamond shop. It shows either all pages or one limited offer at a time.</summary>
public sealed class CashShopView : GameUiView, IBackKeyHandler
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public IShopSalePopupService ShopSalePopupService = null!;
    [Install] public IClientTrackingService ClientTrackingService = null!;

    [UiRef] public SceneObject StandardShopUI = null!;
    [UiRef] public CashShopPages Pages = null!;
    [UiRef] public FullScreenOfferView FullScreenOfferView = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;
    [UiRef] public SceneObject NotAvailableText = null!;
    [UiRef] public Button[] CloseButtons = [];
    public UiViewType ShopOverlayView = null!;
    public UiViewType CashShopOfferDetailView = null!;

    private CashShopData _data;
    private bool _isShopOpen;

    public enum ShopViewMode
    {
        Standard,
        FullScreenOffer,
    }

    /// <summary>Whether one limited offer fills the shop.</summary>
    public bool IsFullScreen => _data.ShopViewMode == ShopViewMode.FullScreenOffer;

    public override void SetInitialData(IUiData? data)
    {
        _data = data is CashShopData given ? given : default;
        _isShopOpen = false;
        ShowShopUI();
        var screen = IsFullScreen ? ScreenType.SaleScreen : ScreenType.CashShop;
        MessageHub.Publish(new ScreenOpenEvent(
            nameof(ScreenTransitionCondition.Unknown), screen.ToString(), TrackingEventScope.User, _data.ShopOfferToFocus?.SaleName));
        ShopServiceWrapper.OpenShop();
    }

    public void OnBackKey() => CloseView();

    protected override void OnLoaded() => Array.ForEach(CloseButtons, button => button.Clicked.Add(OnCloseShopClicked));

    protected override void OnOpeningView()
    {
        MessageHub.Subscribe<CashShopOpenedEvent>(_ => OnShopOpened(), this);
        MessageHub.Subscribe<CashShopDisconnectedEvent>(_ => OpenOverlay(isDisconnected: true), this);
        MessageHub.Subscribe<CashShopNeedUpdateEvent>(update => OnOffersReceived(update.HasNewOffers), this);
        UpdateOn<CashShopPurchaseCompleteEvent>();
        UpdateOn<CashShopPaymentProductsUpdatedEvent>();
        UpdateOn<CashShopProductsDeactivatedEvent>();
        UpdateOn<CashShopPurchaseCancelledEvent>();
        UpdateOn<CashShopPurchaseErrorEvent>();
        UpdateOn<PaymentLibraryErrorEvent>();

        void UpdateOn<T>()
            where T : IMessage => MessageHub.Subscribe<T>(_ => UpdateShopProducts(), this);
    }

    /// <summary>The visit to the store ends before the closing animation, so that it can't end the visit of the next screen.</summary>
    protected override void OnClosingView()
    {
        MessageHub.UnsubscribeAll(this);
        foreach (var view in new[] { ShopOverlayView, CashShopOfferDetailView }.Where(UiService.IsUiCurrentlyOpen))
            UiService.CloseUi(view);
        ShopServiceWrapper.CloseShop();
    }

    private void OnCloseShopClicked()
    {
        if (IsFullScreen || !ShopSalePopupService.ShouldShowFullscreenOffersAfterShopClosedAction())
        {
            CloseView();
            return;
        }

        var offer = ShopSalePopupService.GetNextFullscreenOfferToShowAfterTriggerAction(
            markOfferAsSeen: true, skipStartingOfferCooldown: false);
        ClientTrackingService.SendOfferPopupOpenedTracking(offer, ScreenTransitionCondition.Close_Standard_Cash_Shop);
        _data = _data with { ShopViewMode = ShopViewMode.FullScreenOffer, ShopOfferToFocus = offer };
        ShowShopUI();
    }

    private void OnShopOpened()
    {
        _isShopOpen = true;
        UpdateShopProducts();
        if (!IsFullScreen)
            Pages.ScrollToFirstSight(_data.ShopOfferToFocus, _data.InitialFocusOfferType);
    }

    private void OnOffersReceived(bool areNew)
    {
        if (areNew)
            OpenOverlay(isDisconnected: false);
        else
            UpdateShopProducts();
    }

    private void OpenOverlay(bool isDisconnected) =>
        UiService.OpenUi(ShopOverlayView, new CashShopOverlayData(isDisconnected, !isDisconnected, _data.ShopViewMode));

    private void ShowShopUI()
    {
        StandardShopUI.ActiveSelf = !IsFullScreen;
        FullScreenOfferView.SceneObject.ActiveSelf = IsFullScreen;
        if (IsFullScreen)
            FullScreenOfferView.Show(_data.ShopOfferToFocus, showsTabs: !_data.HideFullscreenOfferToggleButtons);
        UpdateShopProducts();
    }

    private void UpdateShopProducts()
    {
        var isShown = _isShopOpen && (IsFullScreen ? FullScreenOfferView.UpdateView() : Pages.UpdateView()) > 0;
        // Without offers the store never opens, so there is nothing to wait for.
        var isEmpty = !isShown && (_isShopOpen || ShopServiceWrapper.ShopModel.ShopOffers.Count == 0);
        Pages.SceneObject.ActiveSelf = FullScreenOfferView.Content.ActiveSelf = isShown;
        NotAvailableText.ActiveSelf = isEmpty;
        LoadingSpinner.ActiveSelf = !isShown && !isEmpty;
    }
}

public readonly record struct CashShopOverlayData(bool ShowDisconnected, bool ShowNewOffer, CashShopView.ShopViewMode ShopViewMode)
    : IUiData;
