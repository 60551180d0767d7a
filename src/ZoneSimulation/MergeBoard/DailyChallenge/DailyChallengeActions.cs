/*
 * Wraps two daily challenge requests, starting a new challenge and claiming the final reward, as
 * actions that can be run on a zone. Each holds no rules itself and passes its own ExecutionTime
 * to the daily challenge logic.
 */
namespace Modules.ZoneSimulation.Actions.DailyChallenge;

public struct ZoneDailyChallengeStartNewDailyChallengeAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.DailyChallenge;
    public readonly string FeatureSubType => "activate";

    /// <summary>
    /// Using the action's time instead of the clock means that the outcome doesn't depend on when
    /// the action is run.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.DailyChallengeLogic.StartNewDailyChallenge(ExecutionTime);
}

public struct ZoneDailyChallengeClaimDailyRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.DailyChallenge;
    public readonly string FeatureSubType => "activate";

    /// <summary>
    /// Whether the reward may be claimed is left to the logic, which gets the action's time as now.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.DailyChallengeLogic.ClaimDailyChallengeFinalReward(ExecutionTime);
}
