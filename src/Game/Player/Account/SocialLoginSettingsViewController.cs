/*
 * Runs the flows for connecting and disconnecting a platform account. Connecting first obtains a
 * token and then links it; a link error goes to OnLinkError, which offers a switch between two
 * accounts, reports an existing connection or ends in Fail. The caller's callbacks are passed down
 * through these steps, and either may be null.
 */
namespace Pallmere.Game.Player;

/// <summary>Connects the account with the platform's account or disconnects them, and asks the player how to solve a conflict.</summary>
public sealed class SocialLoginSettingsViewController : Component
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;
    [Install] public INetworkService NetworkService = null!;

    public void ConnectSocialAccount(Action? onSuccess, Action? onError)
    {
        // Single sign-on is enabled before the token request and disabled again in OnNoToken, so a
        // failed request doesn't leave it on.
        NetworkService.DisableSso(false);
        NetworkService.AuthenticateForSocialToken(
            _ => NetworkService.LinkAccount(onSuccess, error => OnLinkError(error, onSuccess, onError)), OnNoToken, force: true);

        void OnNoToken(string message, int code)
        {
            NetworkService.DisableSso(true);
            Fail(onError, "ui.GenericNotifications.SsoErrorMessage");
        }
    }

    public void DisconnectSocialAccount(Action? onSuccess, Action? onError) => SystemPopupService.OpenGenericPopupWithHeader(new(
        "SocialLogin.areYouSureHeader", "SocialLogin.disconnectAndroid", "ButtonTexts.cancel", "SocialLogin.disconnectButtonText",
        OptionalRedButtonCallback: () => NetworkService.DisconnectSocialAccount(onSuccess, () => Fail(onError))));

    private void OnLinkError(PortalErrorResponsePayload error, Action? onSuccess, Action? onError)
    {
        // The player can only choose if both accounts have world details; a conflict with an empty
        // or null list falls through to the sign-out and the usual error.
        if (error is
            { ErrorCode: PortalErrorCode.ACCOUNT_CONFLICT, ExistingAccountWorldDetails.Count: > 0, NewAccountWorldDetails.Count: > 0 })
        {
            SystemPopupService.OpenSwitchAccountPopup(
                NetworkService.DeserializePlayerDetailsFromAccountDetails(error.ExistingAccountWorldDetails),
                NetworkService.DeserializePlayerDetailsFromAccountDetails(error.NewAccountWorldDetails),
                () => SwitchAccount(onSuccess, onError), NetworkService.SignOutFromSocialAccount + onError);
            return;
        }

        NetworkService.SignOutFromSocialAccount();
        if (error.ErrorCode == PortalErrorCode.ACCOUNT_CONFLICT_ALREADY_CONNECTED)
            SystemPopupService.OpenAccountAlreadyConnectedPopup(onSuccess);
        else
            Fail(onError);
    }

    /// <summary>
    /// onSuccess runs before the restart is published; if it is null, the combined delegate just
    /// restarts. On failure, the social sign-out precedes onError, and Fail calls both before its
    /// popup.
    /// </summary>
    private void SwitchAccount(Action? onSuccess, Action? onError) => NetworkService.TrySocialLogin(
        onSuccess + (() => MessageHub.Publish(new RestartGameAction())),
        _ => Fail(NetworkService.SignOutFromSocialAccount + onError));

    private void Fail(Action? onError, string bodyKey = PublicErrorScreenView.UsualLocaKey)
    {
        onError?.Invoke();
        SystemPopupService.OpenGenericPopupWithHeader(new("UnknownError", bodyKey, "ButtonTexts.ok"));
    }
}
