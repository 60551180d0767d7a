namespace Pallmere.Game.Server;

/// <summary>The one gateway to the game's server. Offline it runs too, but has no session and sends nothing.</summary>
public interface INetworkService : IBaseService, IServerConnection
{
    /// <summary>The game has no server at all.</summary>
    bool PermanentlyOffline { get; }

    string? ConnectedMasterUrl { get; }

    string? ConnectedMarketId { get; }

    bool IsSsoDisabled { get; }

    void Configure(string masterServerUrl, bool disableSso);

    /// <summary>None until the server has sent the player's state.</summary>
    RespGetInitialData? GetCurrentData();

    /// <summary>Logs out and drops all actions that wait.</summary>
    void InvalidateSessionAndZoneData();

    void InvalidateZoneData();
}

/// <summary>What takes the account portal or a request.</summary>
public interface IServerConnection : IRequestChannel
{
    /// <summary>None before a login.</summary>
    SessionInfo? SessionInfo { get; }

    Credentials? LoadCredentialsFromObfuscateData(string serverUrl);

    void DeletePlayerCredentialsForCurrentServer();

    /// <summary>The market and the world of the last login, for the player to read.</summary>
    string GetLocalPersistedMarketAndWorldId();

    /// <summary>Answers with the addresses of the privacy policy and of the support.</summary>
    void GetSupportUrls(Action<string?, string?> onDataUsageUrlReceived);

    void Logout();

    void RedirectToLandingPage();

    void RequestLanguageSwitch(Locale currentLocale);

    void SetFriendReferrer(int friendPlayerId, Action? successCallback, Action? failureCallback);
}
