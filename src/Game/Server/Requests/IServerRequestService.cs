namespace Pallmere.Game.Server;

/// <summary>
/// Sends the requests that are no zone actions, one at a time. An answer's zone actions run first, then its data is handed out, and
/// only then is the caller called back.
/// </summary>
public interface IServerRequestService : IBaseService
{
    /// <summary>Is repeated after a lost connection, as often as it takes.</summary>
    ServerRequestHandle RequestData<T>(IServerRequest request, Action<T> onSuccess, Action<PallmereErrorCode>? onFailedCallback);

    void SetInitialGuildId(long guildId);

    IServerRequestHandle Request(IServerRequest request, Action? onSuccess, Action<PallmereErrorCode>? onFail);

    /// <summary>Drops what waits and what is under way, without calling anybody back.</summary>
    void ClearPendingActions();

    void PurgeServerModel();

    bool HasQueuedServerRequests();

    void CleanUpAbortedRequests();

    void SendNextRequest();

    void RequestLeaveGuild(LeaveGuildRequest request, Action? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback);

    void RequestJoinGuild(
        JoinGuildRequest request, Action<GuildDetailsInfo>? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback);

    void RequestKickPlayerFromGuild(
        KickFromGuildRequest request, Action<GuildDetailsInfo>? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback);

    void RequestPlayerMemberRoleChange(
        PlayerMemberRoleChangeRequest request, Action<GuildDetailsInfo>? onSuccessCallback, Action<PallmereErrorCode>? onFailedCallback);
}
