namespace Modules.Services.MessageHub;

public static class MessageHubExtension
{
    /// <summary>Removes all subscriptions of an object that may be destroyed after the hub has stopped.</summary>
    public static void Forget(this Com.Tarvosk.Core.Frontend.MessageHub.IMessageHubService? hub, object subscriber)
    {
        if (hub is not IBaseService { IsActive: false })
            hub?.UnsubscribeAll(subscriber);
    }
}
