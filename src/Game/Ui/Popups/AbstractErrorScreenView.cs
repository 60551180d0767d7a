namespace Pallmere.Game.Ui;

/// <summary>Shows an error after which the game can't continue. The player can only restart it.</summary>
public abstract class AbstractErrorScreenView : GameUiView
{
    [Install] public ISystemPopupService SystemPopupService = null!;

    [UiRef] public Button ReloadGameButton = null!;

    protected override void OnLoaded() => ReloadGameButton.Clicked.Add(RestartApp);

    private void RestartApp()
    {
        CloseView();
        SystemPopupService.RestartAfterError();
    }
}
