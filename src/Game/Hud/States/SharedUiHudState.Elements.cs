/*
 * Supplies the entry and exit actions with which the chart's states show and hide the HUD parts
 * around a screen. The methods end in Show or Hide, which go straight to the UI service without an
 * OpenUiCommand, so the routing neither checks nor remembers these views. Nothing closes an
 * element by itself: a state that shows one on entry has to see to its removal, as MainHud does
 * for the overlays in its exit actions.
 */
using static Pallmere.Game.Hud.HudHorizontalCurrenciesView;
using static Pallmere.Game.Hud.HudHorizontalCurrenciesView.ViewOptions;

namespace Pallmere.Game.Hud;

// Shows and hides the elements of the HUD.
public abstract partial class SharedUiHudState
{
    /// <summary>Shows an element, unless it has no template.</summary>
    protected void Show(UiViewType element, IUiData? data = null)
    {
        // A screen without a template gets a placeholder, but an element is skipped silently.
        if (element.HasTemplate)
            UiService.OpenUi(element, data);
    }

    /// <summary>
    /// Makes no template check, so views that Show has skipped are passed on too.
    /// </summary>
    protected void Hide(params ReadOnlySpan<UiViewType> elements)
    {
        foreach (var element in elements)
            UiService.CloseUi(element);
    }

    protected void ShowGameWorldOverlays() => Show(Shared.GameWorldOverlayViewType);

    protected void HideGameWorldOverlays() => Hide(Shared.GameWorldOverlayViewType);

    protected void ActivatePlayerControls() => Show(Shared.PlayerControlsViewType);

    protected void DeactivatePlayerControls() => Hide(Shared.PlayerControlsViewType);

    protected void ShowGameWorldHighlights()
    {
        Show(Shared.HighlightOverlayViewType);
        Show(Shared.HudHighlightOverlayViewType);
    }

    protected void HideGameWorldHighlights() => Hide(Shared.HighlightOverlayViewType, Shared.HudHighlightOverlayViewType);

    protected void ShowHardCurrencyHud() => Show(Shared.MainHudHardCurrencyViewType);

    protected void HideHardCurrencyHud() => Hide(Shared.MainHudHardCurrencyViewType);

    protected void ShowSoftCurrencyHud() => Show(Shared.MainHudSoftCurrencyViewType);

    protected void HideSoftCurrencyHud() => Hide(Shared.MainHudSoftCurrencyViewType);

    protected void ShowSettingsHud() => Show(Shared.MainHudSettingsViewType);

    protected void ShowShopHud() => Show(Shared.MainHudShopViewType);

    protected void HideShopHud() => Hide(Shared.MainHudShopViewType);

    protected void ShowPlayerLevelHud() => Show(Shared.MainHudPlayerLevelViewType);

    protected void HidePlayerLevelHud() => Hide(Shared.MainHudPlayerLevelViewType);

    protected void ShowEnergyHud(bool showMergeEnergy, bool showExplorationEnergy) =>
        Show(Shared.MainHudEnergyViewType, new EnergyBarHudView.UiData(showMergeEnergy, showExplorationEnergy));

    protected void HideEnergyHud() => Hide(Shared.MainHudEnergyViewType);

    /// <summary>
    /// Without a position the view gets (0, 0). The variants below differ only in their flags and
    /// open the same view, so one HideHorizontalCurrenciesHud undoes any of them.
    /// </summary>
    protected void ShowHorizontalCurrenciesHud(ViewOptions options, Vector2 currenciesGroupPosition = default) =>
        Show(Shared.MainHudHorizontalCurrenciesViewType, new HorizontalCurrenciesViewData(options, currenciesGroupPosition));

    protected void HideHorizontalCurrenciesHud() => Hide(Shared.MainHudHorizontalCurrenciesViewType);

    protected void ShowHorizontalCurrenciesHudForSoftCurrency() => ShowHorizontalCurrenciesHud(SoftCurrency);

    protected void ShowHorizontalCurrenciesHudForHardCurrency() => ShowHorizontalCurrenciesHud(HardCurrency);

    protected void ShowHorizontalCurrenciesHudForHardCurrencyWithButtonSpace() => ShowHorizontalCurrenciesHud(HardCurrency | ButtonSpacer);

    /// <summary>
    /// Runs when the hard currency shop is entered; the shop's exit action hides the view again.
    /// </summary>
    protected void ShowHorizontalCurrenciesForCashShop() => ShowHorizontalCurrenciesHud(HardCurrency | ButtonSpacer | HideHardCurrencyPlus);
}
