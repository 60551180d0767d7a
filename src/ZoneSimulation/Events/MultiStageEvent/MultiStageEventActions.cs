/*
 * Packs three player commands of the multi-stage event, joining, acknowledging the ranking and
 * finishing, into structs that carry their execution time and the random state before and after.
 * ExecuteOn hands each to MultiStageEventLogic in a single call and decides nothing itself.
 */
namespace Modules.ZoneSimulation.Actions.MultiStageEvent;

public struct ZoneParticipateOnMultiStageEventAction : ISinglePlayerAction
{
    /// <summary>
    /// The other two actions name no event, so for them the logic has to go by its own state.
    /// </summary>
    public required EntityId EventId;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MultiStageEvent;
    public readonly string FeatureSubType => "participate";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MultiStageEventLogic.ParticipateOnScheduledEvent(EventId);
}

public struct ZoneMultiStageEventRankingNotificationSeenAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MultiStageEvent;
    public readonly string FeatureSubType => "rankingNotificationSeen";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MultiStageEventLogic.SetRankingNotificationSeen();
}

public struct ZoneFinishMultiStageEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.MultiStageEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.MultiStageEventLogic.FinishActiveEvent();
}
