namespace Pallmere.Game.Player;

/// <summary>Accepts the token from the support that restores a lost account.</summary>
public sealed class AccountRecoveryView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    [UiRef] public InputField TokenField = null!;
    [UiRef] public Button ConfirmButton = null!;

    private bool _requestInProgress;

    protected override void OnLoaded()
    {
        TokenField.Changed.Add(text => ConfirmButton.Interactable = !_requestInProgress && text != "");
        ConfirmButton.Clicked.Add(RecoverAccount);
    }

    protected override void OnOpeningView()
    {
        _requestInProgress = false;
        ConfirmButton.Interactable = false;
        TokenField.Text = "";
    }

    private void RecoverAccount()
    {
        _requestInProgress = true;
        ConfirmButton.Interactable = false;
        NetworkService.TryLoginWithRecoveryToken(TokenField.Text.Trim(), OnError);
    }

    private void OnError()
    {
        _requestInProgress = false;
        SystemPopupService.OpenNoticePopup("ui.GenericNotifications.recoverTokenInvalid");
    }
}
