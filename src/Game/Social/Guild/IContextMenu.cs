namespace Pallmere.Game.Social;

/// <summary>What can be done with another player or guild, beside its row in a list.</summary>
public interface IContextMenu
{
    bool IsShown { get; }

    void ShowForPlayer(int playerId, Rectangle row);

    void ShowForGuild(long guildId, Rectangle row);

    void Hide();
}
