namespace Pallmere.Game.Hud;

// The back key takes one step for one press. In a development build three more keys show the developers' screens.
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
            if (input.Key == Key.Escape)
            {
                StepBack();
                return;
            }

            if (ApplicationHelper.IsDevelopmentBuild)
                ToggleDeveloperScreen(input.Key);
        }
    }

    private void StepBack()
    {
        if (IsCinematicRunning() || _uiService.IsUiOpen(_systemPopupService.IsViewANonClosablePopUp))
            return;
        if (_uiService.IsUiOpen(_systemPopupService.IsViewAClosablePopUp))
            _uiService.CloseAllUis(_systemPopupService.IsViewAClosablePopUp);
        else if (_uiService.GetOpenScreens().Any(static screen => screen is TooltipView))
            _messageHub.Publish(new HideTooltipAction());
        else if (FindBackKeyHandler() is { } handler)
            handler.OnBackKey();
        else
            _messageHub.Publish(new AndroidBackButtonPressedEvent());
    }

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

    private void ToggleDeveloperScreen(Key key)
    {
        if (key == Key.F3)
            ToggleScreen(StatisticsScreen);
        else if (key == Key.F4)
            ToggleGfxDebugScreen();
        else if (key == Key.F5)
            ToggleNetworkStatusScreen();
    }
}
