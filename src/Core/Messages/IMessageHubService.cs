namespace Com.Tarvosk.Core.Frontend.MessageHub;

/// <summary>
/// Several numbered channels that act as one. Messages are published on all of them; subscriptions go to the main channel, number 0.
/// </summary>
public interface IMessageHubService : IMessageChannel
{
    void Subscribe<T>(Action<T> callback, int channel, object? subscriber = null) where T : IMessage;
    void WatchAll(Action<IMessage> callback, int channel, object? watcher = null);
    void UnsubscribeAllFromOneChannel(object subscriber, int channel);
    void UnWatchAllFromOneChannel(object watcher, int channel);
    void Publish<T>(T message, int channel) where T : IMessage;

    /// <returns>The channel's number.</returns>
    int RegisterChannel(IMessageChannel channel);

    /// <returns>A number that no channel has or will get.</returns>
    int GetNextUniqueId();
}
