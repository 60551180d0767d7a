/*
 * Ties the coin display to the player's soft currency at each opening, passing a callback so that
 * the amount is read whenever the display asks.
 */
namespace Pallmere.Game.Hud;

/// <summary>Shows the player's coins on the main HUD.</summary>
public sealed class HudSoftCurrencyView : GameUiView
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public DropTargetProgress SoftCurrencyPanelProgress = null!;

    protected override void OnOpenedView() => SoftCurrencyPanelProgress.Init<ZoneCurrencyChangedEvent>(
        ZoneTypeNames.Group.None, Key.SoftCurrency, () => InfoService.Player.SoftCurrency.GetAmount());
}
