namespace Pallmere.Game.Hud;

/// <summary>Shows coins and diamonds over a screen on which they are spent.</summary>
public sealed class HudHorizontalCurrenciesView : CashShopEntranceView
{
    [UiRef] public HudSlot CurrencyGroupRoot = null!;
    [UiRef] public SceneObject SoftCurrencyPanel = null!;
    [UiRef] public DropTargetProgress SoftCurrencyPanelProgress = null!;
    [UiRef(Optional = true)] public SceneObject? SoftCurrencyPlus;
    [UiRef] public SceneObject HardCurrencyPanel = null!;
    [UiRef] public SceneObject HardCurrencyPlus = null!;
    [UiRef] public SceneObject ButtonSpacePanel = null!;

    [Flags]
    public enum ViewOptions
    {
        SoftCurrency = 1,
        HardCurrency = 2,

        /// <summary>Leaves space in the corner for a button of the screen below.</summary>
        ButtonSpacer = 4,
        HideSoftCurrencyPlus = 8,
        HideHardCurrencyPlus = 16,
    }

    public override void SetInitialData(IUiData? data)
    {
        var (options, position) = (HorizontalCurrenciesViewData)data!;
        SoftCurrencyPanel.ActiveSelf = options.HasFlag(ViewOptions.SoftCurrency);
        SoftCurrencyPlus?.ActiveSelf = !options.HasFlag(ViewOptions.HideSoftCurrencyPlus);
        HardCurrencyPanel.ActiveSelf = options.HasFlag(ViewOptions.HardCurrency);
        HardCurrencyPlus.ActiveSelf = !options.HasFlag(ViewOptions.HideHardCurrencyPlus);
        ButtonSpacePanel.ActiveSelf = options.HasFlag(ViewOptions.ButtonSpacer);
        CurrencyGroupRoot.FixedPosition = position == Vector2.Zero ? null : position;
        if (SoftCurrencyPanel.ActiveSelf)
        {
            SoftCurrencyPanelProgress.Init<ZoneCurrencyChangedEvent>(
                ZoneTypeNames.Group.None, Key.SoftCurrency, () => InfoService.Player.SoftCurrency.GetAmount());
        }

        if (HardCurrencyPanel.ActiveSelf)
            CountHardCurrency();
        LayoutQueue.RebuildNow(CurrencyGroupRoot.Rectangle);
    }

    protected override void OnOpenedView()
    {
        base.OnOpenedView();
        MessageHub.Subscribe<SetHardCurrencyShopButtonInteractableCommand>(command => DisableCashShopButton(!command.Interactable), this);
    }

    /// <param name="CurrenciesGroupPosition">The position from the top right corner, or zero for the usual place.</param>
    public readonly record struct HorizontalCurrenciesViewData(ViewOptions Options, Vector2 CurrenciesGroupPosition = default) : IUiData;

    /// <summary>Enables or disables the plus beside the diamonds, until the bar opens again.</summary>
    public readonly record struct SetHardCurrencyShopButtonInteractableCommand(bool Interactable) : IMessage;
}
