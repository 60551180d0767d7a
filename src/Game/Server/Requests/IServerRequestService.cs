namespace Pallmere.Game.Server;

/// <summary>Sends the requests that are no zone actions, one at a time.</summary>
public interface IServerRequestService : IBaseService
{
    void SetInitialGuildId(long guildId);

    void ClearPendingActions();

    void PurgeServerModel();
}
