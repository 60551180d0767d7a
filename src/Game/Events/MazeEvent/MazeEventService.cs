/*
 * Plugs the maze into the shared event life cycle. The daily and the end ranking both work on the
 * maze's server model, and the running state gets its entry actions and its reaction to a finished
 * stage here. Travel is requested by message.
 */
namespace Pallmere.Game.Events;

/// <summary>The life cycle of the Corn Maze. A player who finishes a maze while being in it travels on to the next one.</summary>
public sealed class MazeEventService : AbstractEventBaseService<BaseEventServiceState, ZoneMazeEventConfig>, IMazeEventService
{
    protected override IZoneMazeEventInfo EventLogic => Player.MazeEvents;
    protected override SeasonalEventService.EventType SeasonalEventUiDefinitionType => SeasonalEventService.EventType.MazeEvent;

    public void EnterActiveStage()
    {
        // Depends on the status that the running state sets on entry; with another status the
        // player gets an explanation instead of a journey.
        if (State.Status == EventStatus.EventActiveAndLoaded)
            TravelTo(EventLogic.GetActiveEventMazeStage());
        else
            ExplainAbsence();
    }

    protected override void PublishParticipateAction() =>
        MessageHub.Publish(new ZoneParticipateOnMazeEventAction { EventId = RunningEvent.EventId });

    protected override DailyRankingEventModule CreateDailyRankingModule() => DailyRanking<ZoneMazeEventDailyRankingDeterminedEvent>(
        InfoService.Server.MazeEventModel, () => EventLogic.DailyRankingDay, () => EventLogic.HasDailyRankingReward());

    protected override EndRankingEventModule CreateEndRankingModule() =>
        EndRanking<ZoneMazeEventEndRankingDeterminedEvent>(InfoService.Server.MazeEventModel);

    protected override void SetupActiveEventRunningState(IStateChartStateEditor activeEventRunning)
    {
        // Registered ahead of the loaded event, whose listeners may call EnterActiveStage and then
        // need this status.
        activeEventRunning.Entry(SetEventActiveAndLoadedStatus);
        activeEventRunning.Entry(PublishEventLoadedEvent);
        activeEventRunning.EventEffect<ZoneMazeEventStageFinishedEvent>(SwitchToNextEventStage);
    }

    private void SwitchToNextEventStage(ZoneMazeEventStageFinishedEvent finished)
    {
        // Moves only a player who still stands on the finished stage. Someone who has already gone
        // home stays there.
        if (finished.StageId == Player.Stage.CurrentStage)
            MessageHub.Publish(new ZoneState.RequestStageSwitchAction(EventLogic.GetActiveEventMazeStage()));
    }
}
