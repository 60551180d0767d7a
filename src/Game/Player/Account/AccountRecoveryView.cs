/*
 * Sends the trimmed token to the server by way of AccountService.LeaveFarm, which asks a guest
 * first and lets other players go on at once. The spinner doubles as the busy flag: SetInProgress
 * switches it, and UpdateConfirmButton reads it to decide whether the button can be used.
 */
namespace Pallmere.Game.Player;

/// <summary>Accepts the token from the support that restores a lost account.</summary>
public sealed class AccountRecoveryView : GameUiView
{
    [Install] public INetworkService NetworkService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public IAccountService AccountService = null!;

    [UiRef] public InputField TokenField = null!;
    [UiRef] public Button ConfirmButton = null!;
    [UiRef] public SceneObject LoadingSpinner = null!;

    protected override void OnLoaded()
    {
        TokenField.Changed.Add(_ => UpdateConfirmButton());
        TokenField.Submitted.Add(_ => ConfirmButton.Click());
        ConfirmButton.Clicked.Add(RecoverAccount);
    }

    protected override void OnOpeningView()
    {
        TokenField.Text = "";
        // Must follow the clearing of the text, so that the button starts disabled whatever was
        // typed before.
        SetInProgress(false);
    }

    private void RecoverAccount()
    {
        SetInProgress(true);
        // The second callback runs when a guest chooses to stay, and frees the button again.
        AccountService.LeaveFarm(
            () => NetworkService.TryLoginWithRecoveryToken(TokenField.Text.Trim(), OnError), () => SetInProgress(false));
    }

    private void OnError(PortalErrorResponsePayload error)
    {
        SetInProgress(false);
        Selection.Set(null); // Return now closes the message, instead of sending the token again.
        // A refused token gets its own text, because TextKeyOf would pick the one for wrong
        // credentials.
        SystemPopupService.OpenNoticePopup(error.ErrorCode == PortalErrorCode.CREDENTIALS_INVALID
            ? "ui.GenericNotifications.recoverTokenInvalid"
            : AccountForm.TextKeyOf(error));
    }

    private void SetInProgress(bool isInProgress)
    {
        LoadingSpinner.ActiveSelf = isInProgress;
        UpdateConfirmButton();
    }

    private void UpdateConfirmButton() => ConfirmButton.Interactable = !LoadingSpinner.ActiveSelf && TokenField.Text != "";
}
