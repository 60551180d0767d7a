namespace Pallmere.Game.Farm;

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
