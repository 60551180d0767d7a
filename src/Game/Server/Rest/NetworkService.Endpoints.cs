using static Pallmere.Game.Server.NetworkErrorEvent;

namespace Pallmere.Game.Server;

// This part contains the calls of individual features.
public sealed partial class NetworkService
{
    private static readonly Dictionary<BackendGdDataType, string> GdDataEndPoints = new()
    {
        [BackendGdDataType.BalancingData] = "/pallmere/gameDesign/getBalancingData",
        [BackendGdDataType.StagesData] = "/pallmere/gameDesign/getStagesData",
        [BackendGdDataType.All] = "/pallmere/gameDesign/get",
    };

    public void GetGdData(BackendGdDataType gdDataType, string currentGdDataHash, HttpSuccessCallback<byte[]> onComplete)
    {
        var path = GdDataEndPoints[gdDataType];
        var onError = OnDownloadError(ErrorCase.GdDownloadFailed, $"GDD {path}: ", path);
        InWorld(path, onError, url => CreateDownloadHttp()
            .Get(url, onComplete, onError, new() { ["If-None-Match"] = [currentGdDataHash] }));
    }

    public void GetIndividualStagesData(GetStageDataRequest stagesHash, HttpSuccessCallback<byte[]> onComplete)
    {
        const string path = "/pallmere/gameDesign/getIndividualStagesData";
        var onError = OnDownloadError(ErrorCase.GetIndividualStagesData, "GDD Stages: ", path);
        InWorld(path, onError, url => CreateDownloadHttp()
            .Post(JsonSerializer.SerializeObject(stagesHash), url, onComplete, onError, HttpHeaderZip));
    }

    public void GetLocaData(
        Locale locale, string currentHash, HttpSuccessCallback<GetLocalizationResponse?> onComplete, bool isNeeded = true)
    {
        const string path = "/pallmere/localization/getLocalization";
        var profile = TechTracking.Profile("Localization download");
        Post<GetLocalizationResponse>(path, new GetLocalizationRequest(locale.ToString(), currentHash), OnAnswer, OnError);

        void OnAnswer(GetLocalizationResponse? answer, HttpResponse response)
        {
            profile.Dispose();
            onComplete(answer, response);
        }

        void OnError(string message, HttpResponse response)
        {
            profile.Cancel();
            MessageHub.Publish(new LocalizationDownloadFailedEvent(locale));
            if (isNeeded)
                OnDownloadError(ErrorCase.LocaDownloadFailed, "", path)(message, response);
        }
    }

    public void GetSupportUrls(Action<string?, string?>? onDataUsageUrlReceived)
    {
        if (SessionInfo == null)
        {
            AnswerLocally();
            return;
        }

        Get<RespSupportUrls>(
            "/pallmere/support/urls", urls => onDataUsageUrlReceived?.Invoke(urls.PrivacyManagementUrl, urls.SupportToolUrl),
            (_, _) => AnswerLocally());

        void AnswerLocally() =>
            onDataUsageUrlReceived?.Invoke(UrlConfig.LocalizedPrivacyPolicy(Language), UrlConfig.LocalizedGeneralSupport(Language));
    }

    public void GetOffers<TOffer>(Action<List<TOffer>> onComplete, Action? onFailure) =>
        Get("/pallmere/shop/getShopOffers", onComplete, (message, response) =>
        {
            CrashtrackingLogService.LogNonFatalException($"Error getting shop offers: {message} - {response.Body}");
            onFailure?.Invoke();
        });

    public void GetCrmPlaceholders<TDefinition>(Action<TDefinition[]> onSuccess, Action<string> onFailed) =>
        Get("/pallmere/crm/placeholders", onSuccess, (message, _) => onFailed(message));

    public void SendClientTrackingEvent(DataTrackingEvent trackingEvent, Action onFailure)
    {
        if (ConnectedWorldUrl is { Length: > 0 } world)
        {
            State.TrackingHttp.Post<string,
                object>(trackingEvent, world + "/pallmere/tracking", Ignore, (_, _) => onFailure(), HttpHeaderJson);
        }
        else
        {
            onFailure();
        }
    }

    public void GetTrackingPixelSnippet(string type, Action<string> successCallback) =>
        Post<RespTrackingSnippet>("/pallmere/snippet", new ReqTrackingSnippet(type), answer => successCallback(answer.Snippet), Ignore);

    public void RegisterForPushNotifications(ReqPushNotificationRegistration request) => InWorld(
        CoreApiPath + "/push/register/", Ignore, url => State.Http.Put<string, object>(request, url, Ignore, Ignore, HttpHeaderJson));

    public void SetFriendReferrer(int friendPlayerId, Action? successCallback, Action? failureCallback) => Post<string>(
        "/pallmere/friendReferral/setReferrer",
        new ReqSetFriendReferrer(friendPlayerId),
        _ =>
        {
            CoreLogger.Info("Successfully set friend referrer");
            successCallback?.Invoke();
        },
        (message, response) =>
        {
            CoreLogger.Warning($"Error when setting friend referrer:\n{message}\n{response.Body}");
            failureCallback?.Invoke();
        });

    public void UpdateIdfv(string deviceIdForVendor) => Post<string>(
        "/pallmere/account/updateIdfv",
        new ReqUpdateIdfv(deviceIdForVendor),
        _ => CoreLogger.Info("Updated idfv with ID: " + deviceIdForVendor),
        (message, response) => CoreLogger.Warning($"Error when updating idfv (ID:  {deviceIdForVendor}):\n{message}\n{response.Body}"));

    public void ResendEmailConfirmationMail(Action? successCallback, Action<string>? errorCallback) =>
        Post<string>("/pallmere/account/resend-email-confirmation-mail", NoBody, _ => successCallback?.Invoke(), (message, response) =>
        {
            CrashtrackingLogService.LogNonFatal(
                "ResendEmailConfirmation", $"Got error resending email confirmation: {message}, body: {response.Body}");
            errorCallback?.Invoke(message);
        });

    public void RequestLanguageSwitch(Locale currentLocale)
    {
        if (SessionInfo == null)
        {
            Announce();
            return;
        }

        State.AuthenticationHttp.Post<string, string>(
            currentLocale.ToString(), $"{ConnectedWorldUrl}{CoreApiPath}/tracking/update-locale", (_, _) => Announce(),
            (message, _) => CoreLogger.Warning(
                PallmereClientLoggerCategory.PallmereClient_Network, "Error when switching portal language for player: " + message),
            headers: null);

        void Announce() => MessageHub.PublishDeferred(new CorePlayerLocaleChangedEvent());
    }

    public void Logout()
    {
        if (SessionInfo != null)
        {
            State.Http.Put<string, string>(
                NoBody, $"{ConnectedMasterUrl}{CoreApiPath}/world/account/player/{AccountId}/logout", Ignore, Ignore, HttpHeaderJson);
        }
    }

    /// <summary>
    /// Handles a failed download. Without a connection the player can try again. Any other failure is a fault of the server.
    /// </summary>
    private HttpErrorCallback OnDownloadError(ErrorCase cause, string prefix, string path) => (message, response) =>
    {
        if (response.StatusCode is null or 0)
        {
            MessageHub.Publish(new NetworkErrorEvent(cause, response.Describe()));
            return;
        }

        LogError($"{prefix}Error while downloading file: {message} {response.Describe()}");
        HandleNetworkError(message, response, path);
    };
}
