namespace Modules.Services.MessageHub;

public static class MessageHubExtension
{
    /// <summary>Takes back all subscriptions of one that may be destroyed when the hub has stopped already, and has none left.</summary>
    public static void Forget(this Com.Tarvosk.Core.Frontend.MessageHub.IMessageHubService? hub, object subscriber)
    {
        if (hub is not IBaseService { IsActive: false })
            hub?.UnsubscribeAll(subscriber);
    }
}
