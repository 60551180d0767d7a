namespace Pallmere.Game.Server;

/// <summary>The part of a handle that doesn't depend on the type of its data.</summary>
public interface IServerStateHandle
{
    /// <summary>Whether there is a current result and no newer one has been requested.</summary>
    bool IsDataAvailable { get; }

    bool IsInProgress { get; }

    void RequestIfNeeded(IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail);

    DateTime GetLastRequestTime();

    /// <summary>Removes the result and all callbacks.</summary>
    void Reset();
}

/// <summary>
/// Manages one kind of data from the server. It remembers the last answer and when that becomes outdated, accepts messages with the same
/// type of data, and creates an answer if there is no server. Callers that ask while a request is running share its answer.
/// </summary>
public abstract class ServerStateHandle<T> : IServerStateHandle
{
    private readonly TimeSpan _refreshInterval;
    private DataRequestHandle<T> _handle = new();
    private DateTime _lastRefresh;
    private TimedTask _offlineAnswer;

    /// <param name="refreshInterval">How long a result is used. By default it is only used until the clock has advanced.</param>
    protected ServerStateHandle(ServerModelContext context, TimeSpan refreshInterval = default, bool takesPushes = true)
    {
        Context = context;
        _refreshInterval = refreshInterval;
        if (takesPushes)
            context.Pushes.Register<T>(OnServerDataReceived);
    }

    public event Action<T>? OnDataChangeEvent;

    public bool IsLoaded => _handle.RequestState == RequestState.Finished;

    public bool IsInProgress => _handle.RequestState == RequestState.InProgress;

    public bool IsFailed => _handle.RequestState == RequestState.Failed;

    public bool IsDataAvailable => IsLoaded && !IsRequestNeeded();

    protected ServerModelContext Context { get; }

    public bool IsRequestNeeded() =>
        _handle.RequestState is RequestState.Invalid or RequestState.Failed || _lastRefresh + _refreshInterval < Context.Now;

    public void RequestIfNeeded(IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail)
    {
        if (IsDataAvailable)
            activity?.Complete();
        else
            RequestAlways(activity, onFail);
    }

    public void RequestIfNeeded(Action? onSuccess, Action<PallmereErrorCode>? onFail) => RequestIfNeeded(_ => onSuccess?.Invoke(), onFail);

    public void RequestIfNeeded(Action<T> onSuccess, Action<PallmereErrorCode>? onFail)
    {
        if (IsDataAvailable)
            onSuccess(_handle.Result);
        else
            RequestAlways(onSuccess, onFail);
    }

    public void RequestAlways(IStateChartDoActivity? activity, Action<PallmereErrorCode>? onFail)
    {
        _handle.Activity = activity;
        _handle.Failed += onFail;
        RequestDataInternal();
    }

    public void RequestAlways(Action<T> onSuccess, Action<PallmereErrorCode>? onFail)
    {
        _handle.Completed += onSuccess;
        _handle.Failed += onFail;
        RequestDataInternal();
    }

    public T Get() => IsLoaded
        ? _handle.Result
        : throw new ServerModelException($"Cannot get data for {GetType().Name}, because the request state is: {_handle.RequestState}");

    public DateTime GetLastRequestTime() => _lastRefresh;

    public void Reset()
    {
        Context.TimedTaskService.RemoveTask(ref _offlineAnswer);
        _handle = new DataRequestHandle<T>();
    }

    /// <summary>Lets a developer test a lost connection without a server.</summary>
    public void SimulateTimeout(float delay, Action<PallmereErrorCode>? onFail)
    {
        if (!Context.IsOfflineMode || IsInProgress)
            return;
        _handle.Failed += onFail;
        Begin();
        After(delay, () => OnServerErrorReceived(PallmereErrorCode.NO_INTERNET_CONNECTION));
    }

    protected abstract IServerRequest CreateServerRequest();

    protected abstract T CreateDummyData();

    /// <summary>Creates the action that the server would send with the answer.</summary>
    protected virtual IMultiplayerAction? CreateDummyResponseAction(T dummyResponse) => null;

    protected virtual void OnServerUpdateReceived() { }

    private void RequestDataInternal()
    {
        if (IsInProgress)
            return;
        Begin();
        if (Context.IsOfflineMode)
            After(ServerModelContext.OfflineDelay, FakeOfflineResponse);
        else
            Context.RequestService.RequestData<T>(CreateServerRequest(), OnServerDataReceived, OnServerErrorReceived);
    }

    private void Begin()
    {
        _lastRefresh = Context.Now;
        _handle.RequestState = RequestState.InProgress;
    }

    private void After(float delay, Action answer)
    {
        // If this task and the one that resets the handle run in the same frame, this one can no longer be removed.
        var asking = _handle;
        _offlineAnswer = Context.TimedTaskService.AddTask(delay, _ =>
        {
            if (_handle == asking)
                answer();
        });
    }

    private void FakeOfflineResponse()
    {
        T data;
        IMultiplayerAction? action;
        try
        {
            data = CreateDummyData();
            action = CreateDummyResponseAction(data);
        }
        catch (Exception exception)
        {
            CoreLogger.Warning(PallmereClientLoggerCategory.PallmereClient_Network, $"{GetType().Name} has no offline answer: {exception}");
            OnServerErrorReceived(PallmereErrorCode.UNKNOWN);
            return;
        }

        if (action == null || Context.ZoneSimulationService.ExecuteServerAction(action))
            OnServerDataReceived(data);
        else
            OnServerErrorReceived(PallmereErrorCode.ZONE_SIMULATION_ERROR);
    }

    private void OnServerDataReceived(T data)
    {
        if (IsLoaded && EqualityComparer<T>.Default.Equals(data, _handle.Result))
            return;
        _handle.Result = data;
        OnServerUpdateReceived();
        OnDataChangeEvent?.Invoke(data);
    }

    private void OnServerErrorReceived(PallmereErrorCode code)
    {
        if (CreateServerRequest() is FarmChangeRequest)
            Context.MessageHub.Publish(ShowNotificationTextEvent.TryAgainLater());
        _handle.RaiseError(code);
    }
}
