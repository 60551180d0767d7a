/*
 * Keeps a shop button in step with the shop connection for the screens that derive from it.
 * Opening the view subscribes to the connection events and also reads the present state, since
 * events tell only of later changes. Both go through SetAvailable, which combines the connection
 * with the subclass's own block. RequireConnectedShopButton does much the same for a single
 * button, but ties its subscriptions to being enabled.
 */
namespace Pallmere.Game.Hud;

/// <summary>
/// A screen with a plus that opens the shop for diamonds. The plus is hidden while there is no shop, and can only be pressed while the shop
/// is connected.
/// </summary>
public abstract class CashShopEntranceView : GameUiView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopZoneService ShopZoneService = null!;

    [UiRef] public DropTargetProgress HardCurrencyPanelProgress = null!;
    [UiRef] public SceneObject HardCurrencyPurchaseSpinner = null!;
    [UiRef] public Button CashShopButton = null!;
    public UiViewType CashShopViewType = null!;

    private bool _cashShopAvailable;
    private bool _disableCashShopButton;

    private bool IsShopConnected => ShopServiceWrapper.IsConnected;

    protected override void OnLoaded()
    {
        CashShopButton.Clicked.Add(OpenCashShop);
        HardCurrencyPurchaseSpinner.ActiveSelf = false;
    }

    protected override void OnOpenedView()
    {
        MessageHub.Subscribe<CashShopConnectedEvent>(_ => SetAvailable(true), this);
        MessageHub.Subscribe<CashShopDisconnectedEvent>(_ => SetAvailable(false), this);
        MessageHub.Subscribe<CashShopIsWaitingForZoneConfirmationChanged>(_ => UpdateSpinner(), this);
        // A block set by DisableCashShopButton ends with each opening, so a subclass that still
        // needs it has to set it again after this method has run.
        _disableCashShopButton = false;
        CashShopButton.SceneObject.ActiveSelf = ShopServiceWrapper.IsActive;
        SetAvailable(IsShopConnected);
        UpdateSpinner();
    }

    protected void CountHardCurrency() => HardCurrencyPanelProgress.Init<ZoneCurrencyChangedEvent>(
        ZoneTypeNames.Group.None, Key.HardCurrency, () => InfoService.Player.HardCurrency.GetAmount());

    protected void DisableCashShopButton(bool isDisabled)
    {
        _disableCashShopButton = isDisabled;
        // Passes the remembered availability on, so lifting the block doesn't enable the button
        // while the shop is disconnected.
        SetAvailable(_cashShopAvailable);
    }

    private void SetAvailable(bool isAvailable)
    {
        _cashShopAvailable = isAvailable;
        CashShopButton.Interactable = isAvailable && !_disableCashShopButton;
    }

    private void UpdateSpinner() =>
        HardCurrencyPurchaseSpinner.ActiveSelf = ShopZoneService.IsWaitingForZoneConfirmation;

    private void OpenCashShop()
    {
        // Asks the service again instead of relying on the button's state, so a click that comes
        // after the connection is lost opens nothing.
        if (IsShopConnected)
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(CashShopViewType));
    }
}

/// <summary>Enables the button beside it only while the shop is connected.</summary>
[Spare]
public sealed class RequireConnectedShopButton : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    [UiRef(Own = true)] public Button CashShopButton = null!;

    protected override void OnEnabled()
    {
        MessageHub.Subscribe<CashShopConnectedEvent>(_ => CashShopButton.Interactable = true, this);
        MessageHub.Subscribe<CashShopDisconnectedEvent>(_ => CashShopButton.Interactable = false, this);
        CashShopButton.Interactable = ShopServiceWrapper.IsConnected;
    }

    /// <summary>
    /// OnEnabled subscribes each time it runs, so its subscriptions have to end here.
    /// </summary>
    protected override void OnDisabled() => MessageHub.UnsubscribeAll(this);
}
