namespace Pallmere.Game.Server;

/// <summary>Contains the calls of individual features, which don't use the queue of requests.</summary>
public interface IServerEndpoints
{
    /// <summary>
    /// Downloads design data or translations. If a download fails, no callback is called; the retry screen or the error screen opens
    /// instead.
    /// </summary>
    void GetGdData(BackendGdDataType gdDataType, string currentGdDataHash, HttpSuccessCallback<byte[]> onComplete);

    /// <inheritdoc cref="GetGdData"/>
    void GetIndividualStagesData(GetStageDataRequest stagesHash, HttpSuccessCallback<byte[]> onComplete);

    /// <inheritdoc cref="GetGdData"/>
    /// <param name="isNeeded">Whether the game can't go on without an answer.</param>
    void GetLocaData(
        Locale locale, string currentHash, HttpSuccessCallback<GetLocalizationResponse?> onComplete, bool isNeeded = true);

    /// <summary>
    /// Requests the addresses of the privacy page and the support. If the server has none, the callback receives the game's own.
    /// </summary>
    void GetSupportUrls(Action<string?, string?>? onDataUsageUrlReceived);

    void GetOffers<TOffer>(Action<List<TOffer>> onComplete, Action? onFailure);

    void GetCrmPlaceholders<TDefinition>(Action<TDefinition[]> onSuccess, Action<string> onFailed);

    /// <summary>Sends a tracking event. It fails at once without a session.</summary>
    void SendClientTrackingEvent(DataTrackingEvent trackingEvent, Action onFailure);

    void GetTrackingPixelSnippet(string type, Action<string> successCallback);

    void RegisterForPushNotifications(ReqPushNotificationRegistration request);

    void SetFriendReferrer(int friendPlayerId, Action? successCallback, Action? failureCallback);

    void UpdateIdfv(string deviceIdForVendor);

    void ResendEmailConfirmationMail(Action? successCallback, Action<string>? errorCallback);

    /// <summary>Changes the account's language. Afterwards a <see cref="CorePlayerLocaleChangedEvent"/> is published.</summary>
    void RequestLanguageSwitch(Locale currentLocale);

    /// <summary>Confirms that a video was watched, as the provider of advertisements would do.</summary>
    void CheatSendVideoAdCallbackRequest(
        IEnumerable<KeyValuePair<string, string>> requiredParameters, IEnumerable<KeyValuePair<string, string>> customParameters);
}
