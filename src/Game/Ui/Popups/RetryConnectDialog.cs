namespace Pallmere.Game.Ui;

/// <summary>Tells the player that the server can't be reached, and offers to try again.</summary>
public sealed class RetryConnectDialog : GameUiView
{
    [UiRef] public Button RetryButton = null!;

    protected override void OnLoaded() => RetryButton.Clicked.Add(OnRetryClicked);

    private void OnRetryClicked() => MessageHub.Publish(new UserRequestsRetryInternetConnectionEvent());
}
