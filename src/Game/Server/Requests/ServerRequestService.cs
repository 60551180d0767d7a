using static Pallmere.Game.Server.ServerRequestHandle.RequestState;

namespace Pallmere.Game.Server;

/// <inheritdoc cref="IServerRequestService"/>
public sealed partial class ServerRequestService : BaseService<ServerRequestService.StateData>, IServerRequestService
{
    /// <summary>How long a prompt request may wait until it can be sent, and then for its answer.</summary>
    private const float PatienceInSeconds = 10;

    /// <summary>How long a screen waits for the farm to be loaded again.</summary>
    private const float ReleaseSeconds = 3;

    [Install] public INetworkService NetworkService = null!;
    [Install] public INetworkInfoService NetworkInfoService = null!;
    [Install] public IZoneSimulationService ZoneSimulationService = null!;
    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;
    [Install] public IMultiplayerDataChangedService MultiplayerDataChangedService = null!;
    [Install] public IGuildChatService GuildChatService = null!;
    [Install] public ILocalizationServiceWrapper LocalizationServiceWrapper = null!;
    [Install] public IEventRankingService EventRankingService = null!;
    [Install] public IEventService EventService = null!;
    [Install] public ISystemPopupService SystemPopupService = null!;

    /// <summary>The link of the oldest sample announcement.</summary>
    public string SampleAnnouncementLink { get; init; } = "https://example.org";

    public bool IsFarmOutdated => State.IsFarmOutdated;

    private bool IsOffline => State.Channel is OfflineRequestChannel;

    public ServerRequestHandle RequestData<T>(IServerRequest request, Action<T> onSuccess, Action<PallmereErrorCode>? onFailedCallback)
    {
        return Enqueue(new ServerRequestHandle(
            request, onFailedCallback, handle => PostForData(handle, request, onSuccess, code => OnFail(handle, code))));

        void OnFail(ServerRequestHandle handle, PallmereErrorCode code)
        {
            if (code is PallmereErrorCode.NO_INTERNET_CONNECTION or PallmereErrorCode.NOT_SENT && !IsOffline && !handle.IsChange)
                PutBack(handle);
            else
                OnFailure(handle, code);
        }
    }

    public void SetInitialGuildId(long guildId) => State.ServerModel.GuildModel.SetInitialGuildId(guildId);

    public IServerRequestHandle Request(IServerRequest request, Action? onSuccess, Action<PallmereErrorCode>? onFail) =>
        Enqueue(new ServerRequestHandle(request, onSuccess, onFail));

    public void ClearPendingActions()
    {
        if (!IsActive)
            return;
        State.IsFarmOutdated = false;
        TimedTaskService.RemoveTask(ref State.Release);
        SystemPopupService.HideOfflineIndicator();
        State.ServerModel.ResetRequestHandles();
        State.ActiveServerRequests.Clear();
        State.WaitingRequests.Clear();
    }

    public void PurgeServerModel() => State.ServerModel.ResetCachedData();

    public bool HasQueuedServerRequests() => State.WaitingRequests.Count > 0 && !IsFarmOutdated;

    public void CleanUpAbortedRequests() => State.WaitingRequests.RemoveAll(handle => handle.IsAborted);

    public void SendNextRequest()
    {
        while (State.WaitingRequests is [var next, ..])
        {
            State.WaitingRequests.RemoveAt(0);
            if (TrySend(next))
                return;
        }
    }

    public void LoadFarmAgain()
    {
        State.IsFarmOutdated = true;
        MessageHub.Publish(new FarmOutdatedEvent());
    }

    public ServerRequestHandle Enqueue(ServerRequestHandle handle)
    {
        State.WaitingRequests.Add(handle);
        MessageHub.Publish(new ServerActionRequestEnqueuedEvent());

        // Without a server there is no chart that sends the requests in the queue.
        if (IsOffline)
            TimedTaskService.AddTask(ServerModelContext.OfflineDelay, _ => AnswerOffline(handle));
        else if (handle.ServerRequest is PromptRequest)
            TimedTaskService.AddTask(PatienceInSeconds, _ => Withdraw(handle));
        return handle;
    }

    protected override void StartService()
    {
        var isOffline = NetworkInfoService.IsOfflineMode();
        State.Channel = isOffline ? new OfflineRequestChannel(ZoneSimulationService) : NetworkService;
        var context = new ServerModelContext(
            isOffline, this, ZoneSimulationService, TimedTaskService, TimeProvider, MultiplayerDataChangedService, InfoService, MessageHub);
        InfoService.Server = State.ServerModel = new ServerModel(
            context, NetworkService, GuildChatService, LocalizationServiceWrapper, EventRankingService, EventService,
            SampleAnnouncementLink);
    }

    protected override void StopService() => State.ServerModel.StopServices();

    private void AnswerOffline(ServerRequestHandle handle)
    {
        if (IsActive && State.WaitingRequests.Remove(handle))
            TrySend(handle);
    }

    /// <summary>Gives up a request that hasn't been sent yet. It would surprise a player who has turned to something else.</summary>
    private void Withdraw(ServerRequestHandle handle)
    {
        if (!IsActive || !State.WaitingRequests.Remove(handle) || handle.IsAborted)
            return;
        handle.State = Fail;
        handle.OnFail?.Invoke(PallmereErrorCode.NOT_SENT);
    }

    private bool TrySend(ServerRequestHandle handle)
    {
        if (handle.IsAborted)
            return false;
        State.ActiveServerRequests.Add(handle);
        handle.State = WaitingForResponse;
        (handle.ExecuteRequestAction ?? ExecuteRequest)(handle);
        if (handle.ServerRequest is PromptRequest)
            TimedTaskService.AddTask(PatienceInSeconds, _ => OnFailure(handle, PallmereErrorCode.NO_INTERNET_CONNECTION));
        return true;
    }

    private void ExecuteRequest(ServerRequestHandle handle)
    {
        State.Channel.RequestUniversal(
            handle.ServerRequest,
            (data, actions) => OnAnswer(handle, handle.OnSuccess, actions, data),
            code => OnFailure(handle, code));
        MessageHub.Publish(new ServerActionRequestSentEvent(handle.ServerRequest));
    }

    private void PostForData<T>(
        ServerRequestHandle handle, IServerRequest request, Action<T> onSuccess, Action<PallmereErrorCode> onFail) =>
        State.Channel.RequestData<T>(request, (payload, actions) => OnAnswer(handle, () => onSuccess(payload), actions), onFail);

    private void OnAnswer(
        ServerRequestHandle handle, Action? onSuccess, List<DataZoneAction>? actions = null, List<DataNetworkMessage>? data = null)
    {
        if (!TrySettle(handle, Success))
            return;
        MessageHub.Publish(new ServerActionRequestSuccessEvent(handle.ServerRequest));

        // The server has already carried out these actions, even if nothing waits for the answer any more.
        actions?.ForEach(Execute);
        data?.ForEach(MultiplayerDataChangedService.OnDataReceived);
        if (!handle.IsAborted)
            onSuccess?.Invoke();
    }

    private void OnFailure(ServerRequestHandle handle, PallmereErrorCode code)
    {
        if (!TrySettle(handle, Fail))
            return;

        // The queue sends nothing more in this session, because the game and the server may already differ.
        if (handle.IsChange && !IsOffline && code is PallmereErrorCode.NO_INTERNET_CONNECTION or PallmereErrorCode.UNKNOWN)
        {
            if (handle.ServerRequest is FarmChangeRequest)
                State.Release = TimedTaskService.AddTask(ReleaseSeconds, _ => Release(handle));
            LoadFarmAgain();
            return;
        }

        MessageHub.Publish(new ServerActionRequestFailedEvent(handle.ServerRequest));
        if (!handle.IsAborted)
            handle.OnFail?.Invoke(code);
    }

    /// <summary>
    /// Frees the screen that waits for a change, because some can't be left before. What has come of the change is seen when the farm is
    /// loaded again, and nothing else is requested until then.
    /// </summary>
    private static void Release(ServerRequestHandle handle)
    {
        if (!handle.IsAborted)
            handle.OnFail?.Invoke(PallmereErrorCode.NO_INTERNET_CONNECTION);
    }

    private void PutBack(ServerRequestHandle handle)
    {
        if (!TrySettle(handle, Queued))
            return;
        // The request is put at the end of the queue. A fault of the server can look like a lost connection, and the request would
        // otherwise block the others for ever.
        State.WaitingRequests.Add(handle);
        MessageHub.Publish(new ServerActionConnectionLostEvent());
    }

    /// <returns>False for an answer to an earlier session. The current session has begun with a state that already includes its
    /// actions.</returns>
    private bool TrySettle(ServerRequestHandle handle, ServerRequestHandle.RequestState outcome)
    {
        if (!IsActive || !State.ActiveServerRequests.Remove(handle))
            return false;
        if (!handle.IsAborted)
            handle.State = outcome;
        return true;
    }

    private void Execute(DataZoneAction entry)
    {
        if (WireText.TryRead(entry.Action, PallmereJsonConvert.DeserializeObjectWithType<IMultiplayerAction>, out var action))
            ZoneSimulationService.ExecuteServerAction(action);
    }

    public sealed class StateData : IServiceData
    {
        public ServerModel ServerModel { get; set; } = null!;

        public IRequestChannel Channel { get; set; } = null!;

        public bool IsFarmOutdated { get; set; }

        /// <summary>Frees a screen if the farm can't be loaded again soon.</summary>
        public TimedTask Release;

        /// <summary>
        /// The current requests. There can be more than one after a return to the foreground, which doesn't wait for earlier requests.
        /// </summary>
        public List<ServerRequestHandle> ActiveServerRequests { get; } = [];

        public List<ServerRequestHandle> WaitingRequests { get; } = [];
    }
}
