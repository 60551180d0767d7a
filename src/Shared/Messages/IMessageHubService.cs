namespace Modules.Services.MessageHub;

/// <summary>The game's hub: the core's, and messages that go out later or come only once.</summary>
public interface IMessageHubService : Com.Tarvosk.Core.Frontend.MessageHub.IMessageHubService
{
    /// <summary>Publishes in the next late update. What waits for the same one goes out newest first.</summary>
    void PublishDeferred<T>(T message) where T : IMessage;

    /// <summary>Drops the subscription before it calls back with the first message.</summary>
    void SubscribeOnce<T>(Action<T> callback, object? subscriber = null) where T : IMessage;
}
