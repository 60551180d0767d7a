/*
 * Chooses its question by how progress is kept. Offline, opening the dialog tries to save and
 * shows what came of it. Online, it batches the buffered actions and then polls the queue, so the
 * warning gives way to the plain question once nothing is waiting. Confirming closes the dialog,
 * then suspends the app or, on WebGL, logs out and redirects.
 */
namespace Pallmere.Game.Hud;

/// <summary>Asks whether the player wants to quit, and warns of anything that would be lost.</summary>
public sealed class ExitGameView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IZoneActionFilePersistenceService ZoneActionFilePersistenceService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public ITickProvider TickProvider = null!;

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

    protected override void OnOpeningView()
    {
        if (NetworkInfoService.IsOfflineMode())
        {
            // A null result leaves the plain question; otherwise the returned string is used as
            // the text key.
            Question.Key = ZoneActionFilePersistenceService.TrySave() ?? "ui.exitGame.question";
            return;
        }

        ZoneActionQueueService.CreateBatchFromBuffer(ZoneActionRequestBatch.Modes.FlushedBeforeBackground, notifyDelayed: true);
        ShowDelivery();
        TickProvider.Subscribe(ShowDelivery, SubscriptionOrigin.System, TriggerType.OncePer200MsGameTime);
    }

    /// <summary>
    /// This also runs after an offline opening, which returned before it subscribed.
    /// </summary>
    protected override void OnClosingView() => TickProvider.Unsubscribe(ShowDelivery, TriggerType.OncePer200MsGameTime);

    /// <summary>
    /// The parameter is there only to fit the tick's callback, and its value isn't used.
    /// </summary>
    private void ShowDelivery(float seconds = 0) =>
        Question.Key = ZoneActionQueueService.HasQueuedZoneActionsOrBatch() ? "ui.exitGame.undelivered" : "ui.exitGame.question";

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
