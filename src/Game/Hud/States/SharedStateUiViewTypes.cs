/*
 * Names the views that the shared HUD chart uses as keys for its routes and passes to the UI
 * service to open, close and preload. Each property is required, so an object initializer that
 * leaves one out doesn't compile.
 */
namespace Pallmere.Game.Hud;

/// <summary>The views that every chart of the HUD needs.</summary>
public sealed class SharedStateUiViewTypes
{
    public required UiViewType ProfileScreenViewType { get; init; }
    public required UiViewType RenameScreenViewType { get; init; }
    /// <summary>
    /// The routing treats this view as a sub-screen of every origin, and refuses to open it while
    /// the shop service is inactive.
    /// </summary>
    public required UiViewType HardCurrencyShopViewType { get; init; }
    public required UiViewType EnergyShopViewType { get; init; }
    public required UiViewType MainHudHardCurrencyViewType { get; init; }
    public required UiViewType MainHudSoftCurrencyViewType { get; init; }
    public required UiViewType MainHudEnergyViewType { get; init; }
    public required UiViewType MainHudShopViewType { get; init; }
    public required UiViewType MainHudPlayerLevelViewType { get; init; }
    public required UiViewType MainHudHorizontalCurrenciesViewType { get; init; }
    public required UiViewType LowEnergyOfferPopupViewType { get; init; }
    public required UiViewType HighlightOverlayViewType { get; init; }
    public required UiViewType HudHighlightOverlayViewType { get; init; }
    /// <summary>
    /// Its prefab reference is lent to a view that has no template, only for the call that opens
    /// the placeholder.
    /// </summary>
    public required UiViewType DummyScreenViewType { get; init; }
    public required UiViewType PlayerControlsViewType { get; init; }
    public required UiViewType MainHUDResourceDropsViewType { get; init; }
    public required UiViewType MainHudSettingsViewType { get; init; }
    public required UiViewType SettingsScreenViewType { get; init; }
    public required UiViewType GameWorldOverlayViewType { get; init; }
    public required UiViewType RewardScreenViewType { get; init; }
    public required UiViewType SettingsAccountSettingsScreenViewType { get; init; }
    public required UiViewType SettingsSignUpLoginScreenViewType { get; init; }
}
