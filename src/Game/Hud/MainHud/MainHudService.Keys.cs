namespace Pallmere.Game.Hud;

// Keys go to what lies in front. The back key takes one step for one press, and Return confirms. In a development build three more keys
// show the developers' screens.
public sealed partial class MainHudService
{
    private void CheckKeys(float delta)
    {
        // A text field has dealt with the key by now, and has given the keyboard back.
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
        else
            _messageHub.Publish(new AndroidBackButtonPressedEvent());
    }

    /// <summary>A lesson takes the keys like the mouse, wherever it leaves the player free. So do the settings over a film.</summary>
    private bool IsFilmRunning() => _cinematicService.IsCinematicPlaying() && !_cinematicService.IsInGameCinematic()
        && !_uiService.GetOpenScreens().Any(static screen => screen is SettingsView);

    private Dropdown? FindOpenList() => _uiService.GetOpenScreens()
        .SelectMany(static screen => screen.SceneObject.GetAllInChildren<Dropdown>()).FirstOrDefault(static list => list.IsOpen);

    /// <summary>Only where there is no choice between several.</summary>
    private void Confirm()
    {
        var front = FindSystemScreen();
        if (front == null && !IsFilmRunning() && !_inputRestrictionService.HasActiveInputRestrictions() && FindOpenList() == null)
            front = _uiService.GetOpenScreens().FirstOrDefault(static screen => screen is GameUiView { IsCard: true });
        var buttons = front?.SceneObject.GetAllInChildren<EnterKeyButton>().ConvertAll(static key => key.Get<Button>()!);
        if (buttons?.FindAll(static button => button.IsInteractable) is [var only])
            only.Click();
    }

    /// <summary>What the system has to say lies over everything else, films and lessons too.</summary>
    private UiPresenter? FindSystemScreen() => _uiService.GetOpenScreens().FirstOrDefault(static screen =>
        screen.UiDefinition is UiViewType { LayerType: LayerType.System } && screen.SceneObject.GetInChildren<Button>() != null);

    private IBackKeyHandler? FindBackKeyHandler()
    {
        foreach (var screen in _uiService.GetOpenScreens())
        {
            // The last is the one that is drawn in front.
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
