/*
 * Collects callbacks for the three outcomes of a frame and runs them when the socket service
 * raises an outcome. Registering returns the same object, so calls can be chained, and raising an
 * outcome uses up its callbacks.
 */
namespace Pallmere.Backend.Network;

/// <summary>Reports what happened to a frame that was sent. If the server never answers, nothing is reported.</summary>
public interface IStompMessagePromises
{
    IStompMessagePromises OnSent(Action<bool> callback);
    IStompMessagePromises OnSuccess(Action<IStompMessage> callback);
    IStompMessagePromises OnError(Action<IStompMessage> callback);
}

internal sealed class StompMessagePromises : IStompMessagePromises
{
    private Action<bool>? _sent;
    private Action<IStompMessage>? _success;
    private Action<IStompMessage>? _error;

    public IStompMessagePromises OnSent(Action<bool> callback) => Add(ref _sent, callback);

    public IStompMessagePromises OnSuccess(Action<IStompMessage> callback) => Add(ref _success, callback);

    public IStompMessagePromises OnError(Action<IStompMessage> callback) => Add(ref _error, callback);

    public void RaiseSent(bool wasSent) => Raise(ref _sent, wasSent);

    public void RaiseSuccess(IStompMessage frame) => Raise(ref _success, frame);

    public void RaiseError(IStompMessage frame) => Raise(ref _error, frame);

    /// <summary>
    /// The field is emptied before the callbacks run, so each registration is called at most once,
    /// even if the outcome is raised again. A callback added after that isn't told of the past
    /// outcome.
    /// </summary>
    private static void Raise<T>(ref Action<T>? callbacks, T value) => Interlocked.Exchange(ref callbacks, null)?.Invoke(value);

    private StompMessagePromises Add<T>(ref Action<T>? callbacks, Action<T> callback)
    {
        // Callbacks of one outcome run in the order in which they were added.
        callbacks += callback;
        return this;
    }
}
