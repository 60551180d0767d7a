namespace Pallmere.Game.Social;

public sealed class GuildRankingConfig : ConfiguredAsset
{
    /// <summary>The colours of the first rows.</summary>
    public required Color[] RankingColors { get; init; }
}
