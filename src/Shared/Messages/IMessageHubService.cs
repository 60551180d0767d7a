namespace Modules.Services.MessageHub;

/// <summary>The game's message hub. It can also publish messages later and deliver them only once.</summary>
public interface IMessageHubService : Com.Tarvosk.Core.Frontend.MessageHub.IMessageHubService
{
    /// <summary>Publishes in the next late update. If several messages wait for it, the newest is published first.</summary>
    void PublishDeferred<T>(T message) where T : IMessage;

    /// <summary>Subscribes to the next message only.</summary>
    void SubscribeOnce<T>(Action<T> callback, object? subscriber = null) where T : IMessage;
}
