namespace Pallmere.Backend.Portal;

/// <summary>Changes the account that is logged in. Without a session, these methods log an error and raise no event.</summary>
public sealed partial class PortalService
{
    private const string NotAuthenticated = "Not authenticated in connect account.";

    public event Action<string>? OnEmailChangeSuccess;
    public event Action<PortalErrorResponsePayload>? OnEmailChangeError;
    public event Action<PortalGetEmailChangeStateResponse>? OnGetEmailChangeStateSuccess;
    public event Action<PortalErrorResponsePayload>? OnGetEmailChangeStateError;
    public event Action? OnConnectAccountSuccess;
    public event Action<PortalErrorResponsePayload>? OnConnectAccountError;
    public event Action? OnDisconnectAccountSuccess;
    public event Action<PortalErrorResponsePayload>? OnDisconnectAccountError;
    public event Action? OnUpdateAccountSuccess;
    public event Action<PortalErrorResponsePayload>? OnUpdateAccountError;
    public event Action? OnRegisterForBrowserSuccess;
    public event Action<PortalErrorResponsePayload>? OnRegisterForBrowserError;
    public event Action? OnChangePasswordSuccess;
    public event Action<PortalErrorResponsePayload>? OnChangePasswordError;
    public event Action? OnUpdateConsentSuccess;
    public event Action<PortalErrorResponsePayload>? OnUpdateConsentError;
    public event Action? OnSaveClientAttributeSuccess;
    public event Action<PortalErrorResponsePayload>? OnSaveClientAttributeError;

    public void ConnectAccount(AuthToken authToken) => Change(
        "/account/social/connect",
        Identified(new { newAuthToken = authToken.Token, newNetwork = authToken.AuthNetwork.ToString() }),
        () => OnConnectAccountSuccess?.Invoke(),
        error => OnConnectAccountError?.Invoke(error));

    public void DisconnectAccount(AuthNetwork networkToRemove) => Change(
        "/account/social/disconnect",
        Identified(new { networkToRemove = networkToRemove.ToString() }, "Not authenticated in disconnect account."),
        () => OnDisconnectAccountSuccess?.Invoke(),
        error => OnDisconnectAccountError?.Invoke(error));

    /// <summary>Changes the account. A value of null stays as it is. The stored credentials are updated at the next login.</summary>
    public void UpdateAccount(string? email, string? password, string? username) => Change(
        "/account/portal/update",
        Identified(new { email, password, username }),
        () => OnUpdateAccountSuccess?.Invoke(),
        error => OnUpdateAccountError?.Invoke(error));

    public void RegisterForBrowser(string email, string password) => Change(
        "/account/portal/register-for-browser",
        Identified(new { email, password }),
        () => OnRegisterForBrowserSuccess?.Invoke(),
        error => OnRegisterForBrowserError?.Invoke(error));

    public void ChangePassword(string newPassword) => ChangePassword(oldPassword: null, newPassword, deleteAllDeviceTokens: false);

    public void ChangePassword(string? oldPassword, string newPassword, bool deleteAllDeviceTokens) => Change(
        "/account/portal/change-password",
        Identified(new { oldPassword, newPassword, deleteAllDeviceTokens }),
        () => OnChangePasswordSuccess?.Invoke(),
        error => OnChangePasswordError?.Invoke(error));

    public void UpdateConsent(string tcString) => Change(
        "/account/consent/update",
        Identified(new { transparencyAndConsent = tcString }),
        () => OnUpdateConsentSuccess?.Invoke(),
        error => OnUpdateConsentError?.Invoke(error));

    public void SaveClientAttribute(string name, string value) => Change(
        "/account/client-attribute/save",
        Identified(new { name, value }),
        () => OnSaveClientAttributeSuccess?.Invoke(),
        error => OnSaveClientAttributeError?.Invoke(error));

    /// <summary>Requests another address, which the player has to confirm by mail.</summary>
    public void ChangeEmail(string newEmail, string password) => Change(
        "/account/portal/request-email-change",
        Identified(new { newEmail, password }),
        () => OnEmailChangeSuccess?.Invoke(newEmail),
        error => OnEmailChangeError?.Invoke(error));

    public void GetEmailChangeState()
    {
        if (Identified(new { }) is { } body)
        {
            Post<PortalGetEmailChangeStateResponse>(
                "/account/portal/get-email-change-state",
                body,
                state => OnGetEmailChangeStateSuccess?.Invoke(state),
                error => OnGetEmailChangeStateError?.Invoke(error));
        }
    }

    private void Change(string path, JObject? body, Action onSuccess, Action<PortalErrorResponsePayload> onError)
    {
        if (body != null)
            Post(path, body, onError, (_, _) => onSuccess());
    }

    /// <summary>Adds the fields that identify the player to those of a request. Returns null if nobody is logged in.</summary>
    private JObject? Identified(object fields, string complaint = NotAuthenticated)
    {
        _ = MasterServerBaseURL;
        if (GetDeviceOrMasterTokenFromCurrentSession() is not { } token)
        {
            CoreLogger.Error(PortalLoggerEnum.Portal_PortalService, complaint);
            return null;
        }

        return new JObject(new JProperty("authToken", token.Token), new JProperty("network", token.AuthNetwork.ToString()),
            JObject.FromObject(fields).Properties());
    }

    private AuthToken? GetDeviceOrMasterTokenFromCurrentSession() => CurrentSessionInfo switch
    {
        { DeviceToken: { Length: > 0 } token } => AuthToken.CreateDeviceToken(token),
        { MasterLoginToken: { Length: > 0 } token } => AuthToken.CreateMasterLoginToken(token),
        _ => null,
    };
}
