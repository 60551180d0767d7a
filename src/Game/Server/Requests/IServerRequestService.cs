namespace Pallmere.Game.Server;

/// <summary>
/// Sends requests that aren't actions in the game, one at a time. The actions in an answer are carried out first, then its data are
/// published, and after that the callback is called.
/// </summary>
public interface IServerRequestService : IBaseService
{
    /// <summary>Whether the farm may differ from the server's. Nothing is requested until it has been loaded again.</summary>
    bool IsFarmOutdated { get; }

    /// <summary>Requests data. After a lost connection the request is repeated until it succeeds, unless it changes something.</summary>
    ServerRequestHandle RequestData<T>(IServerRequest request, Action<T> onSuccess, Action<PallmereErrorCode>? onFailedCallback);

    void SetInitialGuildId(long guildId);

    IServerRequestHandle Request(IServerRequest request, Action? onSuccess, Action<PallmereErrorCode>? onFail);

    /// <summary>Removes all waiting and current requests without calling their callbacks.</summary>
    void ClearPendingActions();

    /// <summary>
    /// Loads the farm again because it may differ from the server's. The player goes on until the server has received all work and answers.
    /// </summary>
    void LoadFarmAgain();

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
