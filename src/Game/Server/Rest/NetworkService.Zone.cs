using Newtonsoft.Json;

namespace Pallmere.Game.Server;

// This part requests the player's state, and sends batches of actions and other requests.
public sealed partial class NetworkService
{
    private const string SocketLogin = "/pallmere/socketserver/login";

    public RespGetInitialData? GetCurrentData() => State.CurrentGetZoneResponse;

    public void RequestInitialGameState()
    {
        var session = SessionInfo;
        var profile = TechTracking.Profile("Initial Gamestate download");
        Get<RespGetInitialData>("/pallmere/getInitialData", OnAnswer, OnError);

        void OnAnswer(RespGetInitialData data)
        {
            profile.Dispose();
            if (SessionInfo != session)
                return;
            State.CurrentGetZoneResponse = data;
            MessageHub.Publish(new ZoneAndCharacterStateReceivedEvent(data));
        }

        void OnError(string message, HttpResponse response)
        {
            profile.Cancel();
            if (SessionInfo == session)
                FailInitialGameState(message, response);
        }
    }

    public void RequestSocketServerCredentials(IStateChartDoActivity doActivity)
    {
        var session = SessionInfo;
        Post<RespSocketServerCredentials>(SocketLogin, NoBody, OnAnswer, OnError);

        void OnAnswer(RespSocketServerCredentials answer)
        {
            if (SessionInfo == session)
            {
                State.SocketServerUrl = answer.SocketServerUrl;
                State.SocketServerToken = answer.SocketServerToken;
            }

            doActivity.Complete();
        }

        // The game can be played without the socket, but whoever gets no answer here would only wait for the next one as well.
        void OnError(string message, HttpResponse response)
        {
            if (response.StatusCode == null && SessionInfo == session)
                FailInitialGameState(message, response);
            else
                doActivity.Complete();
        }
    }

    // This is also the first request when the farm is loaded. It is sent without the layers that announce an expired session or an
    // unavailable server, because the first is no obstacle to loading, and each further request would open the same popup again.
    public void Ping(Action onAnswer)
    {
        var http = new NetworkHttp();
        http.SetTimeout(NetworkConfig.HttpTimeoutInSeconds);
        InWorld(SocketLogin, OnError, url => http.Post<string, string>("\"\"", url, (_, _) => onAnswer(), OnError, GetAuthHeaders()));

        void OnError(string message, HttpResponse response)
        {
            if (response.StatusCode is not (null or 503))
                onAnswer();
        }
    }

    public void InvalidateZoneData()
    {
        State.SocketServerUrl = null;
        State.SocketServerToken = null;
        State.CurrentGetZoneResponse = null;
    }

    public void InvalidateSessionAndZoneData()
    {
        PortalService.Logout();
        InvalidateZoneData();
        ZoneActionQueueService.LoseQueuedActions();
    }

    public void SendZoneActionBatch(ZoneActionRequestBatch batch, Action onSuccess, Action<PallmereErrorCode> onFailure)
    {
        const string path = "/pallmere/zone/action";
        var actions = batch.Actions.ConvertAll(action => new DataZoneAction(JsonSerializer.SerializeObjectWithType(action)));
        batch.SendingAttempt++;
        batch.SentTime = TimeProvider.GetDateTimeNow();
        var validationSessionId = GetCurrentData()?.ValidationSessionId ?? 0;
        var body = new ReqDoActions(batch.SeqId, batch.GetContextString(), validationSessionId, actions, [GameStateContainerIds.All]);
        Post<string>(path, body, _ => onSuccess(), OnError);

        void OnError(string message, HttpResponse response)
        {
            var code = Classify(response, path);
            onFailure(code);
            if (ZoneActionQueueService.Next() == batch && code == PallmereErrorCode.ZONE_SIMULATION_ERROR
                && response.StatusCode != CoreVersionFilterNetworkHttpDecorator.VersionRefused)
            {
                MessageHub.Publish(new ZoneValidationErrorEvent(response.Body));
            }
        }
    }

    public void RequestUniversal(
        IServerRequest request, Action<List<DataNetworkMessage>?, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail) =>
        Post<ServerMessage>(
            request.RequestEndpoint, request, (answer, _) => onSuccess(answer?.DataObjects, answer?.ZoneActions),
            OnRequestError(request, onFail));

    public void RequestData<T>(IServerRequest request, Action<T, List<DataZoneAction>?> onSuccess, Action<PallmereErrorCode> onFail)
    {
        Post<RespServerRequest<T>>(request.RequestEndpoint, request, OnAnswer, OnRequestError(request, onFail));

        void OnAnswer(RespServerRequest<T>? answer, HttpResponse response)
        {
            if (answer != null)
                onSuccess(answer.Payload, answer.ServerResponseActions);
            else
                onFail(PallmereErrorCode.UNKNOWN);
        }
    }

    public void RequestAction(IServerRequest request, Action onSuccess, Action<PallmereErrorCode> onFail) =>
        Post<RespServerRequest>(request.RequestEndpoint, request, (_, _) => onSuccess(), OnRequestError(request, onFail));

    private void FailInitialGameState(string message, HttpResponse response) => MessageHub.Publish(
        new NetworkErrorEvent(NetworkErrorEvent.ErrorCase.RequestInitialGameState, $"{message}, {response.Describe()}"));

    private HttpErrorCallback OnRequestError(IServerRequest request, Action<PallmereErrorCode> onFail) =>
        (_, response) => onFail(Classify(response, request.RequestEndpoint));

    private PallmereErrorCode Classify(HttpResponse response, string endpoint)
    {
        if (!response.MayHaveArrived)
            return PallmereErrorCode.NOT_SENT;
        if (response is { StatusCode: null } or { Body: "" })
            return PallmereErrorCode.NO_INTERNET_CONNECTION;

        try
        {
            return JsonSerializer.DeserializeObject<RespZoneError>(response.Body)?.ErrorCode ?? PallmereErrorCode.UNKNOWN;
        }
        catch (JsonException exception)
        {
            CrashtrackingLogService.LogNonFatal(
                $"{nameof(NetworkService)}.{nameof(OnRequestError)}.{exception.GetType().Name}",
                $"Exception'{exception.GetType()}' when parsing '{nameof(RespZoneError)}' of endpoint '{endpoint}', body:{response.Body}");
            return PallmereErrorCode.UNKNOWN;
        }
    }
}
