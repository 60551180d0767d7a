/*
 * Builds the state of the merge board, whose nested chart moves between Normal, where the board is
 * played, and one overlay state for each popup. The outer state holds what lasts for the whole
 * visit, such as the multitouch setting, while helpers and cinematics belong to Normal and pause
 * under a popup. An overlay leads back to Normal when it ends. The overlays must be set up before
 * the outer state learns to give way to other screens, because they supply the set of popups that
 * are exempt.
 */
using static Pallmere.Game.Hud.UiHudStateEvents;

namespace Pallmere.Game.Hud;

// The workbench has its own HUD, and its popups open over it.
public abstract partial class StageUiHudState
{
    private IStateChartStateEditor SetupMergeTwoScreenState()
    {
        var view = Views.MergeTwoViewType;
        var state = Editor.State("MergeTwoScreen");
        AddRoute(view, state, Reach.Anywhere);
        Enter(state, () => MainHudService.SetMergeTwoScreenActive(true), HideAll, DisableMultitouch);
        // Many screens close the loading screen on entry, but the board waits until its own view
        // has loaded and opened.
        state.EventDelayed<GameUiLoadedAndOpenedEvent>(opened => opened.ViewType == view)
            .Effect(CloseLoadingScreenAndPublishReadyToPlayEvent);
        state.Transition().Target(ReturnToMainHud);
        // The counters are hidden here because Normal shows them on entry and doesn't hide them on
        // its exit.
        Leave(
            state, HideEnergyHud, HideHardCurrencyHud, HideSoftCurrencyHud, HideShopHud, EnableMultitouch, HidePlayerLevelHud,
            () => MainHudService.SetMergeTwoScreenActive(false));

        var board = SetupScreenState(state.Nest(), view, closeUponAndroidBackButtonAction: false).Nest();
        var normal = board.State("Normal");
        board.Initial().Transition().Target(normal);
        var popups = SetupMergeTwoOverlays(board, normal);
        // Without the exception, opening one of the board's own popups would count as a change to
        // another screen.
        GiveWayToOtherScreens(state, view, except: popups.Contains, comesBack: true);
        // This runs again after each popup and brings back the counters that the overlay has
        // hidden.
        Enter(
            normal, () => ShowEnergyHud(true, false), ShowHardCurrencyHud, ShowSoftCurrencyHud, ShowShopHud, ShowPlayerLevelHud,
            () => SetHelpersActive(true));
        normal.Exit(() => SetHelpersActive(false));
        // The key isn't handled around the popups, because one press may only close one thing.
        normal.EventEffect<AndroidBackButtonPressedEvent>(_ => PerformBackOrEscButtonPressOnMergeScreen());
        AddCinematicFunctionality(normal.Nest());
        return state;
    }

    /// <returns>The popups that the board opens itself.</returns>
    private HashSet<UiViewType> SetupMergeTwoOverlays(IStateChartEditor board, IStateChartStateEditor normal)
    {
        var popups = new HashSet<UiViewType>();
        // Rewards come by a command instead of a request for their view, so this overlay isn't
        // built by Popup.
        normal.EventDelayed<OpenRewardScreenCommand>().Condition(HasRewardsToShow)
            .Target(AddMergeTwoOverlayScreen(Shared.RewardScreenViewType, closesOnBackKey: false));
        Popup(Views.MergeHelpScreenViewType);
        var inventory = Popup(Views.InventoryPopupViewType, ShowHardCurrencyHud);
        UiViewType[] chainInfos =
            [Views.ChainInfoItemPopupViewType, Views.ChainInfoProducerPopupViewType, Views.ChainInfoCollectablePopupViewType];
        foreach (var chainInfo in chainInfos)
            AddScreenTransition(inventory, chainInfo).Target(Popup(chainInfo));
        Popup(Views.DailyChallengePopupViewType);
        Popup(Views.OutOfEnergyPopupViewType, ShowHardCurrencyHud, () => ShowEnergyHud(true, true));
        Popup(Views.ShopPopupViewType, ShowHardCurrencyHud, () => ShowEnergyHud(true, false));
        return popups;

        IStateChartStateEditor Popup(UiViewType view, params StateChartAction[] entry)
        {
            popups.Add(view);
            var popup = AddMergeTwoOverlayScreen(view, closesOnBackKey: true);
            // These actions are added after HideTopHud, so they can bring back just the counters
            // that the popup needs.
            Enter(popup, entry);
            AddScreenTransition(normal, view).Target(popup);
            return popup;
        }

        IStateChartStateEditor AddMergeTwoOverlayScreen(UiViewType view, bool closesOnBackKey)
        {
            var overlay = board.State(view.Name);
            overlay.Entry(HideTopHud);
            SetupScreenState(overlay.Nest(), view, closesOnBackKey);
            overlay.Transition().Target(normal);
            return overlay;
        }
    }

    private void PerformBackOrEscButtonPressOnMergeScreen()
    {
        // Until the feature is unlocked, the key does nothing here and the player has to leave the
        // board another way.
        if (InfoService.Player.Unlocks.IsFeatureUnlocked(Key.VisualProgressionFeatureUnlock))
            CloseUnlessPopupIsOpen(Views.MergeTwoViewType);
    }

    private void SetHelpersActive(bool active)
    {
        MessageHub.Publish(new MergeTwoGameView.SetNudgeHelperActiveAction(active));
        MessageHub.Publish(new MergeTwoGameView.SetHintFingerHelperActiveAction(active));
    }

    /// <summary>
    /// The setting is static and outlives the board's state, so leaving must restore it, or the
    /// rest of the game would stay limited to one finger.
    /// </summary>
    private static void EnableMultitouch() => InputQueue.IsMultiTouchEnabled = true;

    private static void DisableMultitouch() => InputQueue.IsMultiTouchEnabled = false;
}
