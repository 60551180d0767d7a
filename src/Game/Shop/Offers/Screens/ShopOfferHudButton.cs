/*
 * Feeds the offer buttons of the HUD from the shop model and opens the matching screen when one is
 * clicked. Opening the view draws all buttons and subscribes to the events that can change the
 * offers, each of which draws them again. A tick per second also counts towards the next change of
 * offer, which moves the normal button on first and the fullscreen button a little later. The view
 * only passes on lists; which offer of a list is visible is decided by each button.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows the sales beside the main HUD. A button with several offers shows them in turn.</summary>
public sealed class ShopOfferHudButton : GameUiView
{
    /// <summary>
    /// The order of the pages is the order in which the normal button goes through the sales.
    /// Grouping drops premium offers, so that page adds just one offer at the end, and only during
    /// a bonus for purchases.
    /// </summary>
    private static readonly OfferType[] SalePages = [OfferType.Offers, OfferType.Specials, OfferType.Premium];

    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IFeatureFlagService FeatureFlagService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;

    [UiRef] public ShopOfferHudButtonView NormalShopOfferHudButtonView = null!;
    [UiRef] public ShopOfferHudButtonView FullscreenOfferHudButtonView = null!;
    [UiRef] public ShopOfferHudButtonView EndlessSaleHudButtonView = null!;
    [UiRef] public PiggyBankShopOfferHudButtonView[] PiggyBankHudButtonViews = [];
    public UiViewType HardCurrencyShopScreenViewType = null!;
    public UiViewType EndlessSaleScreenViewType = null!;
    public int ShowNextSaleEveryXSecs = 20;
    public float NextSaleAnimationOffset = 0.2f;

    /// <summary>
    /// Counts ticks, not measured time. It isn't reset when the view opens, so a new opening
    /// continues the old count.
    /// </summary>
    private int _nextSaleTimer;

    private ShopModel Model => ShopServiceWrapper.ShopModel;

    protected override void OnLoaded()
    {
        // The current offer is read at the click, not when the handler is added, because the
        // button changes its offer over time.
        NormalShopOfferHudButtonView.Button.Clicked.Add(
            () => Open(HardCurrencyShopScreenViewType,
                new CashShopData(NormalShopOfferHudButtonView.CurrentShopOffer?.OfferType ?? default)));
        FullscreenOfferHudButtonView.Button.Clicked.Add(() => Open(
            HardCurrencyShopScreenViewType,
            new CashShopData(OfferType.None, CashShopView.ShopViewMode.FullScreenOffer, FullscreenOfferHudButtonView.CurrentShopOffer)));
        EndlessSaleHudButtonView.Button.Clicked.Add(
            () => Open(EndlessSaleScreenViewType, new EndlessSaleViewData(EntityIdConstants.EndlessSale)));
    }

    protected override void OnOpeningView()
    {
        UpdateOfferHudButtons();
        MessageHub.Subscribe<CashShopPaymentProductsUpdatedEvent>(_ => UpdateOfferHudButtons(), this);
        MessageHub.Subscribe<CashShopProductsDeactivatedEvent>(_ => UpdateOfferHudButtons(), this);
        MessageHub.Subscribe<ZoneEndlessSaleActivatedEvent>(_ => UpdateOfferHudButtons(), this);
        MessageHub.Subscribe<PiggyBankShopOfferPurchaseServerConfirmationEvent>(_ => UpdateOfferHudButtons(), this);
        foreach (var button in PiggyBankHudButtonViews)
            button.Bank.HearInvestments(MessageHub, this, button.OnInvestmentChanged);
        TickProvider.Subscribe(UpdateSaleButtons, SubscriptionOrigin.Zone, TriggerType.OncePerSecondGameTime);
    }

    /// <summary>
    /// The same method and trigger type as in the subscription are passed, so that the tick stops
    /// while the view is closed.
    /// </summary>
    protected override void OnClosingView() => TickProvider.Unsubscribe(UpdateSaleButtons, TriggerType.OncePerSecondGameTime);

    private void Open(UiViewType view, IUiData data) => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(view, data));

    private void UpdateOfferHudButtons()
    {
        var player = InfoService.Player;
        var now = TimeService.GetDateTimeNow();
        FullscreenOfferHudButtonView.UpdateView(Model.GetFirstShopOfferOfEachSale(OfferType.FullScreenOffers));
        foreach (var button in PiggyBankHudButtonViews)
        {
            var runs = FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.PIGGY_BANK)
                && button.Bank.InfoOf(player).IsPiggyBankActive(now);
            // A bank button gets a single offer, the one that ends first, or null if the feature
            // is off or the bank isn't active.
            button.UpdateView(runs ? ShopModel.GetFirstExpiringOffer(Model.GetAvailableShopOffersByPage(button.Bank.Page)) : null);
        }

        var isEndless = FeatureFlagService.IsFeatureEnabled(GameFeatureFlags.ENDLESS_SALE)
            && player.EndlessSaleInfo.IsEndlessSaleActive(EntityIdConstants.EndlessSale, now);
        EndlessSaleHudButtonView.UpdateView(isEndless ? Model.GetAvailableShopOffersByPage(OfferType.EndlessSale) : []);
        // Without a transition the button keeps its place in the list, so an update caused by an
        // event doesn't skip ahead.
        NormalShopOfferHudButtonView.UpdateView(Model.GetFirstShopOfferOfEachSale(SalePages));
    }

    private void UpdateSaleButtons(float seconds)
    {
        // With the default of 20, the first 19 ticks return here, and the 20th resets the count
        // and starts the change.
        if (++_nextSaleTimer < ShowNextSaleEveryXSecs)
            return;
        _nextSaleTimer = 0;
        StartRoutine(ShowNextSales());
    }

    private IEnumerator ShowNextSales()
    {
        NormalShopOfferHudButtonView.UpdateView(Model.GetFirstShopOfferOfEachSale(SalePages), transitionToNextOffer: true);
        // The pause keeps both buttons from changing at the same moment. The fullscreen offers are
        // queried after it, so they are current when they are shown.
        yield return new WaitForSeconds(NextSaleAnimationOffset);
        FullscreenOfferHudButtonView.UpdateView(Model.GetFirstShopOfferOfEachSale(OfferType.FullScreenOffers), transitionToNextOffer: true);
    }
}
