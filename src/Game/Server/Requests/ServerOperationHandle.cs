namespace Pallmere.Game.Server;

/// <summary>A handle whose request has arguments. Those of the request under way stay, also for an offline answer.</summary>
public abstract class ServerOperationHandle<TRequest,
    T>(ServerModelContext context, TimeSpan refreshInterval = default, bool takesPushes = true)
    : ServerStateHandle<T>(context, refreshInterval, takesPushes)
    where TRequest : class, IServerRequest
{
    protected TRequest Request { get; private set; } = null!;

    /// <summary>Sets what the next request asks.</summary>
    public ServerStateHandle<T> With(TRequest request)
    {
        if (!IsInProgress)
            Request = request;
        return this;
    }

    /// <summary>For what is paid for: it doesn't join a request under way, but fails.</summary>
    public void RequestAlone(TRequest request, Action? onSuccess, Action<PallmereErrorCode>? onFail)
    {
        if (IsInProgress)
            onFail?.Invoke(PallmereErrorCode.NOT_ALLOWED);
        else
            With(request).RequestIfNeeded(onSuccess, onFail);
    }

    protected sealed override IServerRequest CreateServerRequest() => Request;
}
