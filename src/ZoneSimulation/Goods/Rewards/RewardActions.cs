/*
 * Player actions that accept a waiting reward or mark the waiting rewards as seen; both pass
 * straight on to the reward overview logic, which makes the checks and changes the state.
 */
namespace Modules.ZoneSimulation.Actions;

public struct ZoneAcceptedRewardAction : ISinglePlayerAction
{
    public required Key ZoneType;
    public required int Amount;

    /// <summary>The level of the reward; 0 stands for the highest one.</summary>
    public int RewardLevel;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rewards;
    public readonly string FeatureSubType => "accept";

    /// <summary>
    /// An unset RewardLevel is 0, which CollectReward resolves to the highest level. It throws for
    /// rewards that are placed in the build mode.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.RewardOverviewLogic.CollectReward(ZoneType, Amount, RewardLevel);
}

public struct ZoneMarkAllRewardsAsSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.Rewards;
    public readonly string FeatureSubType => "";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.RewardOverviewLogic.MarkAllRewardsAsSeen();
}
