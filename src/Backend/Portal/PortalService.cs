using System.Net.NetworkInformation;
using Com.Tarvosk.Core.Frontend.DeviceInfo;
using Com.Tarvosk.Core.Frontend.Localization;

namespace Pallmere.Backend.Portal;

[LoggerTag]
public enum PortalLoggerEnum
{
    Portal_PortalService = 0,
}

/// <summary>The client of the account portal. Each request ends in its success event or its error event, and is never repeated.</summary>
public sealed partial class PortalService(ICoreNetworkHttp http, IDeviceInfoService deviceInfoService, IObfuscateDataService secureStore)
{
    private readonly DeviceInfoVO _device = deviceInfoService.ReadDeviceInfo();
    private HttpHeaders _headers = new() { ["Content-Type"] = ["application/json"], ["Accept"] = ["application/json"] };
    private string? _baseUrl;

    public event Action<SessionInfo>? OnRegisterSuccess;
    public event Action<PortalErrorResponsePayload>? OnRegisterError;
    public event Action<SessionInfo>? OnLoginSuccess;
    public event Action<PortalErrorResponsePayload>? OnLoginError;
    public event Action? OnLogout;

    public SessionInfo? CurrentSessionInfo { get; set; }

    /// <summary>A prefix that separates the credentials of different master servers.</summary>
    public string SecureKeyPrefix { get; set; } = "";

    public string MasterServerBaseURL => string.IsNullOrEmpty(_baseUrl)
        ? throw new InvalidOperationException("PortalService SetMasterServer was not called before using masterServer url")
        : _baseUrl;

    public void SetMasterServer(string masterServerBaseUrl, string secureKeyPrefix)
    {
        CurrentSessionInfo = null;
        _baseUrl = masterServerBaseUrl;
        SecureKeyPrefix = secureKeyPrefix;
    }

    public bool IsAuthenticated() => CurrentSessionInfo != null;

    public void AddHeader(string key, params List<string> values) => _headers[key] = values;

    public void RemoveHeader(string key) => _headers.Remove(key);

    public void SetHeaders(HttpHeaders headers) => _headers = headers;

    public bool HasCredentials(string secureKeyPrefix) => TryLoadCredentials(secureKeyPrefix, out _);

    public bool HasUnreadableCredentials(string secureKeyPrefix) => Store(secureKeyPrefix).IsUnreadable();

    public Credentials? LoadCredentials(string secureKeyPrefix) =>
        TryLoadCredentials(secureKeyPrefix, out var credentials) ? credentials : null;

    public bool TryLoadCredentials(string secureKeyPrefix, out Credentials credentials) =>
        (credentials = Store(secureKeyPrefix).Load()).AllowsLogin;

    public bool DeleteCredentials(string secureKeyPrefix) => Store(secureKeyPrefix).DeleteAll();

    public bool DeleteTarvoskPortalCredentials(string secureKeyPrefix) => Store(secureKeyPrefix).DeleteNameAndPassword();

    public bool DeleteMasterTokenCredentials(string secureKeyPrefix) => Store(secureKeyPrefix).DeleteMasterToken();

    /// <param name="worldId">The game world. Below 1, the portal chooses one.</param>
    public void Register(Locale locale, string clientVersion, int worldId, bool createDeviceToken)
    {
        var body = new { worldId = ConvertWorldId(worldId), createDeviceToken, meta = GetPayloadMetadata(locale, clientVersion) };
        var store = Store(SecureKeyPrefix);
        Post<PortalPlayResponsePayload>("/account/direct-play", body, OnAnswer, error => OnRegisterError?.Invoke(error));

        void OnAnswer(PortalPlayResponsePayload answer)
        {
            CurrentSessionInfo = new SessionInfo(answer, store.SaveRegistration(answer));
            OnRegisterSuccess?.Invoke(CurrentSessionInfo);
        }
    }

    /// <inheritdoc cref="Register"/>
    public void Login(AuthToken authToken, Locale locale, string clientVersion, int worldId, bool createDeviceToken)
    {
        var network = authToken.AuthNetwork.ToString();
        var token = authToken.Token;
        var body = new
        {
            network,
            token,
            worldId = ConvertWorldId(worldId),
            createDeviceToken,
            meta = GetPayloadMetadata(locale, clientVersion),
        };
        var store = Store(SecureKeyPrefix);
        Post<PortalPlayResponsePayload>("/account/play", body, OnAnswer, error => OnLoginError?.Invoke(error));

        void OnAnswer(PortalPlayResponsePayload answer)
        {
            Complete(answer, authToken);
            CurrentSessionInfo =
                new SessionInfo(answer, cached: authToken.AuthNetwork != AuthNetwork.ADMIN_TOKEN && store.SaveLogin(answer));
            OnLoginSuccess?.Invoke(CurrentSessionInfo);
        }
    }

    /// <summary>Ends the session but keeps the stored credentials.</summary>
    public void Logout()
    {
        CurrentSessionInfo = null;
        OnLogout?.Invoke();
    }

    private static string? ConvertWorldId(int worldId) => worldId >= 1 ? worldId.ToString(CultureInfo.InvariantCulture) : null;

    /// <summary>Adds the secret to the answer, because the portal doesn't send it back.</summary>
    private static void Complete(PortalPlayResponsePayload answer, AuthToken sent)
    {
        if (sent.AuthNetwork == AuthNetwork.MASTER_TOKEN)
            answer.MasterLoginToken = sent.Token;
        else if (sent.AuthNetwork == AuthNetwork.TARVOSK_PORTAL && sent.Token.Split(':', 2) is [_, { Length: > 0 } password])
            answer.Password = password;
        else if (sent.AuthNetwork == AuthNetwork.DEVICE_TOKEN && string.IsNullOrEmpty(answer.DeviceToken))
            answer.DeviceToken = sent.Token;
    }

    private object GetPayloadMetadata(Locale locale, string clientVersion) => new
    {
        clientVersion,
        deviceHardware = _device.DeviceModelIdentifier,
        deviceName = _device.DeviceModelIdentifier,
        locale = locale.ToString(),
        networkType = NetworkInterface.GetIsNetworkAvailable() ? "wlan" : "wwan",
        operatingSystemName = _device.OSType,
        operatingSystemVersion = _device.OSVersion,
        platform = (string?)null,
        userAgent = _device.UserAgent,
        deviceManufacturer = _device.DeviceManufacturer,
        device = _device.MakeModel,
    };

    private CredentialStore Store(string prefix) => new(secureStore, prefix);

    private void Post<TAnswer>(string path, object body, Action<TAnswer> onSuccess, Action<PortalErrorResponsePayload> onError)
        where TAnswer : class => Post(path, body, onError, (json, response) =>
        {
            if (PortalAnswer.FromJson<TAnswer>(json) is { } answer)
                onSuccess(answer);
            else
                onError(PortalErrorResponsePayload.Unreadable(response));
        });

    private void Post(string path, object body, Action<PortalErrorResponsePayload> onError, HttpSuccessCallback<string> onSuccess) =>
        http.Post(
        JsonConvert.SerializeObject(body),
        MasterServerBaseURL + path,
        onSuccess,
        (message, response) => onError(PortalErrorResponsePayload.ParsePortalErrorResponse(message, response)),
        _headers);
}
