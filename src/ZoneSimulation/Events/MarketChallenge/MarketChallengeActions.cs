/*
 * Wraps commands of the market challenge as actions. ExecuteOn passes the parameters, if there are
 * any, to MarketChallengeLogic, which does the checks and changes the state, so a refusal there
 * comes out of ExecuteOn. The feature type and subtype only label the action.
 */
namespace Modules.ZoneSimulation.Actions.MarketChallenge;

public struct ZoneParticipateOnMarketChallengeEventAction : ISinglePlayerAction
{
    /// <summary>
    /// Must be above zero, because HasActiveEvent takes any other id for no event.
    /// </summary>
    public required long EventId;
    public required DateTime StartTime;
    public required DateTime EndTime;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MarketChallengeEvent;
    public readonly string FeatureSubType => "participate";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MarketChallengeLogic.ParticipateOnEvent(EventId, StartTime, EndTime);
}

/// <summary>
/// Replaces both dates without a check, so an end at or before the current time stops further
/// progress from counting.
/// </summary>
public struct ZoneUpdateMarketChallengeEventTimesAction : ISinglePlayerAction
{
    public required DateTime StartTime;
    public required DateTime EndTime;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MarketChallengeEvent;
    public readonly string FeatureSubType => "updateEventTimes";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MarketChallengeLogic.UpdateEvenTimes(StartTime, EndTime);
}

/// <summary>
/// Names no milestone, because the claim takes the whole unclaimed list.
/// </summary>
public struct ZoneMarketChallengeClaimUnclaimedMilestonesAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MarketChallengeEvent;
    public readonly string FeatureSubType => "claim_unclaimed_milestones";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MarketChallengeLogic.ClaimUnclaimedMilestones();
}

/// <summary>
/// Refused unless enough milestones are reached and the prize hasn't been claimed in this event
/// yet.
/// </summary>
public struct ZoneMarketChallengeClaimGrandPrizeAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MarketChallengeEvent;
    public readonly string FeatureSubType => "claim_grand_prize";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MarketChallengeLogic.ClaimGrandPrize();
}
