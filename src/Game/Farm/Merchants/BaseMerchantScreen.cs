/*
 * Keeps a merchant screen up to date while it is open. SetInitialData stores the building, fills
 * the offers and the timer once and subscribes to a tick each second. OnSecond then refreshes them
 * or switches screens, and OnClosingView unsubscribes. Subclasses supply the drawing and the other
 * screen.
 */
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

    /// <summary>
    /// The opening time that belongs to the offers on display; when it changes, OnSecond draws them
    /// again.
    /// </summary>
    private DateTime _lastShopOpen;

    protected EntityId Building { get; private set; }

    protected IZoneMerchantBuildingDataProvider Merchants => InfoService.Stage.MerchantBuilding;

    protected DateTime Now => TimeService.GetDateTimeNow();

    protected bool IsMerchantAvailable => Merchants.IsMerchantAvailable(Building, Now);

    protected abstract UiViewType OtherScreen { get; }

    public override void SetInitialData(IUiData? data)
    {
        // Set first, because the merchant's times and the subclass methods below depend on it.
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
            // Skips the refresh, since the offers and the timer here belong to the period that has
            // ended.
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
