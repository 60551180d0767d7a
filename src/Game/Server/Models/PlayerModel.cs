namespace Pallmere.Game.Server;

public interface IPlayerInfo
{
    /// <summary>The player's id, or -1 without a session.</summary>
    int PlayerId { get; }
}

internal sealed class PlayerModel(INetworkService network) : IPlayerInfo
{
    public int PlayerId => network.SessionInfo?.AccountId ?? -1;
}
