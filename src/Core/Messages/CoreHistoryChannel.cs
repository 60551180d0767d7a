namespace Com.Tarvosk.Core.Frontend.MessageHub;

/// <summary>A channel that remembers its messages, including those that were published while it was muted.</summary>
[Spare]
public sealed class CoreHistoryChannel(IMessageHubService? messageHub = null) : CoreDefaultChannel(messageHub), IHistoryChannel
{
    private readonly Dictionary<Type, object> _publishedMessages = [];

    public override void Publish<T>(T message)
    {
        if (!_publishedMessages.TryGetValue(typeof(T), out var messages))
            _publishedMessages.Add(typeof(T), messages = new List<T>());
        ((List<T>)messages).Add(message);
        base.Publish(message);
    }

    public void SubscribeWithHistory<T>(Action<T> callback, object? subscriber = null) where T : IMessage
    {
        if (_publishedMessages.TryGetValue(typeof(T), out var messages))
        {
            foreach (var message in ((List<T>)messages).ToArray())
                callback(message);
        }
        Subscribe(callback, subscriber);
    }

    public void ClearHistory() => _publishedMessages.Clear();
}
