using System.Globalization;

namespace Pallmere.Game.Server;

// This part contains the server's functions for testers.
public sealed partial class NetworkService
{
    public void CallBackendHttpExceptionTestEndpoint(string errorMessage) =>
        Provoke("/dev/throwException", errorMessage, nameof(CallBackendHttpExceptionTestEndpoint));

    public void CallBackendPallmereExceptionTestEndpoint(string errorMessage) =>
        Provoke("/dev/throwPallmereException", errorMessage, nameof(CallBackendPallmereExceptionTestEndpoint));

    public void CheatCreateGuilds(int count) => Cheat($"/dev/createGuilds?count={count}", "Error when creating guilds:");

    public void CheatSendRemotePushNotification() => Cheat($"/dev/sendPushNotification", "Error when triggering push notification: ");

    public void CheatTriggerSupportToolNotify() => Cheat($"/dev/triggerSupportNotify", "Error when triggering support tool notify:");

    public void CheatCreateEvent(DateTime start, int durationInSeconds, int eventContainerId, string eventType) => Cheat(
        $"/dev/createEvent?start={start.Ticks}&duration={durationInSeconds}&eventId={eventContainerId}&eventType={eventType}",
        $"Error when cheat creating event {eventType}:");

    public void CheatEndCurrentEvent(TimeSpan timeLeft, string eventType) =>
        Cheat($"/dev/endEvent?timeLeft={timeLeft.TotalSeconds}&eventType={eventType}", $"Error when cheat ending event {eventType}:");

    public void CheatEndCurrentEventById(TimeSpan timeLeft, EntityId eventId) =>
        Cheat($"/dev/endEventId?timeLeft={timeLeft.TotalSeconds}&eventId={eventId.Key}", $"Error when cheat ending event {eventId}:");

    public void CheatGetRunningEvent(string eventType, Action<RespEventInfo> callback) =>
        Post(Escape($"/dev/getCurrentEvent?eventType={eventType}"), NoBody, callback, Complain("Error when getting running event:"));

    public void CheatSendRunningEventPush(string eventType) =>
        Cheat($"/dev/sendRunningEventPush?eventType={eventType}", "Error when pushing running event:");

    public void CheatSetEventTeamRank(int rank, string eventType) =>
        Cheat($"/dev/setEventTeamRanking?rank={rank}&eventType={eventType}", "Error when setting Event Team rank:");

    public void CheatTriggerFriendReferralConditionReached(int referrer) => Cheat(
        $"/dev/triggerFriendReferralConditionReached?referrer={referrer}", "Error when cheating friend referral condition being reached:",
        _ => CoreLogger.Info($"Successfully cheated friend referral condition being reached to player: {referrer}"));

    public void CheatFriendReferralGetInfoRequest() => LogReferralInfo("/pallmere/friendReferral/getReferrer", NoBody);

    public void CheatFriendReferralGetReferredInfoRequest(int otherPlayerId) =>
        LogReferralInfo("/pallmere/friendReferral/getReferredInfo", new ReqFriendReferrerInfo(otherPlayerId));

    public void CheatStartTimedShopOffer(string offerId) => CheatOffer("/dev/startTimedOffer", new ReqCheatStartOffer(null, offerId), null);

    public void CheatPurchaseTimedShopOffer(string offerId, Action successCallback) =>
        CheatOffer("/dev/purchaseTimedOffer", new ReqCheatPurchaseOffer(offerId), successCallback);

    public void CheatTriggerCrmOffer(Enum contentType, string offerId, string displayPoint, string cta, Action? successCallback) =>
        CheatOffer("/dev/triggerCrmOffer", new ReqCheatStartOffer(contentType.ToString(), offerId, displayPoint, cta), successCallback);

    public void CheatSendVideoAdCallbackRequest(
        IEnumerable<KeyValuePair<string, string>> requiredParameters, IEnumerable<KeyValuePair<string, string>> customParameters)
    {
        var query = requiredParameters.Select(pair => Escape($"&{pair.Key}={pair.Value}"))
            .Concat(customParameters.Select(pair => Escape($"&custom_{pair.Key}={pair.Value}")));
        State.Http.Get<string>(
            $"{ConnectedMasterUrl}{CoreApiPath}/videoad/watched?{string.Concat(query)}", Ignore,
            (_, response) => LogError($"Error in video ad callback: {response.Body}, status: {response.StatusCode}"), headers: null);
    }

    public void GetSavedCheatStates(Action<List<string>> successCallback) => Get(
        "/dev/state-templates/list", successCallback,
        (_, response) => LogError($"Error getting GetSavedCheatStates: {response.Body}, status: {response.StatusCode}"));

    public void SaveCurrentStateAsCheatTemplate(string stateName, Action successCallback, Action errorCallback) =>
        Post<string>("/dev/state-templates/save", new ReqGameStateTemplate(stateName), _ => successCallback(), (_, _) => errorCallback());

    public void DeleteCheatTemplate(string stateName, Action successCallback, Action errorCallback) =>
        Post<string>("/dev/state-templates/remove", new ReqGameStateTemplate(stateName), _ => successCallback(), (_, _) => errorCallback());

    /// <param name="completionCallback">Called even after a failure.</param>
    public void UseCheatTemplate(string stateName, Action completionCallback)
    {
        const string path = "/dev/state-templates/use";
        Post<string>(path, new ReqGameStateTemplate(stateName), _ => completionCallback(), (message, response) =>
        {
            HandleNetworkError(message, response, path);
            completionCallback();
        });
    }

    /// <summary>
    /// Formats the values independently of the system's language, and escapes them so that none of them can add another parameter.
    /// </summary>
    private static string Escape(FormattableString address) => string.Format(
        CultureInfo.InvariantCulture,
        address.Format,
        [.. address.GetArguments().Select(value => Uri.EscapeDataString(Convert.ToString(value, CultureInfo.InvariantCulture) ?? ""))]);

    private static HttpErrorCallback Complain(string complaint) => (message, response) =>
        LogError($"{complaint}\n{message}\n{response.Body}");

    private void Cheat(FormattableString path, string complaint, Action<string>? onSuccess = null) =>
        Post<string>(Escape(path), NoBody, answer => onSuccess?.Invoke(answer), Complain(complaint));

    private void CheatOffer(string path, object body, Action? onSuccess) =>
        Post<RespServerRequest>(path, body, (_, _) => onSuccess?.Invoke(), Ignore);

    private void LogReferralInfo(string path, object body) => Post<string>(
        path, body, answer => CoreLogger.Info("Successfully cheated friend referral info for player: " + answer),
        Complain("Error when getting friend referral info:"));

    private void Provoke(string path, string errorMessage, string caller) => Post<RespGameServerError>(
        path,
        new ReqThrowException(errorMessage),
        error => MessageHub.Publish(new GameServerErrorEvent(error.Message, error.Stacktrace, error.Path)),
        (message, response) =>
            LogError($"Error in {caller}: {response.RequestState}, status: {response.StatusCode}, message: {message}, body: {response.Body}"));
}
