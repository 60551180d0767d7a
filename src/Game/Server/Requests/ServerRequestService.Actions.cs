/*
 * Puts changes to the player's guild into the queue that the other requests also use. Each handle
 * brings its own sending method, which TrySend calls when its turn comes, and the answer returns
 * through OnAnswer or OnFailure. After a success, the guild model is updated before the caller's
 * callback runs, and GuildUpdatedEvent is published last.
 */
namespace Pallmere.Game.Server;

// This part sends requests that change something on the server. They are never repeated.
public sealed partial class ServerRequestService
{
    private IGuildModel Guild => State.ServerModel.GuildModel;

    public void RequestLeaveGuild(LeaveGuildRequest request, Action? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback)
    {
        Enqueue(CreateActionHandleDeprecated(request, OnLeft, onFailedCallback));

        void OnLeft()
        {
            Guild.ResetGuildInfo();
            onSuccessCallback?.Invoke();
            MessageHub.Publish(new GuildUpdatedEvent(default));
        }
    }

    public void RequestJoinGuild(
        JoinGuildRequest request, Action<GuildDetailsInfo>? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback) =>
        RequestGuildChange(request, onSuccessCallback, onFailedCallback);

    public void RequestKickPlayerFromGuild(
        KickFromGuildRequest request, Action<GuildDetailsInfo>? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback) =>
        RequestGuildChange(request, onSuccessCallback, onFailedCallback);

    public void RequestPlayerMemberRoleChange(
        PlayerMemberRoleChangeRequest request, Action<GuildDetailsInfo>? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback) =>
        RequestGuildChange(request, onSuccessCallback, onFailedCallback);

    private void RequestGuildChange(IServerRequest request, Action<GuildDetailsInfo>? onSuccess, Action<PallmereErrorCode>? onFail)
    {
        Enqueue(CreateActionHandleDeprecated<GuildDetailsInfo>(request, OnChanged, onFail));

        void OnChanged(GuildDetailsInfo details)
        {
            // The model keeps only the Guild of the answer, while the caller receives the whole
            // details.
            Guild.CurrentGuildInfo = details.Guild;
            onSuccess?.Invoke(details);
            MessageHub.Publish(new GuildUpdatedEvent(details.Guild));
        }
    }

    /// <summary>
    /// The success action reaches OnAnswer through the lambda, so the handle's own OnSuccess stays
    /// null. The lambda gets the handle as a parameter because the handle doesn't exist yet when
    /// the lambda is created.
    /// </summary>
    private ServerRequestHandle CreateActionHandleDeprecated(IServerRequest request, Action onSuccess, Action<PallmereErrorCode>? onFail) =>
        new(request, onFail, handle =>
        {
            // Offline, the channel calls OnFailure before RequestAction returns, so the failure is
            // published before the event below.
            State.Channel.RequestAction(request, () => OnAnswer(handle, onSuccess), code => OnFailure(handle, code));
            MessageHub.Publish(new ServerActionRequestSentEvent(request));
        });

    private ServerRequestHandle CreateActionHandleDeprecated<T>(
        IServerRequest request, Action<T> onSuccess, Action<PallmereErrorCode>? onFail) =>
        new(request, onFail, handle =>
        {
            // A lost connection leads to OnFailure, not to PutBack as in RequestData, because the
            // server may already have made the change.
            PostForData(handle, request, onSuccess, code => OnFailure(handle, code));
            MessageHub.Publish(new ServerActionRequestSentEvent(request));
        });
}
