namespace Pallmere.Game.Server;

/// <summary>Everything that the server sends at the beginning of a session.</summary>
public sealed class RespGetInitialData
{
    /// <summary>The parts of the player's state as JSON, by their <see cref="GameStateContainerIds"/>.</summary>
    public Dictionary<string, string> ContainerIdToJson = [];
    public long ServerMillisecondsSinceEpoch;
    public long GuildId;
    public FeatureFlagsInfo FeatureFlagsInfo;
    public EventTimesInfo EventTimesInfo;

    /// <summary>An id that is sent back with every batch of actions.</summary>
    public long ValidationSessionId;
}
