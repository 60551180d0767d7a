namespace Pallmere.Game.Server;

public enum NetworkStatus
{
    Disconnected = 0,
    ZoneReady = 1,
}

/// <summary>Knows how the player has logged in, and the state of the connection.</summary>
public interface INetworkInfoService : IBaseService
{
    NetworkStatus CurrentNetworkStatus { get; }

    DateTime LastSuccessfulHttpResponse { get; }

    LoginConfiguration LoginConfiguration { get; set; }

    /// <summary>Returns whether the player's state can be requested. It is only used online.</summary>
    bool IsZoneReady();

    void SetDisconnect();

    void SetZoneReady();

    /// <summary>Stores the time of an answer. Answers while the game is in the background don't count.</summary>
    void UpdateLastHttpResponseTime();

    /// <summary>Returns whether the game has no server at all. A lost connection doesn't count.</summary>
    bool IsOfflineMode();

    void SetNetworkErrorFlag();

    void RemoveNetworkErrorFlag();

    bool IsInNetworkErrorState();
}

public sealed class NetworkInfoServiceState : IServiceData
{
    public NetworkStatus CurrentNetworkStatus { get; set; }

    public DateTime LastSuccessfulHttpResponse { get; set; }

    public bool IsAppInForeground { get; set; } = true;

    public LoginConfiguration LoginConfiguration { get; set; }

    public bool NetworkError { get; set; }
}

/// <inheritdoc cref="INetworkInfoService"/>
public sealed class NetworkInfoService : BaseService<NetworkInfoServiceState>, INetworkInfoService
{
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeProvider = null!;

    public NetworkStatus CurrentNetworkStatus => State.CurrentNetworkStatus;

    public DateTime LastSuccessfulHttpResponse => State.LastSuccessfulHttpResponse;

    public LoginConfiguration LoginConfiguration { get => State.LoginConfiguration; set => State.LoginConfiguration = value; }

    public bool IsZoneReady() => CurrentNetworkStatus == NetworkStatus.ZoneReady;

    public void SetDisconnect() => State.CurrentNetworkStatus = NetworkStatus.Disconnected;

    public void SetZoneReady() => State.CurrentNetworkStatus = NetworkStatus.ZoneReady;

    public void UpdateLastHttpResponseTime()
    {
        if (State.IsAppInForeground)
            State.LastSuccessfulHttpResponse = TimeProvider.GetDateTimeNow();
    }

    public bool IsOfflineMode() => LoginConfiguration.IsOfflineMode();

    public void SetNetworkErrorFlag() => State.NetworkError = true;

    public void RemoveNetworkErrorFlag() => State.NetworkError = false;

    public bool IsInNetworkErrorState() => State.NetworkError;

    protected override void StartService() => MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(
        change => State.IsAppInForeground = change.AppLifecycle == AppLifecycle.ToForeground, this);

    protected override void StopService() => MessageHub.UnsubscribeAll(this);
}
