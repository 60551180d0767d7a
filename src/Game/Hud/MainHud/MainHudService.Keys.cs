using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Hud;

// Sends keys to the screen in front. The back key takes one step back for each press, and Return confirms. Development builds have three
// more keys, which open the developers' screens.
public sealed partial class MainHudService
{
    private void CheckKeys(float delta)
    {
        // A text field may have handled the key by now and lost its selection, so its state at the beginning of the frame counts.
        var wasTyping = State.WasTyping;
        State.WasTyping = TextInput.IsActive;
        foreach (ref readonly var input in InputQueue.Current)
        {
            if (input is not { Kind: InputKind.KeyDown, IsRepeat: false } || wasTyping)
                continue;
            if (input.Key == KeyCode.Escape)
            {
                StepBack();
                return;
            }

            if (input.Key is KeyCode.Enter or KeyCode.KeypadEnter)
                Confirm();
            if (ApplicationHelper.IsDevelopmentBuild)
                ToggleDeveloperScreen(input.Key);
        }
    }

    private void StepBack()
    {
        if (FindSystemScreen() is GenericPopupView { IsNotice: true })
        {
            Confirm();
            return;
        }

        if (IsFilmRunning() || _uiService.IsUiOpen(_systemPopupService.IsViewANonClosablePopUp))
            return;
        if (_inputRestrictionService.HasActiveInputRestrictions())
            _inputRestrictionService.Refuse();
        else if (FindOpenList() is { } list)
            list.Close();
        else if (_uiService.IsUiOpen(_systemPopupService.IsViewAClosablePopUp))
            _uiService.CloseAllUis(_systemPopupService.IsViewAClosablePopUp);
        else if (_uiService.GetOpenScreens().Any(static screen => screen is TooltipView))
            _messageHub.Publish(new HideTooltipAction());
        else if (FindBackKeyHandler() is { } handler)
            handler.OnBackKey();
        else if (IsMainHudStateActive() && IsPriceOfSelectionShown())
            _worldObjectSelectionService.DeselectGameWorldObject();
        else
            _messageHub.Publish(new AndroidBackButtonPressedEvent());
    }

    /// <summary>Returns whether a film blocks the keys. They work during a tutorial, and in the settings during a film.</summary>
    private bool IsFilmRunning() => _cinematicService.IsCinematicPlaying() && !_cinematicService.IsInGameCinematic()
        && !_uiService.GetOpenScreens().Any(static screen => screen is SettingsView);

    /// <summary>
    /// Returns whether the selected object shows its price. Most objects stay selected after a click without any sign of it, and the key
    /// would then seem to do nothing.
    /// </summary>
    private bool IsPriceOfSelectionShown()
    {
        var selected = _worldObjectSelectionService.GetSelectedObject();
        return _gameWorldOverlayService.GetOverlayEntities().Any(bubble => !bubble.Unregister && bubble.Id.EntityId == selected
            && bubble.Id.OverlayType is GameWorldOverlayType.EnergyCost or GameWorldOverlayType.RiftEnergyCost
                or GameWorldOverlayType.PremiumCost or GameWorldOverlayType.WorldPuzzlePiece);
    }

    private Dropdown? FindOpenList() => _uiService.GetOpenScreens()
        .SelectMany(static screen => screen.SceneObject.GetAllInChildren<Dropdown>()).FirstOrDefault(static list => list.IsOpen);

    /// <summary>Confirms a screen, but only if it offers a single choice.</summary>
    private void Confirm()
    {
        var front = FindSystemScreen();
        if (front == null && !IsFilmRunning() && !_inputRestrictionService.HasActiveInputRestrictions() && FindOpenList() == null)
            front = _uiService.GetOpenScreens().FirstOrDefault(static screen => screen is GameUiView { IsCard: true });
        var buttons = front?.SceneObject.GetAllInChildren<EnterKeyButton>().ConvertAll(static key => key.Get<Button>()!);
        if (buttons?.FindAll(static button => button.IsInteractable) is [var only])
            only.Click();
    }

    /// <summary>Returns an open message of the system, which lies in front of everything, including films and lessons.</summary>
    private UiPresenter? FindSystemScreen() => _uiService.GetOpenScreens().FirstOrDefault(static screen =>
        screen.UiDefinition is UiViewType { LayerType: LayerType.System } && screen.SceneObject.GetInChildren<Button>() != null);

    private IBackKeyHandler? FindBackKeyHandler()
    {
        foreach (var screen in _uiService.GetOpenScreens())
        {
            // The last handler is the one that is drawn in front.
            if (screen.SceneObject.GetAllInChildren<IBackKeyHandler>() is [.., var handler])
                return handler;
            if (screen is GameUiView { IsCard: true })
                break;
        }

        return null;
    }

    private void ToggleDeveloperScreen(KeyCode key)
    {
        if (key == KeyCode.F3)
            ToggleScreen(StatisticsScreen);
        else if (key == KeyCode.F4)
            ToggleGfxDebugScreen();
        else if (key == KeyCode.F5)
            ToggleNetworkStatusScreen();
    }
}
