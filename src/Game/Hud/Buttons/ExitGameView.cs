namespace Pallmere.Game.Hud;

/// <summary>Asks whether the player wants to stop. The game saves when it ends.</summary>
public sealed class ExitGameView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;

    [UiRef] public Button CloseAppButton = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public Button CloseButton = null!;

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(CloseView);
        CancelButton.Clicked.Add(CloseView);
        CloseAppButton.Clicked.Add(OnAppClosedButton);
    }

    private void OnAppClosedButton()
    {
        CloseView();
        if (!ApplicationHelper.IsWebGL())
        {
            AndroidUtils.SuspendToBackgroundOnAndroid();
            return;
        }

        NetworkService.Logout();
        NetworkService.RedirectToLandingPage();
    }
}
