namespace Pallmere.Game.Server;

/// <summary>All that the server sends at the start of a session.</summary>
public sealed class RespGetInitialData
{
    /// <summary>By <see cref="GameStateContainerIds"/>.</summary>
    public Dictionary<string, string> ContainerIdToJson = [];
    public long ServerMillisecondsSinceEpoch;
    public long GuildId;
    public FeatureFlagsInfo FeatureFlagsInfo;
    public EventTimesInfo EventTimesInfo;

    /// <summary>Goes back with every batch of actions.</summary>
    public long ValidationSessionId;
}
