/*
 * Splits a reward at the ownership limit: pieces that still fit are kept, and the excess becomes
 * the configured substitute. Rewards without a matching config pass through unchanged and in
 * order.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

/// <summary>Replaces the part of a reward that would give the player more of a building than anybody may own.</summary>
public sealed class ZoneConditionalRewardLogic(IZoneLocator locator) : ZoneLogic(locator), IZoneConditionalRewardInfo
{
    public List<ZoneIntData> GetRewardsOrConditionalRewards(
        List<ZoneIntData> rewards, List<ZoneConditionalRewardConfig>? conditionalConfigs, DateTime executionTime)
    {
        // Hands back the caller's own list here, whereas the path below builds a new one.
        if (conditionalConfigs is null or [])
            return rewards;

        var result = new List<ZoneIntData>();
        foreach (var reward in rewards)
        {
            // The first config for the type wins; later ones for the same type have no effect.
            if (conditionalConfigs.TryFindIndex(config => config.OriginalReward == reward.ZoneType, out var index))
                result.AddRange(Substitute(reward, conditionalConfigs[index], executionTime));
            else
                result.Add(reward);
        }

        return result;
    }

    private IEnumerable<ZoneIntData> Substitute(ZoneIntData reward, ZoneConditionalRewardConfig config, DateTime time)
    {
        if (config.Condition != RewardCondition.MaxAmount)
            throw Refusal($"Unhandled Condition type {config.Condition}");

        // Owning 3 with a reward of 4 and a limit of 5 gives an excess of 2, so two are exchanged
        // and two kept. The outer Min matters if the player is already over the limit: owning 9
        // would give 8, but only the 4 rewarded can be exchanged.
        var excess = Math.Min(Math.Max(0, CountOwned(reward.ZoneType, time) + reward.Value - config.ConditionValue), reward.Value);
        if (excess > 0)
            yield return config.ConditionalReward with { Value = excess * config.ConditionalReward.Value };

        if (reward.Value > excess)
            yield return reward with { Value = reward.Value - excess };
    }

    /// <summary>
    /// Adds pieces still in the inventory to those placed on the home stage, since both count
    /// towards the limit.
    /// </summary>
    private int CountOwned(Key building, DateTime time) =>
        ZoneKeyLookUp.IsInGroup(building, Group.Buildings)
            ? Locator.ItemLogic.GetAmount(building, time)
                + Locator.EntityQuery.GetAll(Include.PlayerPlaced, EntityIdConstants.HomeStage, building).Count()
            : throw Refusal($"Unimplemented rewardType {NameOf(building)}");
}
