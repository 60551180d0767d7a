namespace Pallmere.Game.Farm;

/// <summary>
/// A screen for the time in which a merchant is here, or for the time in which he is away. When that time is over, it opens the other
/// screen.
/// </summary>
public abstract class BaseMerchantScreen(bool isForPresence) : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public Label TimerText = null!;

    private DateTime _lastShopOpen;

    protected EntityId Building { get; private set; }

    protected IZoneMerchantBuildingDataProvider Merchants => InfoService.Stage.MerchantBuilding;

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected bool IsMerchantAvailable => Merchants.IsMerchantAvailable(Building, Now);

    protected abstract UiViewType OtherScreen { get; }

    public override void SetInitialData(IUiData? data)
    {
        Building = ((EntityViewData)data!).EntityId;
        _lastShopOpen = Merchants.GetShopOpenTime(Building);
        UpdateOffers();
        UpdateTimer();
        TickProvider.Subscribe(OnSecond, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    protected abstract void UpdateOffers();

    protected abstract void UpdateTimer();

    protected override void OnClosingView() => TickProvider.Unsubscribe(OnSecond, TriggerType.OncePerSecondRealTime);

    protected void ShowTime(int seconds) => TimerText.Text = StringViewFormatter.TimeToString(seconds);

    protected void OpenOtherScreen() => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(OtherScreen, new EntityViewData(Building)));

    private void OnSecond(float deltaTime)
    {
        if (IsMerchantAvailable != isForPresence)
        {
            OpenOtherScreen();
            return;
        }

        if (Merchants.GetShopOpenTime(Building) is var shopOpen && shopOpen != _lastShopOpen)
        {
            _lastShopOpen = shopOpen;
            UpdateOffers();
        }

        UpdateTimer();
    }
}

public sealed class MerchantScreenView() : BaseMerchantScreen(isForPresence: true)
{
    [UiRef] public ZoneTypeImage MainCurrencyIcon = null!;
    [UiRef] public Label MainCurrencyText = null!;
    [UiRef] public TooltipSource MainCurrencyTooltip = null!;
    [UiRef] public Label TimerDescText = null!;
    [UiRef] public Image TimerClockImage = null!;
    [UiRef] public MerchantOfferSlotView[] OfferSlots = [];

    public float TimerWarningSeconds = 60;
    public Color NormalTimerColor;
    public Color WarningTimerColor;
    public UiViewType ShopClosedScreen = null!;

    protected override UiViewType OtherScreen => ShopClosedScreen;

    public override void SetInitialData(IUiData? data)
    {
        base.SetInitialData(data);
        MainCurrencyIcon.ZoneType = MainCurrencyTooltip.ZoneTypeSource =
            Merchants.GetMerchantCurrency(InfoService.Stage.ZoneType.Get(Building));
        UpdateCurrency();
        MessageHub.Subscribe<ZoneMerchantSlotUnlockedEvent>(unlocked => OnChanged(unlocked.EntityId), this);
        MessageHub.Subscribe<ZoneMerchantOfferPurchasedEvent>(purchased => OnChanged(purchased.EntityId), this);
        MessageHub.Subscribe<ZoneStorageChangedEvent>(_ => UpdateCurrency(), this);
        if (Merchants.HasNewOffers(Building))
            MessageHub.Publish(new ZoneMarkMerchantOffersAsSeenAction { Id = Building });
    }

    protected override void OnClosed() => MessageHub.Publish(new HideTooltipAction());

    /// <summary>After the slots with offers, one locked slot is shown.</summary>
    protected override void UpdateOffers()
    {
        var offers = Merchants.GetUnlockedSlotOffers(Building);
        foreach (var (index, slot) in OfferSlots.Index())
        {
            slot.SceneObject.ActiveSelf = index <= offers.Count;
            if (index < offers.Count)
                slot.Initialize(Building, offers[index]);
            else
                slot.InitializedLocked(Building);
        }
    }

    protected override void UpdateTimer()
    {
        var seconds = Merchants.GetSecondsUntilShopCloses(Building, Now);
        var isLeaving = seconds <= TimerWarningSeconds;
        TimerText.Color = TimerDescText.Color = isLeaving ? WarningTimerColor : NormalTimerColor;
        TimerClockImage.Color = isLeaving ? WarningTimerColor : Color.White;
        ShowTime(seconds);
    }

    // Coins aren't stored goods, so a payment with them has to be noticed here.
    private void OnChanged(EntityId merchant)
    {
        if (merchant != Building)
            return;
        UpdateOffers();
        UpdateCurrency();
    }

    private void UpdateCurrency() =>
        MainCurrencyText.Text = $"{InfoService.Player.Items.GetAmount(MainCurrencyIcon.ZoneType, Now)}";
}

public sealed class MerchantTimerPopupView() : BaseMerchantScreen(isForPresence: false)
{
    [Install] public IItemDeductionService ItemDeductionService = null!;

    [UiRef] public PremiumButtonView ArriveNowHardButton = null!;
    [UiRef] public NextOrderItemView[] NextOfferImages = [];

    public UiViewType ShopOpenScreen = null!;

    protected override UiViewType OtherScreen => ShopOpenScreen;

    protected override void OnLoaded() => ArriveNowHardButton.PremiumButton.Clicked.Add(OnArriveNowHardButtonClicked);

    protected override void UpdateOffers() =>
        NextOfferImages.ShowEach(Merchants.GetUnlockedSlotOffers(Building), static (image, offer) => image.Init(offer.Offer.ZoneType));

    protected override void UpdateTimer()
    {
        ShowTime(Merchants.GetSecondsUntilShopOpens(Building, Now));
        ArriveNowHardButton.PremiumPrice = Merchants.GetHardCurrencySkipPrice(Building, Now).Value;
    }

    private void OnArriveNowHardButtonClicked()
    {
        if (IsMerchantAvailable)
            return;
        ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
        {
            Costs = [Merchants.GetHardCurrencySkipPrice(Building, Now)],
            PremiumButton = ArriveNowHardButton,
            TimeOut = Merchants.GetShopOpenTime(Building),
            OnPlayerExecuteDeductionAction = _ => CallMerchant(),
        });
    }

    private void CallMerchant()
    {
        if (IsMerchantAvailable)
            return;
        MessageHub.Publish(new ZoneSkipMerchantTimerAction { Id = Building });
        OpenOtherScreen();
    }
}
