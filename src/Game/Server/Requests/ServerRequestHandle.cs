namespace Pallmere.Game.Server;

public interface IServerRequestHandle
{
    ServerRequestHandle.RequestState State { get; }
}

/// <summary>A request in the queue.</summary>
public sealed class ServerRequestHandle : IServerRequestHandle
{
    private static int _idCounter;

    public ServerRequestHandle(IServerRequest serverRequest, Action? onSuccess, Action<PallmereErrorCode>? onFail)
    {
        ServerRequest = serverRequest ?? throw new ArgumentException("Server request cannot be null");
        OnSuccess = onSuccess;
        OnFail = onFail;
    }

    /// <param name="executeRequestAction">Sends the request, instead of the service's usual method.</param>
    public ServerRequestHandle(
        IServerRequest serverRequest, Action<PallmereErrorCode>? onFail, Action<ServerRequestHandle> executeRequestAction)
        : this(serverRequest, onSuccess: null, onFail) =>
        ExecuteRequestAction = executeRequestAction;

    public enum RequestState
    {
        Queued = 0,
        WaitingForResponse = 1,
        Success = 2,
        Fail = 3,

        /// <summary>Set by the owner of the handle. The request is no longer sent, and no callback is called.</summary>
        Aborted = 4,
    }

    public int Id { get; } = ++_idCounter;

    public IServerRequest ServerRequest { get; }

    public bool IsChange => ServerRequest is ChangeRequest;

    public Action<ServerRequestHandle>? ExecuteRequestAction { get; }

    public Action? OnSuccess { get; }

    public Action<PallmereErrorCode>? OnFail { get; }

    public RequestState State { get; set; }

    public bool IsAborted => State == RequestState.Aborted;

    public override string ToString() => $"Id: {Id}, ServerRequest: {ServerRequest.GetType().Name}, State: {State}";
}
