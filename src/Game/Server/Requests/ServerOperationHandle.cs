namespace Pallmere.Game.Server;

/// <summary>
/// A handle whose request has arguments. They don't change while the request is running, and are also used for an offline answer.
/// </summary>
public abstract class ServerOperationHandle<TRequest, T>(
    ServerModelContext context, TimeSpan refreshInterval = default, bool takesPushes = true)
    : ServerStateHandle<T>(context, refreshInterval, takesPushes)
    where TRequest : class, IServerRequest
{
    protected TRequest Request { get; private set; } = null!;

    /// <summary>Sets the next request.</summary>
    public ServerStateHandle<T> With(TRequest request)
    {
        if (!IsInProgress)
            Request = request;
        return this;
    }

    /// <summary>
    /// Sends a request for something that the player pays for. If another request is running, it fails instead of sharing that request's
    /// answer.
    /// </summary>
    public void RequestAlone(TRequest request, Action? onSuccess, Action<PallmereErrorCode>? onFail)
    {
        if (!IsInProgress)
        {
            With(request).RequestIfNeeded(onSuccess, onFail);
            return;
        }

        Context.MessageHub.Publish(ShowNotificationTextEvent.TryAgainLater());
        onFail?.Invoke(PallmereErrorCode.NOT_ALLOWED);
    }

    protected sealed override IServerRequest CreateServerRequest() => Request;
}
