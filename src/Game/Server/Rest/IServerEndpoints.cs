namespace Pallmere.Game.Server;

/// <summary>What single features ask of the server, outside the queue of requests.</summary>
public interface IServerEndpoints
{
    /// <summary>The three downloads don't call back when they fail: the retry screen or the error screen opens.</summary>
    void GetGdData(BackendGdDataType gdDataType, string currentGdDataHash, HttpSuccessCallback<byte[]> onComplete);

    /// <inheritdoc cref="GetGdData"/>
    void GetIndividualStagesData(GetStageDataRequest stagesHash, HttpSuccessCallback<byte[]> onComplete);

    /// <inheritdoc cref="GetGdData"/>
    void GetLocaData(Locale locale, string currentHash, HttpSuccessCallback<GetLocalizationResponse?> onComplete);

    /// <summary>Answers with the addresses of the privacy page and of the support: the server's, or else the game's own.</summary>
    void GetSupportUrls(Action<string?, string?>? onDataUsageUrlReceived);

    void GetOffers<TOffer>(Action<List<TOffer>> onComplete, Action? onFailure);

    void GetCrmPlaceholders<TDefinition>(Action<TDefinition[]> onSuccess, Action<string> onFailed);

    /// <summary>Fails at once without a session.</summary>
    void SendClientTrackingEvent(DataTrackingEvent trackingEvent, Action onFailure);

    void GetTrackingPixelSnippet(string type, Action<string> successCallback);

    void RegisterForPushNotifications(ReqPushNotificationRegistration request);

    void SetFriendReferrer(int friendPlayerId, Action? successCallback, Action? failureCallback);

    void UpdateIdfv(string deviceIdForVendor);

    void ResendEmailConfirmationMail(Action? successCallback, Action<string>? errorCallback);

    /// <summary>Ends in a <see cref="CorePlayerLocaleChangedEvent"/>.</summary>
    void RequestLanguageSwitch(Locale currentLocale);

    /// <summary>Stands in for the call with which a provider of advertisements confirms a film.</summary>
    void CheatSendVideoAdCallbackRequest(
        IEnumerable<KeyValuePair<string, string>> requiredParameters, IEnumerable<KeyValuePair<string, string>> customParameters);
}
