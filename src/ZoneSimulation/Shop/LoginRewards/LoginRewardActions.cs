/*
 * Lets the player open the login calendar, claim its current reward and claim a milestone. Each
 * action passes the call to the calendar or milestone logic, which does the checks and changes the
 * state, so the structs hold no rules of their own.
 */
namespace Modules.ZoneSimulation.Actions.LoginReward;

public struct ZoneOpenLoginRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.LoginReward;
    public readonly string FeatureSubType => "open";

    /// <summary>
    /// Opening again is harmless: the calendar is started only if it has no entries yet or the run
    /// was broken by a missed day before a paid entry.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.LoginRewardCalendarLogic.OpenLoginReward();
}

public struct ZoneLoginRewardClaimCurrentRewardAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.LoginReward;
    public readonly string FeatureSubType => "claim";

    /// <summary>
    /// Carries no day, because the logic works out the entry from the time and the last claim. A
    /// second claim on the same day is refused.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.LoginRewardCalendarLogic.ClaimCurrentReward();
}

public struct ZoneLoginRewardClaimMilestoneAction : ISinglePlayerAction, IEntityReference
{
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.LoginReward;
    public readonly string FeatureSubType => "claim_milestone";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.LoginRewardMilestonesLogic.ClaimMilestoneReward(Id);
}
