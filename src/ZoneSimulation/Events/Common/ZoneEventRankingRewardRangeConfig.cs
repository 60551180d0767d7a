/*
 * Pairs a player amount with rewards and conditional fallbacks as plain JSON data.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public class ZoneEventRankingRewardRangeConfig
{
    public int PlayerAmount;
    public List<ZoneIntData> Rewards;
    public List<ZoneConditionalRewardConfig> RewardFallbacks;
}
