namespace Com.Tarvosk.Core.Frontend.MessageHub;

public class CoreDefaultChannel : Channel
{
    private readonly CallbackMap<Action<IMessage>> _watchers = new();
    private CallbackMap?[] _subscribers = [];
    private int _muteCount;

    public CoreDefaultChannel(IMessageHubService? messageHub = null) => Id = messageHub?.RegisterChannel(this) ?? 0;

    public override bool IsMuted => _muteCount > 0;

    public override void Subscribe<T>(Action<T> callback, object? subscriber = null)
    {
        if (SubscribersOf<T>() is { } subscribers)
        {
            subscribers.Add(callback, subscriber);
            return;
        }
        subscribers = new CallbackMap<Action<T>>();
        subscribers.Add(callback, subscriber);
        if (MessageType<T>.Index >= _subscribers.Length)
            Array.Resize(ref _subscribers, MessageType<T>.Index + 1);
        _subscribers[MessageType<T>.Index] = subscribers;
    }

    public override void Unsubscribe<T>(Action<T> callback, object? subscriber = null)
    {
        var key = CallbackMap<Action<T>>.KeyOf(callback, subscriber);
        if (SubscribersOf<T>() is not { } subscribers)
            return;
        subscribers.Remove(callback, key);
        if (subscribers.IsEmpty)
            _subscribers[MessageType<T>.Index] = null;
    }

    public override void UnsubscribeAll(object subscriber)
    {
        foreach (var subscribers in _subscribers)
            subscribers?.RemoveSubscriber(subscriber);
    }

    public override void UnsubscribeAll() => ClearAllChannelSubscriptions();

    public override void ClearAllChannelSubscriptions() => Array.Clear(_subscribers);

    public override void WatchAll(Action<IMessage> callback, object? watcher = null) => _watchers.Add(callback, watcher);

    public override void UnWatch(Action<IMessage> callback, object? watcher = null) => _watchers.Remove(callback, watcher);

    public override void UnWatchAll(object watcher) => _watchers.RemoveSubscriber(watcher);

    public override void Publish<T>(T message)
    {
        if (IsMuted)
            return;
        List<Exception>? errors = null;
        if (SubscribersOf<T>() is { } subscribers)
            Call(subscribers, message, ref errors);
        if (!_watchers.IsEmpty)
            Call<IMessage>(_watchers, message, ref errors);
        if (errors != null)
            Log(errors, message);
    }

    public override void Mute() => _muteCount++;

    public override void Unmute() => _muteCount = Math.Max(0, _muteCount - 1);

    // Entering a guard for each subscriber would cost more than the calls, so one guard is entered again after an error.
    private static void Call<T>(CallbackMap<Action<T>> subscribers, T message, ref List<Exception>? errors)
    {
        var snapshot = subscribers.Snapshot;
        var next = 0;
        while (next < snapshot.Length)
        {
            try
            {
                while (next < snapshot.Length)
                {
                    var subscriber = snapshot[next++];
                    if (subscriber.Single is { } callback)
                        callback(message);
                    else
                        CallEach(subscriber.Callbacks, message, ref errors);
                }
            }
            catch (Exception error)
            {
                (errors ??= []).Add(error);
            }
        }
    }

    private static void CallEach<T>(Action<T>[] callbacks, T message, ref List<Exception>? errors)
    {
        foreach (var callback in callbacks)
        {
            try
            {
                callback(message);
            }
            catch (Exception error)
            {
                (errors ??= []).Add(error);
            }
        }
    }

    private static void Log(List<Exception> errors, object message)
    {
        foreach (var error in errors)
            CoreLogger.Exception(CoreLoggerMessageBus.MessageBus_General, error, message);
    }

    private CallbackMap<Action<T>>? SubscribersOf<T>()
    {
        var subscribers = _subscribers;
        var index = MessageType<T>.Index;
        return index < subscribers.Length ? (CallbackMap<Action<T>>?)subscribers[index] : null;
    }
}
