/*
 * Builds the layered HTTP clients for the game's backend and sends GET and POST requests to the
 * world server of the current session. StartService creates the shared lowest client first, puts
 * session clients without a token on top of it, and then creates the portal and the single
 * sign-on, which depend on what was made before. UseSession replaces the upper clients for a new
 * session and keeps the lowest one. Get and Post both go through InWorld, which adds the session's
 * address or fails the request. The clients and the server addresses are kept in
 * NetworkServiceState.
 */
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.MainThreadQueue;
using Com.Tarvosk.Core.Frontend.ObfuscateData;
using Pallmere.Backend.SignOn;
using Headers = System.Collections.Generic.Dictionary<string, System.Collections.Generic.List<string>>;

namespace Pallmere.Game.Server;

public sealed class NetworkServiceState : IServiceData
{
    public DeviceInfoService DeviceInfoService { get; } = new();
    public ObfuscateDataService ObfuscateDataService { get; } = new();
    public PortalService PortalService { get; set; } = null!;
    public SingleSignOn SingleSignOn { get; set; } = null!;
    public RespGetInitialData? CurrentGetZoneResponse { get; set; }

    /// <summary>The lowest layer, which all clients share.</summary>
    public ICoreNetworkHttp BaseHttp { get; set; } = null!;

    /// <summary>The client for most requests.</summary>
    public ICoreNetworkHttp Http { get; set; } = null!;

    /// <summary>Contains the session's token for most requests and for tracking.</summary>
    public AuthenticationTokenNetworkHttpDecorator AuthenticationHttp { get; set; } = null!;

    /// <summary>
    /// Sends the same token as Http, but lacks its version filter and its handling of
    /// authentication errors, so a tracking request doesn't trigger those two reactions.
    /// </summary>
    public ICoreNetworkHttp TrackingHttp { get; set; } = null!;
    public string? MasterServerUrl { get; set; }
    public string? SocketServerUrl { get; set; }
    public string? SocketServerToken { get; set; }
}

/// <inheritdoc cref="INetworkService"/>
public sealed partial class NetworkService : BaseService<NetworkServiceState>, INetworkService
{
    public const string CoreApiPath = "/core/api";

    /// <summary>The market of a developer's own server.</summary>
    public const string LocalMarketId = "lo";

    /// <summary>How long the server may take to pack design and stage data.</summary>
    private const int PackingTimeoutInSeconds = 300;

    // The body of requests without content. It is sent as an empty JSON string.
    private const string NoBody = "";

    private static readonly Headers HttpHeaderEmpty = [];
    private static readonly Headers HttpHeaderJson = new() { ["Content-Type"] = ["application/json"], ["Accept"] = ["application/json"] };
    /// <summary>
    /// The request body is still JSON; only the answer is asked for as a zip archive.
    /// </summary>
    private static readonly Headers HttpHeaderZip = new() { ["Content-Type"] = ["application/json"], ["Accept"] = ["application/zip"] };

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public IJsonSerializer JsonSerializer = null!;
    [Install] public INetworkConfig NetworkConfig = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IZoneActionQueueService ZoneActionQueueService = null!;
    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public ILocalizationServiceWrapper Localization = null!;
    [Install] public IUrlConfig UrlConfig = null!;

    public SingleSignOnSettings SingleSignOnSettings { get; init; } = new();

    /// <summary>
    /// Depends on the login configuration having no host, so a lost connection doesn't change it.
    /// </summary>
    public bool PermanentlyOffline => NetworkInfoService.IsOfflineMode();
    public SessionInfo? SessionInfo => PortalService.CurrentSessionInfo;
    public IDeviceInfoService DeviceInfoService => State.DeviceInfoService;
    public IObfuscateDataService ObfuscateDataService => State.ObfuscateDataService;
    public PortalService PortalService => State.PortalService;
    public string? ConnectedMasterUrl => State.MasterServerUrl;
    /// <summary>
    /// Null while there is no session. InWorld relies on this to refuse requests between two
    /// logins.
    /// </summary>
    public string? ConnectedWorldUrl => SessionInfo?.Url;
    public string? SocketUrl => State.SocketServerUrl;
    public string? SocketToken => State.SocketServerToken;

    public string DefaultServer
    {
        get
        {
            CoreLogger.Info("Got default server url: " + NetworkConfig.ServerUrl);
            return NetworkConfig.ServerUrl;
        }
    }

    /// <summary>
    /// From the inside out, the layers are the plain client, error handling, version check and
    /// basic authentication. The timeout is set on the outermost layer.
    /// </summary>
    public ICoreNetworkHttp CreateNetworkHttp()
    {
        var http = new BasicAuthNetworkHttpDecorator(
            CreateCrmHttp(), NetworkConfig.HttpBasicAuthenticationUser, NetworkConfig.HttpBasicAuthenticationPassword);
        http.SetTimeout(NetworkConfig.HttpTimeoutInSeconds);
        return http;
    }

    /// <summary>
    /// Lacks the basic authentication and the configured timeout, which CreateNetworkHttp adds on
    /// top.
    /// </summary>
    public ICoreNetworkHttp CreateCrmHttp() =>
        new VersionCheckNetworkHttpDecorator(CreateErrorHandling(), PublishBackendVersionReceivedEvent);

    /// <summary>
    /// The headers are a snapshot. UseSession replaces AuthenticationHttp, so headers fetched
    /// before a new login must be fetched again.
    /// </summary>
    public Headers GetAuthHeaders() => new()
    {
        [BasicAuthNetworkHttpDecorator.Header] = BasicAuthNetworkHttpDecorator.GetBasicAuthHeaderValue(
            NetworkConfig.HttpBasicAuthenticationUser, NetworkConfig.HttpBasicAuthenticationPassword),
        [AuthenticationTokenNetworkHttpDecorator.Header] = State.AuthenticationHttp.GetAuthHeaderValue(),
    };

    protected override void StartService()
    {
        State.BaseHttp = CreateNetworkHttp();
        // Needs BaseHttp from the line above. Http and TrackingHttp thereby exist before the first
        // login, only without a token.
        UseSession(null);
        State.PortalService = new PortalService(State.BaseHttp, DeviceInfoService, ObfuscateDataService);
        // The PortalService property reads the state, so the portal must already be stored there.
        State.SingleSignOn = new SingleSignOn(PortalService, new SingleSignOnService(SingleSignOnSettings));
        ListenToPortal();
    }

    protected override void StopService() => LogError("NetworkService should never be stopped.");

    private static void LogError(string message) => CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Network, message);

    /// <summary>
    /// Has the shape of a success callback, for requests whose answer doesn't matter.
    /// </summary>
    private static void Ignore<T>(T result, HttpResponse response) { }

    /// <summary>Treats an empty answer as a failure.</summary>
    private static HttpSuccessCallback<T?> Needed<T>(Action<T> onSuccess, HttpErrorCallback onError) => (answer, response) =>
    {
        // For a value type T? is the same as T here, so an answer of 0 or false isn't empty and
        // reaches onSuccess. Only null references and null nullables become errors.
        if (answer != null)
            onSuccess(answer);
        else
            onError("The answer is empty", response);
    };

    private void Get<T>(string path, Action<T> onSuccess, HttpErrorCallback onError) =>
        InWorld(path, onError, url => State.Http.Get(url, Needed(onSuccess, onError), onError, HttpHeaderEmpty));

    /// <summary>
    /// The number of callback parameters selects the overload. A callback with only the answer
    /// comes here and never sees null; one that also takes the response gets the answer unchecked.
    /// </summary>
    private void Post<T>(string path, object body, Action<T> onSuccess, HttpErrorCallback onError) =>
        Post(path, body, Needed(onSuccess, onError), onError);

    private void Post<T>(string path, object body, HttpSuccessCallback<T?> onSuccess, HttpErrorCallback onError) =>
        InWorld(path, onError, url => State.Http.Post(body, url, onSuccess, onError, HttpHeaderJson));

    /// <summary>
    /// Sends a request to the server of the current session. Between two logins there is no such server, and the request fails in a later
    /// frame, like a request without a connection.
    /// </summary>
    private void InWorld(string path, HttpErrorCallback onError, Action<string> send)
    {
        // The pattern rejects a null address as well as an empty one. Address and path are joined
        // without a separator, so the slash must be part of one of them. In the other branch the
        // caller gets control back before onError runs, and MayHaveArrived tells the callback that
        // the server can't have seen the request.
        if (ConnectedWorldUrl is { Length: > 0 } world)
            send(world + path);
        else
            MainThreadQueueService.QueueOnMainThread(() => onError("Nobody is logged in", new HttpResponse { MayHaveArrived = false }));
    }

    /// <summary>
    /// Creates new clients for each session, so that an answer to an earlier session can't change the token or end the session.
    /// </summary>
    private void UseSession(string? token)
    {
        // The token belongs to this decorator and not to BaseHttp, so requests still running on an
        // older decorator keep their own token.
        var authentication = new AuthenticationTokenNetworkHttpDecorator(State.BaseHttp, NetworkInfoService) { AuthenticationData = token };
        var versioned = new CoreVersionFilterNetworkHttpDecorator(authentication, PublishBackendVersionIncompatibleEvent);
        State.AuthenticationHttp = authentication;
        // The lambda captures this session's decorator. If a second login has replaced it, a late
        // authentication error of the first session compares the new decorator with the old one,
        // gets false, and is recognised as outdated.
        State.Http = new AuthenticationErrorHandlingNetworkHttp(
            new JsonBodySerializerDecorator(versioned, JsonSerializer), MessageHub, () => State.AuthenticationHttp == authentication);
        State.TrackingHttp = new JsonBodySerializerDecorator(authentication, JsonSerializer);
    }

    private ErrorHandlingNetworkHttp CreateErrorHandling() => new(new NetworkHttp(), MessageHub, JsonSerializer, CrashtrackingLogService);

    /// <summary>
    /// Builds its own lower layers, because setting the long timeout on the shared BaseHttp would
    /// change it for all other requests too. The token is that of the session at the time of the
    /// call, or null without one.
    /// </summary>
    private AuthenticationTokenNetworkHttpDecorator CreateDownloadHttp()
    {
        var http = CreateNetworkHttp();
        http.SetTimeout(PackingTimeoutInSeconds);
        return new(http, NetworkInfoService) { AuthenticationData = SessionInfo?.SessionId };
    }

    /// <summary>
    /// Runs the usual error handling for a failure that is already known, without sending anything.
    /// Without a session the null address adds nothing, and the path alone is reported.
    /// </summary>
    private void HandleNetworkError(string message, HttpResponse response, string path) =>
        CreateErrorHandling().HandleNetworkError(message, response, ConnectedWorldUrl + path);

    private void PublishBackendVersionIncompatibleEvent() => MessageHub.Publish(new BackendVersionIncompatibleEvent());

    private void PublishBackendVersionReceivedEvent(string version) => MessageHub.Publish(new BackendVersionReceivedEvent(version));
}
