namespace Pallmere.Game.Hud;

/// <summary>Asks whether the player wants to quit, and warns of anything that would be lost.</summary>
public sealed class ExitGameView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;

    [UiRef] public Button CloseAppButton = null!;
    [UiRef] public Button CancelButton = null!;
    [UiRef] public Button CloseButton = null!;
    [UiRef] public LocalizedMeshText Question = null!;

    protected override void OnLoaded()
    {
        CloseButton.Clicked.Add(CloseView);
        CancelButton.Clicked.Add(CloseView);
        CloseAppButton.Clicked.Add(OnAppClosedButton);
    }

    protected override void OnOpenedView() =>
        Question.Key = ZoneActionFilePersistenceService.TrySave() ? "ui.exitGame.question" : "ui.exitGame.unsaved";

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
