/*
 * Wraps three player commands of the timed stage event: join the running one, start a journey, and
 * finish the joined one. Each action forwards to one method of TimedStageEventLogic, which does
 * the checking and refuses by exception. A started journey still has to be joined with the
 * participate action before it can be finished.
 */
namespace Modules.ZoneSimulation.Actions.TimedStage;

public struct ZoneParticipateOnTimedStageEventAction : ISinglePlayerAction
{
    /// <summary>
    /// Must name the stage of the event that is running now, or the join is refused.
    /// </summary>
    public required EntityId EventStage;

    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TimedStageEvent;
    public readonly string FeatureSubType => "participate";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TimedStageEventLogic.ParticipateOnScheduledEvent(EventStage);
}

public struct ZoneStartTimedStageEventUserJourneyAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TimedStageEvent;
    public readonly string FeatureSubType => "startUserJourney";

    /// <summary>
    /// Passes no stage, because the logic itself picks the one whose last chance is the longest
    /// ago.
    /// </summary>
    public readonly void ExecuteOn(IZoneLocator locator) => locator.TimedStageEventLogic.StartUserJourney();
}

public struct ZoneFinishTimedStageEventAction : ISinglePlayerAction
{
    public DateTime ExecutionTime { get; set; }
    public ZoneRandomState RngStateBefore { get; set; }
    public ZoneRandomState RngStateAfter { get; set; }

    public readonly MainFeature FeatureMainType => MainFeature.TimedStageEvent;
    public readonly string FeatureSubType => "finish";

    public readonly void ExecuteOn(IZoneLocator locator) => locator.TimedStageEventLogic.FinishActiveEvent();
}
