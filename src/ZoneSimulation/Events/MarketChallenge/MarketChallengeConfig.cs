/*
 * Holds the settings of the market challenge: one round of milestones, the grand prizes and the
 * ranking rewards.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
[StandaloneConfig]
public class ZoneMarketChallengeEventConfig
{
    public EntityId EventContainerId;
    public uint GrandPrizeMilestoneCount;
    /// <summary>
    /// Must not be empty, as the last requirement is the length of a round.
    /// </summary>
    public List<ZoneMilestoneEntryConfig> MilestoneRewards;
    public ZoneIntData GrandPrize;
    public ZoneIntData RepeatedGrandPrize;
    public List<ZoneEventRankingRewardRangeConfig> NormalRankingRewardRanges;
    public int RankingBracketSize;
}
