namespace Pallmere.Game.Ui;

/// <summary>Tells the player that the server can't be reached, and offers to try again.</summary>
public sealed class RetryConnectDialog : GameUiView
{
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [UiRef] public Button RetryButton = null!;
    [UiRef] public LocalizedMeshText Message = null!;

    protected override void OnLoaded() => RetryButton.Clicked.Add(OnRetryClicked);

    protected override void OnOpeningView() => Message.Key = ZoneActionQueueService.TakeLoss()
        ? "ui.GenericNotifications.lostMovesErrorMessage"
        : "ui.GenericNotifications.lostConnectionErrorMessage";

    private void OnRetryClicked() => MessageHub.Publish(new UserRequestsRetryInternetConnectionEvent());
}
