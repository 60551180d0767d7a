namespace Pallmere.Game.Server;

/// <summary>Manages the player's account. Only one login runs at a time: a new attempt replaces one that wasn't answered.</summary>
public interface IServerAccount
{
    /// <summary>The account's id. Like the market, it is null without a session.</summary>
    string? AccountId { get; }

    string? ConnectedMarketId { get; }
    bool IsSsoDisabled { get; }

    void Configure(string masterServerUrl, bool disableSso);

    void Register(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <returns>False if the device has stored no login. No callback is called then.</returns>
    bool TryLogin(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Logs in with the token from a web page. It does nothing if there is none.</summary>
    void TryLoginWithXVTRToken(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    void TryLoginWithSessionToken(Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Switches to another account, which may be on another server. If this fails, the current session continues.</summary>
    void TryLoginWithPassword(string masterUrl, string user, string password, Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Restarts the game with the account of the token. If this fails, the current session continues.</summary>
    void TryLoginWithRecoveryToken(string recoveryToken, Action<PortalErrorResponsePayload> onError);

    void TrySocialLogin(Action? onLoginSuccess, Action<PortalErrorResponsePayload>? onLoginFailed);

    /// <summary>Adds an address and a password to a guest's account, and logs in with them.</summary>
    void UpdateAccount(string email, string password, string? username, Action? onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Requests another address. The player has to confirm it by email.</summary>
    void ChangeEmail(string newEmail, string password, Action onSuccess, Action<PortalErrorResponsePayload> onError);

    /// <summary>Changes the password, and then logs in to store the new one.</summary>
    void ChangePassword(
        string password, Action onSuccess, Action<PortalErrorResponsePayload> onChangeError,
        Action<PortalErrorResponsePayload> onLoginError);

    /// <summary>Tells the server that the player has logged out. The result is ignored.</summary>
    void Logout();

    void DeletePlayerCredentialsForCurrentServer();

    /// <param name="errorCallback">Called with the provider's message and its error code.</param>
    /// <param name="force">Whether the provider may ask the player to sign in.</param>
    void AuthenticateForSocialToken(Action<AuthToken?>? tokenReceivedCallback, Action<string, int>? errorCallback, bool force);

    AuthToken? GetSocialAuthToken();

    /// <summary>Connects the social token with the current account.</summary>
    void LinkAccount(Action? onSuccess, Action<PortalErrorResponsePayload>? onError);

    void DisconnectSocialAccount(Action? onSuccess, Action? onError);

    /// <summary>Signs out, and prevents the game from signing in again by itself.</summary>
    void SignOutFromSocialAccount();

    void DisableSso(bool disabled);

    /// <summary>Returns whether the platform has accounts that can be linked with the player's. A desktop has none.</summary>
    bool CanLinkAccount();

    bool IsAccountLinkedWithSocialNetwork();

    RespPlayerDetails DeserializePlayerDetailsFromAccountDetails(List<AccountDetails>? accountDetails);

    Credentials? LoadCredentialsFromObfuscateData(string serverUrl);

    /// <summary>Returns whether the device has an account. This includes an account whose stored login can't be read any more.</summary>
    bool IsAccountCreated(string host);

    /// <inheritdoc cref="IsAccountCreated"/>
    bool HasUnreadableLogin();

    /// <summary>Returns the server of the last login on this device. It is empty if its market no longer exists.</summary>
    string GetLastMasterUrl();

    bool HasSession();

    bool HasSavedMasterToken();

    bool IsFirstLogin();

    string? GetUsername();

    string GetNickname();

    /// <summary>Returns the account of the last login on this device.</summary>
    int? GetLocalPersistedAccountId();

    /// <summary>Returns the market and the world of the last login, as a text for the player.</summary>
    string GetLocalPersistedMarketAndWorldId();

    /// <summary>Returns the address of the game's home page, or an empty text if there is none.</summary>
    string GetLandingPageUrl();

    void RedirectToLandingPage();
}
