/*
 * Passes requests of type T to the request service and keeps each one's callbacks and activity
 * with it until the answer comes. Execute puts a request into the waiting slot, and
 * TrySendNextRequest moves it to the running slot once that is free. A success sends the waiting
 * request, whereas a failure empties both slots.
 */
namespace Pallmere.Game.Server;

/// <summary>Sends requests of one kind one after the other. While one is running, at most one other waits.</summary>
[Spare]
public sealed class ServerActionHandle<T>(bool isOfflineMode, IServerRequestService requestService, ITimedTaskService timedTaskService)
    where T : class, IServerRequest
{
    private Request? _runningRequest;
    private Request? _queuedRequest;

    /// <summary>The code of the last failure.</summary>
    public PallmereErrorCode ErrorCode { get; private set; }

    public T? GetQueuedAction() => _queuedRequest?.Action;

    /// <param name="activity">The activity that is completed whatever the result is, unless a later request replaces this one in the
    /// queue.</param>
    public void Execute(
        T action, IStateChartDoActivity? activity, Action<T>? onSuccess, Action<PallmereErrorCode>? onFail, bool overrideQueuedAction)
    {
        // A refused request gets neither callback; only its activity is completed. With A running
        // and B waiting, C is refused, or takes B's place if overrideQueuedAction is true.
        if (_queuedRequest != null && !overrideQueuedAction)
        {
            LogError($"Cannot execute action: {typeof(T).Name}, because there is already one request queued");
            activity?.Complete();
            return;
        }

        if (onFail == null)
            LogError($"Cannot execute action: {typeof(T).Name}, because there is no fail callback defined");
        _queuedRequest = new Request(action, activity, onSuccess, onFail);
        TrySendNextRequest();
    }

    private static void LogError(string message) => CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Network, message);

    private void TrySendNextRequest()
    {
        if (_runningRequest != null || _queuedRequest is not { } next)
            return;
        _runningRequest = next;
        _queuedRequest = null;
        // Offline, the service isn't asked: the request succeeds after OfflineDelay, which is 1
        // second.
        if (isOfflineMode)
            timedTaskService.AddTask(ServerModelContext.OfflineDelay, _ => OnSuccess(next));
        else
            requestService.Request(next.Action, () => OnSuccess(next), code => OnFail(next, code));
    }

    private void OnSuccess(Request request)
    {
        // The running slot is still taken during the callback, so a request that the callback
        // makes with Execute waits until TrySendNextRequest below.
        request.OnSuccess?.Invoke(request.Action);
        request.Activity?.Complete();
        _runningRequest = null;
        TrySendNextRequest();
    }

    private void OnFail(Request request, PallmereErrorCode code)
    {
        // Both slots are emptied before the callback, so a request that the callback makes is
        // passed on at once.
        _runningRequest = null;
        _queuedRequest = null;
        if (code == PallmereErrorCode.UNKNOWN)
            throw new ServerModelException("Unknown server error happened");
        ErrorCode = code;
        request.OnFailCallback?.Invoke(code);
        request.Activity?.Complete();
    }

    private sealed record Request(
        T Action, IStateChartDoActivity? Activity, Action<T>? OnSuccess, Action<PallmereErrorCode>? OnFailCallback);
}
