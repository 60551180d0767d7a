namespace Pallmere.Game.Server;

public sealed class NetworkServiceState : IServiceData
{
    public string? MasterServerUrl { get; set; }

    public bool IsSsoDisabled { get; set; }

    public RespGetInitialData? CurrentGetZoneResponse { get; set; }
}

/// <inheritdoc cref="INetworkService"/>
public sealed class NetworkService : BaseService<NetworkServiceState>, INetworkService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;

    private readonly IServerConnection _connection = Unbuilt.Get<IServerConnection>();

    public bool PermanentlyOffline => NetworkInfoService.IsOfflineMode();

    public SessionInfo? SessionInfo => PermanentlyOffline ? null : _connection.SessionInfo;

    public string? ConnectedMasterUrl => State.MasterServerUrl;

    public string? ConnectedMarketId => SessionInfo?.MarketId;

    public bool IsSsoDisabled => State.IsSsoDisabled;

    public void Configure(string masterServerUrl, bool disableSso) =>
        (State.MasterServerUrl, State.IsSsoDisabled) = (masterServerUrl, disableSso);

    public RespGetInitialData? GetCurrentData() => State.CurrentGetZoneResponse;

    public void InvalidateSessionAndZoneData()
    {
        Logout();
        InvalidateZoneData();
        ZoneActionQueueService.ClearQueuedActions();
    }

    public void InvalidateZoneData() => State.CurrentGetZoneResponse = null;

    public Credentials? LoadCredentialsFromObfuscateData(string serverUrl) => _connection.LoadCredentialsFromObfuscateData(serverUrl);

    public void DeletePlayerCredentialsForCurrentServer() => _connection.DeletePlayerCredentialsForCurrentServer();

    public string GetLocalPersistedMarketAndWorldId() => _connection.GetLocalPersistedMarketAndWorldId();

    public void GetSupportUrls(Action<string?, string?> onDataUsageUrlReceived) => _connection.GetSupportUrls(onDataUsageUrlReceived);

    public void Logout() => _connection.Logout();

    public void RedirectToLandingPage() => _connection.RedirectToLandingPage();

    public void RequestLanguageSwitch(Locale currentLocale)
    {
        if (SessionInfo == null)
            MessageHub.PublishDeferred(new CorePlayerLocaleChangedEvent());
        else
            _connection.RequestLanguageSwitch(currentLocale);
    }

    public void RequestUniversal(
        IServerRequest request, Action<List<DataNetworkMessage>?, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail) =>
        _connection.RequestUniversal(request, onSuccess, onFail);

    public void RequestData<T>(IServerRequest request, Action<T, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail) =>
        _connection.RequestData(request, onSuccess, onFail);

    public void RequestAction(IServerRequest request, Action onSuccess, Action<PallmereErrorCode> onFail) =>
        _connection.RequestAction(request, onSuccess, onFail);

    public void SetFriendReferrer(int friendPlayerId, Action? successCallback, Action? failureCallback) =>
        _connection.SetFriendReferrer(friendPlayerId, successCallback, failureCallback);

    protected override void StopService() =>
        CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Network, "NetworkService should never be stopped.");
}
