/*
 * Exchanges rewards for substitutes where a condition applies; executionTime is the moment for
 * which owned goods are counted.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneConditionalRewardInfo
{
    List<ZoneIntData> GetRewardsOrConditionalRewards(
        List<ZoneIntData> rewards, List<ZoneConditionalRewardConfig>? conditionalConfigs, DateTime executionTime);
}
