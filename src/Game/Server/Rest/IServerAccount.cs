namespace Pallmere.Game.Server;

/// <summary>Who plays. One login runs at a time: a new attempt takes the place of one that was never answered.</summary>
public interface IServerAccount
{
    /// <summary>None without a session, as is the market.</summary>
    string? AccountId { get; }

    string? ConnectedMarketId { get; }
    bool IsSsoDisabled { get; }

    void Configure(string masterServerUrl, bool disableSso);

    void Register(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <returns>False when nothing is stored to log in with. Nobody is called back then.</returns>
    bool TryLogin(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Does nothing unless a web page has handed the game a token.</summary>
    void TryLoginWithXVTRToken(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    void TryLoginWithSessionToken(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Changes over to another account, perhaps on another server. After a failure the session that ran goes on.</summary>
    void TryLoginWithPassword(string masterUrl, string user, string password, Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Restarts the game on the account behind the token. After a failure the game plays on as it was.</summary>
    void TryLoginWithRecoveryToken(string recoveryToken, Action? onError);

    void TrySocialLogin(Action? onLoginSuccess, Action<PortalErrorResponsePayload>? onLoginFailed);

    /// <summary>Gives a guest an address and a password, and logs in with them.</summary>
    void UpdateAccount(string email, string password, string? username, Action? onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Only asks for the change: the player confirms it by mail.</summary>
    void ChangeEmail(string newEmail, string password, Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Ends with a login, which stores the new password.</summary>
    void ChangePassword(
        string password, Action onSuccess, Action<PortalErrorResponsePayload> onChangeError,
        Action<PortalErrorResponsePayload> onLoginError);

    /// <summary>Tells the server. The outcome is ignored.</summary>
    void Logout();

    void DeletePlayerCredentialsForCurrentServer();

    /// <param name="errorCallback">Gets the provider's message and its own code.</param>
    /// <param name="force">The provider may ask the player to sign in.</param>
    void AuthenticateForSocialToken(Action<AuthToken?>? tokenReceivedCallback, Action<string, int>? errorCallback, bool force);

    AuthToken? GetSocialAuthToken();

    /// <summary>Connects the social token to the account that is logged in.</summary>
    void LinkAccount(Action? onSuccess, Action<PortalErrorResponsePayload>? onError);

    void DisconnectSocialAccount(Action? onSuccess, Action? onError);

    /// <summary>Also keeps the game from signing in again by itself.</summary>
    void SignOutFromSocialAccount();

    void DisableSso(bool disabled);

    bool IsAccountLinkedWithSocialNetwork();

    RespPlayerDetails DeserializePlayerDetailsFromAccountDetails(List<AccountDetails>? accountDetails);

    Credentials? LoadCredentialsFromObfuscateData(string serverUrl);

    /// <summary>Also when the login that the device has stored for it can't be read any more.</summary>
    bool IsAccountCreated(string host);

    /// <inheritdoc cref="IsAccountCreated"/>
    bool HasUnreadableLogin();

    /// <summary>Where the last login on this device was. Empty when that market isn't served any more.</summary>
    string GetLastMasterUrl();

    bool HasSession();

    bool HasSavedMasterToken();

    bool IsFirstLogin();

    string? GetUsername();

    string GetNickname();

    /// <summary>Of the last login on this device.</summary>
    int? GetLocalPersistedAccountId();

    /// <summary>The market and the world of the last login, for the player to read.</summary>
    string GetLocalPersistedMarketAndWorldId();

    /// <summary>Empty when the game has no home page.</summary>
    string GetLandingPageUrl();

    void RedirectToLandingPage();
}
