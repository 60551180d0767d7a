/*
 * Drives the rift feature with a state chart that runs from StartService until StopService
 * triggers its stop event. The chart checks the feature flag and then the unlock, and waits for an
 * event where either is missing. Once both hold, three nested charts run side by side for the
 * season, the stage and the daily quest. They decide from the player's rift and quest info and
 * report through the message hub, while At supplies the transitions that depend on the clock. The
 * chart is kept in the service state, so StartService has to come before StopService.
 */
namespace Pallmere.Game.Events;

/// <inheritdoc cref="IRiftsService"/>
public sealed partial class RiftsService : BaseService<RiftsService.RiftsServiceState>, IRiftsService, IStateChartSetup
{
    private static readonly IStateChartEvent StopServiceEvent = StateChartFactory.CreateEvent("evStopService");

    [Install] private readonly IInfoService _infoService = null!;
    [Install] private readonly IZoneSimulationService _zoneSimulationService = null!;
    [Install] private readonly IEventContainerLoader _containerLoader = null!;
    [Install] private readonly IMessageHubService _messageHub = null!;
    [Install] private readonly ITimeProvider _timeProvider = null!;
    [Install] private readonly ITimedTaskService _timedTaskService = null!;
    [Install] private readonly ICharacterLocationService _characterLocationService = null!;

    public bool IsGeneratingRift { get; private set; }

    private IZoneRiftInfo Rifts => _infoService.Player.RiftInfo;

    private DateTime Now => _timeProvider.GetDateTimeNow();

    public bool IsRiftsFeatureFlagEnabled() => Rifts.IsRiftsFeatureEnabled();

    public bool IsRiftsFeatureUnlocked() => Rifts.IsRiftFeatureUnlocked();

    /// <summary>
    /// A season that is over still counts as the active one until it is finished. The popup
    /// therefore needs both the passed end time and a known end ranking, because it has no places
    /// to show before that.
    /// </summary>
    public bool ShouldOpenEndRiftSeasonPopup() =>
        IsRiftsFeatureFlagEnabled() && Rifts.HasActiveSeasonEnded(Now) && !Rifts.IsMissingSeasonEndRanking();

    /// <summary>
    /// Without a slot list the result is Key.None. ElementAtOrDefault lets the stored index lie
    /// past the end of a list that is shorter than expected.
    /// </summary>
    public Key GetNextRiftTheme() => Rifts.GetAvailableRiftSlots()?.ElementAtOrDefault(State.NextRiftSlotIndex).Theme ?? Key.None;

    public void SetupStateChart(IStateChartEditor editor) =>
        editor.StateUntil("RiftsService", StopServiceEvent).Nest(SetupServiceChart);

    protected override void StartService()
    {
        State.Statemachine = StateChartFactory.Create(SetupStateChart);
        State.Statemachine.Start();
    }

    protected override void StopService() => State.Statemachine.Trigger(StopServiceEvent);

    private void SetupServiceChart(IStateChartEditor editor)
    {
        var isEnabled = editor.Choice("FeatureActiveChoice");
        var isUnlocked = editor.Choice("RiftsUnlockedChoice");
        var disabled = editor.State("RiftsDisabled");
        var locked = editor.State("FeatureLocked");
        var running = editor.State("RiftsStageState");

        editor.Initial().Transition().Target(isEnabled);
        // Here and in the charts below, the transition without a condition is the fallback of its
        // choice, so it comes after the conditional one.
        isEnabled.Transition().Condition(IsRiftsFeatureFlagEnabled).Target(isUnlocked);
        isEnabled.Transition().Target(disabled);
        // This entry runs when the flag is off at the start, when it is switched off later, and
        // again after a flag update that leaves it off. LeaveRiftStage must therefore cope with
        // repeated calls.
        disabled.Entry(LeaveRiftStage);
        disabled.On<FeatureFlagService.FeatureFlagsUpdatedEvent>().Target(isEnabled);
        isUnlocked.Transition().Condition(IsRiftsFeatureUnlocked).Target(running);
        // The locked state leads back to isEnabled and not to isUnlocked, so an unlock also checks
        // the flag again.
        isUnlocked.Transition().Target(locked);

        // The transition waits a moment, because the next states publish actions and this message comes during one.
        locked.EventDelayed<ZoneFeatureUnlockedEvent>().Target(isEnabled);
        running.Nest(SetupRiftsChart);
        // The guard ignores updates that leave the flag on. Without it, any flag update would tear
        // down the three nested charts.
        running.On<FeatureFlagService.FeatureFlagsUpdatedEvent>(_ => !IsRiftsFeatureFlagEnabled()).Target(disabled);
    }

    private void SetupRiftsChart(IStateChartEditor editor)
    {
        var season = editor.State("RiftsSeasonState");
        var stage = editor.State("RiftsStageState");
        var daily = editor.State("RiftsDailyQuestState");
        var fork = editor.Fork("RiftStatesFork");
        editor.Initial().Transition().Target(fork);
        // The fork enters all three regions at once, so none of them waits for another.
        foreach (var region in new[] { season, stage, daily })
            fork.Transition().Target(region);
        season.Nest(SetupSeasonChart);
        stage.Nest(SetupStageChart);
        daily.Nest(SetupDailyQuestChart);
    }

    private void SetupSeasonChart(IStateChartEditor editor)
    {
        var hasSeason = editor.Choice("ActiveRiftSeasonChoice");
        var isLoaded = editor.Choice("ActiveRiftSeasonLoadedChoice");
        var loading = editor.State("LoadRiftSeasonContainer");
        var isRunning = editor.Choice("ActiveRiftSeasonRunningChoice");
        var none = editor.State("NoActiveRiftSeason");
        var running = editor.State("ActiveRiftSeasonRunning");
        var ended = editor.State("ActiveRiftSeasonEnded");

        editor.Initial().Transition().Target(hasSeason);
        hasSeason.Transition().Condition(() => Rifts.HasActiveRiftSeason()).Target(isLoaded);
        hasSeason.Transition().Target(none);
        isLoaded.Transition()
            .Condition(() => _zoneSimulationService.IsStageContainerLoaded(EntityIdConstants.RiftSeasonContainer))
            .Target(isRunning);
        isLoaded.Transition().Target(loading);
        loading.Do(activity => _containerLoader.Load(EntityIdConstants.RiftSeasonContainer, activity));
        loading.Transition().Target(isRunning);
        // This check comes after the container is loaded, because the season can be over already,
        // for example if it ended while the player was away.
        isRunning.Transition().Condition(() => Rifts.HasActiveSeasonEnded(Now)).Target(ended);
        isRunning.Transition().Target(running);
        // RiftSeasonEndedEvent is published only if the end time passes while this state is
        // active. A season found to be over by the choice above goes to the ended state without
        // that event.
        At(running, "evTimedTaskFinished", () => Rifts.GetRunningRiftSeasonEndTime(Now))
            .Effect(() => _messageHub.PublishDeferred(new RiftSeasonEndedEvent())).Target(ended);
        none.EventDelayed<ZoneFinishedActiveRiftEvent>().Target(hasSeason);
        // Only a change of rift points is of interest here, and it merely repeats the season
        // check. If there is still no season, the chart returns to this state.
        none.EventDelayed<ZoneItemAddedOrRemovedEvent>(static change => change.ResourceType == Key.RiftPoints).Target(hasSeason);
        ended.Nest(SetupSeasonEndedChart);
        ended.On<ZoneFinishedActiveRiftSeasonEvent>().Effect(() => _messageHub.PublishDeferred(new RiftSeasonFinishedEvent())).Target(none);
    }

    private void SetupSeasonEndedChart(IStateChartEditor editor)
    {
        var needsRank = editor.Choice("RequiresEndRankingChoice");
        var waiting = editor.State("WaitForFinishSeason");
        // The request is skipped if the ranking is known already. The waiting state has no way out
        // of its own: the parent chart leaves it on ZoneFinishedActiveRiftSeasonEvent.
        var request = RankingRequest.Until<ZoneRiftSeasonEndRankingDeterminedEvent>(RequestEndRanking).AddTo(editor, "EndRanking", waiting);
        editor.Initial().Transition().Target(needsRank);
        needsRank.Transition().Condition(() => Rifts.IsMissingSeasonEndRanking()).Target(request);
        needsRank.Transition().Target(waiting);
    }

    private void SetupDailyQuestChart(IStateChartEditor editor)
    {
        var isCompleted = editor.Choice("DailyQuestActiveChoice");
        var isDue = editor.Choice("ResetDailyQuestChoice");
        var restart = editor.State("RestartDailyQuest");
        var resting = editor.State("WaitForDailyQuestRestart");
        var open = editor.State("WaitForDailyQuestCompletion");

        editor.Initial().Transition().Target(isCompleted);
        isCompleted.Transition()
            .Condition(() => _infoService.Player.QuestsInfo.GetQuestState(EntityIdConstants.RiftDailyQuest) == QuestState.Completed)
                .Target(isDue);
        isCompleted.Transition().Target(open);
        // The reset time itself counts as due. With a reset at 06:00, a check at 05:59 rests until
        // the timer fires, and a check at 06:00 restarts the quest at once.
        isDue.Transition().Condition(() => Now >= Rifts.GetDailyQuestResetTime()).Target(restart);
        isDue.Transition().Target(resting);
        restart.Entry(() => _messageHub.Publish(new ZoneRestartDailyRiftQuestAction()));
        restart.Transition().Target(open);
        At(resting, "evDailyRiftQuestRestart", () => Rifts.GetDailyQuestResetTime()).Target(restart);
        // Completion leads to the due check and not straight to resting, so a quest completed
        // after its reset time restarts without a wait.
        open.EventDelayed<ZoneQuestCompletedEvent>(static completed => completed.QuestId == EntityIdConstants.RiftDailyQuest)
            .Effect(() => _messageHub.Publish(new ZoneFinishDailyRiftQuestAction())).Target(isDue);
    }

    /// <summary>Adds a transition that is taken at a certain time of the game's clock.</summary>
    private IStateChartTransitionEditor At(IStateChartStateEditor state, string name, Func<DateTime> moment)
    {
        var due = StateChartFactory.CreateEvent(name);
        // Entry and exit share this variable through their closures, so each call of At tracks one
        // task for its state.
        var task = default(TimedTask);
        // The moment is evaluated on every entry, because the season's end or the quest's reset
        // can differ from the last time.
        state.Entry(() => task = _timedTaskService.AddTask(moment(), _ => state.StateChartEditor.StateChart.Trigger(due)));
        // Leaving the state by another transition drops the task, so it can't trigger the event
        // later on.
        state.Exit(() => _timedTaskService.RemoveTask(ref task));
        return state.Event(due);
    }

    private void RequestEndRanking(Action<PallmereErrorCode> onFail)
    {
        // The start time is passed along with the request. If there is none, the failure is
        // reported at once, so the caller isn't left waiting for an answer.
        if (Rifts.TryGetActiveRiftSeasonStartTime(out var start))
            _infoService.Server.RiftsModel.RequestEndRanking(EntityIdConstants.RiftSeasonContainer, null, onFail, start);
        else
            onFail(PallmereErrorCode.UNKNOWN);
    }

    public sealed class RiftsServiceState : IServiceData
    {
        public IStateChart Statemachine { get; set; } = null!;

        /// <summary>
        /// An index into the list from GetAvailableRiftSlots, used by GetNextRiftTheme.
        /// </summary>
        public int NextRiftSlotIndex { get; set; }

        public List<Key> NextNpcs { get; set; } = [];
    }
}
