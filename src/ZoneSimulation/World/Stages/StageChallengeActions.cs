/*
 * Player actions that claim the reward of one challenge or the final reward. ExecuteOn only
 * forwards to StageChallengeLogic, which has to decide whether the claim is allowed.
 */
namespace Modules.ZoneSimulation.Actions.StageChallenge;

public struct ZoneStageChallengeClaimChallengeRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    /// <summary>
    /// The only input: the amount and kind of the reward aren't part of the action, so the logic
    /// determines them from this key.
    /// </summary>
    public required Key ChallengeKey;

    public readonly MainFeature FeatureMainType => MainFeature.StageChallenge;
    public readonly string FeatureSubType => "claimChallengeReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageChallengeLogic.ClaimChallengeReward(ChallengeKey);
}

public struct ZoneStageChallengeClaimFinalRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.StageChallenge;
    public readonly string FeatureSubType => "claimFinalReward";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.StageChallengeLogic.ClaimFinalReward();
}
