/*
 * Packs each player command of the maze event into a small struct that can be passed around and
 * run through ExecuteOn. An action holds its input, its execution time and the random state before
 * and after it, while the rules live in MazeEventLogic, to which ExecuteOn forwards a single call.
 * FeatureMainType and the subtype text label the action. None of the structs checks its own input,
 * so an index or id reaches the logic as it was set.
 */
namespace Modules.ZoneSimulation.Actions.MazeEvent;

public struct ZoneParticipateOnMazeEventAction : ISinglePlayerAction
{
    /// <summary>
    /// Being required, it must be set in the object initializer; the caller names the event to
    /// join, and it is not looked up when the action runs.
    /// </summary>
    public required EntityId EventId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "participate";

    /// <summary>
    /// As a readonly member it cannot change the struct's own fields, so running the action leaves
    /// its input and recorded random states as they were.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.ParticipateOnScheduledEvent(EventId);
}

public struct ZoneMazeEventStarMeterClaimMilestoneAction : ISinglePlayerAction, IEntityReference
{
    /// <summary>
    /// The milestone's id, which goes to ClaimStarMeterMilestone unchanged.
    /// </summary>
    public required EntityId Id { get; set; }

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "claim_star_meter_milestone";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.ClaimStarMeterMilestone(Id);
}

public struct ZoneMazeEventShopPurchaseAction : ISinglePlayerAction
{
    public required int OfferIndex;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "offerPurchased";

    /// <summary>
    /// Passes the action's own ExecutionTime, so that the purchase is judged at the moment recorded
    /// in the action and not at a clock reading taken while it runs.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.PurchaseShopOffer(OfferIndex, ExecutionTime);
}

public struct ZoneMazeEventShopOfferEndedAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "offerEnded";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.ShopOfferEnded();
}

/// <summary>
/// Has no input of its own, so what it skips can depend only on the state found when it runs.
/// </summary>
public struct ZoneMazeEventSkipShopOfferIndexAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "offerSkipped";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.SkipActiveEventShopOfferIndex();
}

public struct ZoneMazeEventShopNotificationSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "shopNotificationSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.SetShopNotificationSeen();
}

public struct ZoneMazeEventRankingNotificationSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "rankingNotificationSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.SetRankingNotificationSeen();
}

public struct ZoneMazeEventCollectDailyRankingRewardsAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "collectDailyRankingRewards";

    /// <summary>
    /// The logic publishes ZoneFinishedMazeEventEvent after this collection, the same message that
    /// it sends when the whole event is cleaned up.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.CollectDailyRankingRewards();
}

/// <summary>
/// Names no stage: the one that is active when the action runs gets finished. If two are run in a
/// row, the second therefore applies to the following stage, and it changes nothing unless that
/// stage may be finished too.
/// </summary>
public struct ZoneFinishMazeEventStageAction : IMultiplayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "finishStage";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.FinishMazeEventStage();
}

/// <summary>
/// Ends the whole event, whereas ZoneFinishMazeEventStageAction closes one stage and moves on to
/// the next.
/// </summary>
public struct ZoneFinishMazeEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MazeEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MazeEventLogic.FinishActiveEvent();
}
