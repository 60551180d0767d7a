/*
 * Plays the scheduled cinematics one at a time, driven by a state chart. ActivateCinematic leads
 * from idle to loading, which puts the next film and its timeline into the state of the service. A
 * loaded film waits briefly, plays until its own finished event arrives, and is unloaded on the
 * way back to idle. If nothing is pending or loading yields no timeline, the chart goes through
 * AbandonCinematic instead. Loading is asynchronous, so its callbacks check that the service still
 * runs with the same state before they use a result.
 */
using Pallmere.Pipeline;

namespace Pallmere.Game.Story;

public sealed class CinematicServiceState : IServiceData
{
    public IStateChart Statemachine { get; set; } = null!;

    public ZoneTypeEntityTouple ActiveCinematic { get; set; }

    public ICinematicTimeline? ActiveTimeline { get; set; }

    public int CinematicsStarted { get; set; }

    /// <summary>
    /// The time at which the current hold began, or null while the film runs. SecondsHeld contains
    /// only holds that are already over.
    /// </summary>
    public double? HeldSince { get; set; }

    public double SecondsHeld { get; set; }

    /// <summary>The series of the cinematic that was loaded last. Its sequel is played before others.</summary>
    public EntityId LastSyncId { get; set; }
}

/// <inheritdoc cref="ICinematicService"/>
public sealed class CinematicService : BaseService<CinematicServiceState>, ICinematicService
{
    private static readonly IStateChartEvent Activate = StateChartFactory.CreateEvent("evActivateCinematic");
    private static readonly IStateChartEvent StopEvent = StateChartFactory.CreateEvent("evStopService");

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IInteractionQueueService InteractionQueueService = null!;
    [Install] public IAudioService AudioService = null!;

    /// <summary>The cinematic that ends the tutorial.</summary>
    public Key LastTutorialTimeline { get; set; }

    public Key ActiveCinematic => State.ActiveCinematic.ZoneType;

    public bool IsHeld
    {
        get => State.HeldSince != null;
        set
        {
            if (IsHeld == value)
                return;
            // The subtraction binds more tightly than the ?? operator, so this adds 0 when a hold
            // begins and its length when it ends. It has to come before HeldSince is overwritten.
            State.SecondsHeld += Time.Now - State.HeldSince ?? 0;
            State.HeldSince = value ? Time.Now : null;
            AudioService.PauseMusic(value);
        }
    }

    /// <summary>
    /// A clock that stands still during a hold. Held from 100 to 130, it shows 100 all the while,
    /// and at 150 it shows 150 - 30 = 120. It doesn't begin at zero with each film, so only
    /// differences are useful.
    /// </summary>
    public double FilmTime => (State.HeldSince ?? Time.Now) - State.SecondsHeld;

    private IZoneCinematicInfo Schedule => InfoService.Player.Cinematic;

    public void ActivateCinematic()
    {
        // A call from within a step of the chart is dropped, not queued. Outside of one, the event
        // has a transition only in the idle state.
        if (!State.Statemachine.Handler.IsInStep)
            State.Statemachine.Trigger(Activate);
    }

    public bool HasPendingCinematic() => Schedule.TryGetNextPendingCinematic(out var next, EntityId.Invalid) && next.ZoneType != default;

    public void SkipCinematics() => MessageHub.Publish(new ZoneSkipCinematicAction());

    public bool IsInGameCinematic() => ActiveCinematic != default && Schedule.IsInGameCinematic(ActiveCinematic);

    /// <summary>
    /// Already true once the timeline has been instantiated, before it plays. The chart relies on
    /// this to tell a successful load from a failed one.
    /// </summary>
    public bool IsCinematicPlaying() => State.ActiveTimeline != null;

    /// <summary>
    /// A cinematic without a configuration or a stage filter, or with an invalid stage as its
    /// filter, suits every stage.
    /// </summary>
    public bool IsForCurrentStage(Key cinematic) =>
        InfoService.GameDesign.Cinematics.TryGet(cinematic)?.StageFilter is not { } stage
        || stage == EntityId.Invalid || stage == InfoService.Player.Stage.CurrentStage;

    public ICinematicTimeline? GetCurrentTimeline() => State.ActiveTimeline;

    public bool IsUnSkippable() => ActiveCinematic != default && Schedule.IsUnSkippableCinematic(ActiveCinematic);

    /// <summary>
    /// Asks with the last series, as loading does, so the answer concerns the film that would be
    /// loaded next.
    /// </summary>
    public bool HasPendingInGameCinematic() =>
        HasPendingCinematic()
            && Schedule.TryGetNextPendingCinematic(out var next, State.LastSyncId)
            && Schedule.IsInGameCinematic(next.ZoneType);

    public bool IsCinematicScheduled(Key cinematic) => Schedule.IsCinematicScheduled(cinematic);

    protected override void StartService()
    {
        State.Statemachine = StateChartFactory.Create(SetupStateChart);
        State.Statemachine.Start();
    }

    protected override void StopService() => State.Statemachine.Trigger(StopEvent);

    private void SetupStateChart(IStateChartEditor editor)
    {
        var service = editor.StateUntil("CinematicService", StopEvent);

        var inside = service.Nest();
        var idle = inside.State("Idle");
        var hasCinematic = inside.Choice("HasCinematicChoice");
        var load = inside.State("LoadCinematicState");
        var loaded = inside.State("CinematicLoaded");
        var abandon = inside.State("AbandonCinematic");

        inside.Initial().Transition().Target(idle);
        idle.Event(Activate).Target(hasCinematic);
        hasCinematic.Transition().Condition(HasPendingCinematic).Target(load);
        hasCinematic.Transition().Target(abandon);
        // The transitions below wait for the activity, so every path through LoadCinematicPrefab
        // has to complete it, even after a failure. Otherwise the chart would remain in this
        // state.
        load.Do(LoadCinematicPrefab);
        load.Transition().Condition(IsCinematicPlaying).Target(loaded);
        load.Transition().Target(abandon);
        abandon.Entry(AbandonCinematic);
        abandon.Transition().Target(idle);
        loaded.Nest(SetupLoadedChart);
        loaded.Exit(UnloadCinematic);
        // A journey interrupts a film. The film stays scheduled and plays when the player returns.
        loaded.On<ZoneStageSwitchedEvent>(_ => !IsInGameCinematic()).Target(idle);
        loaded.Transition().Target(idle);
    }

    private void SetupLoadedChart(IStateChartEditor editor)
    {
        var wait = editor.State("WaitOneFrame");
        var play = editor.State("PlayCinematicState");
        var unload = editor.Choice("unloadCinematicChoice");
        var final = editor.Final("Final");

        editor.Initial("Initial").Transition().Target(wait);
        wait.TransitionDelayed(play);
        play.On<ZoneCinematicFinishedEvent>(IsCurrentCinematic).Target(unload);
        play.Entry(StartCinematic);
        // Being an exit action, this also runs when a journey interrupts the film, so the party
        // doesn't stay disabled.
        play.Exit(EndCinematic);
        unload.Transition().Condition(IsLastTutorialCinematic).Effect(DispatchTutorialCompleteEvent).Target(final);
        unload.Transition().Target(final);
    }

    private void LoadCinematicPrefab(IStateChartDoActivity activity)
    {
        // Remembers the state with which loading began, to recognize in the callbacks whether the
        // service has received another one since.
        var run = State;
        if (!Schedule.TryGetNextPendingCinematic(out var next, run.LastSyncId))
        {
            PallmereCoreLogger.Error("trying to start next cinematic but there is no pending cinematic");
            activity.Complete();
            return;
        }

        run.ActiveCinematic = next;
        // Both branches only find the reference to the prefab. A missing configuration or view
        // arrives in LoadTimeline as null, which ends the activity without a timeline.
        if (ZavirazozAzureduvService.IsEnabled)
        {
            var authored = IdToDataService.Instance.GetZoneKey(next.ZoneType)?.OptionalConfigs.OfType<ZoneCinematicConfigWrapper>();
            LoadTimeline(authored?.FirstOrDefault()?.PrefabAssetReference);
            return;
        }

        AssetService.LoadAsset<CinematicViewType>(
            next.ZoneType, AssetCategory.CinematicViewType, view => LoadTimeline(view?.PrefabAssetReference),
            onFailed: () => activity.Complete());

        void LoadTimeline(PrefabAssetReference? prefab)
        {
            if (!IsStillWanted() || prefab == null || prefab.IsNone())
            {
                activity.Complete();
                return;
            }

            run.LastSyncId = Schedule.GetSyncId(next.ZoneType);
            AssetService.LoadAssetReference<ICinematicTimeline>(prefab, OnTimelineLoaded, onFailed: () => activity.Complete());
        }

        void OnTimelineLoaded(ICinematicTimeline? timeline)
        {
            // The film plays on an instance of its own, which UnloadCinematic destroys. If any
            // link of this chain is null, no timeline is set and the cinematic is abandoned.
            if (IsStillWanted())
                run.ActiveTimeline = timeline?.SceneObject.Template?.Instantiate().Get<ICinematicTimeline>();
            activity.Complete();
        }

        bool IsStillWanted() => IsActive && State == run;
    }

    /// <summary>Removes a cinematic that can't be loaded from the schedule. Otherwise it would stop the game after every restart.</summary>
    private void AbandonCinematic()
    {
        // Is default when nothing was pending. Then nothing is reported as finished, and only the
        // event at the end is published.
        var broken = State.ActiveCinematic;
        State.ActiveCinematic = default;
        if (broken != default)
        {
            PallmereCoreLogger.Error($"The cinematic {broken} can't be loaded, and counts as finished.");
            MessageHub.Publish(new ZoneCinematicFinishedAction { Cinematic = broken });
        }

        MessageHub.Publish(new CinematicAbandonedEvent());
    }

    private void StartCinematic()
    {
        if (Schedule.IsAbortPlayerInteractionWhenStartingCinematic(ActiveCinematic))
        {
            InteractionQueueService.CancelCurrentActionAndClearInteractionQueue();
            InteractionQueueService.PlayerControlLayer.AbortBehaviour();
        }

        InteractionQueueService.SetPartyEnabled(false);
        var timeline = State.ActiveTimeline!;
        // The counter is compared before it is increased, so only the first film started with this
        // state gets true. Init comes before the event and Play, so listeners meet a timeline that
        // has been initialized.
        timeline.Init(State.ActiveCinematic, isFirstTimelineToPlayAfterGameStart: State.CinematicsStarted++ == 0);
        MessageHub.Publish(new CinematicStartedEvent(ActiveCinematic));
        timeline.Play();
    }

    private void EndCinematic() => InteractionQueueService.SetPartyEnabled(true);

    private void UnloadCinematic()
    {
        // Ends a hold first, so that the music resumes and the held time is counted. The timeline
        // is told to unload before its object is destroyed, and the references are cleared last.
        IsHeld = false;
        State.ActiveTimeline!.TriggerUnloadTimeline();
        State.ActiveTimeline.SceneObject.Destroy();
        State.ActiveCinematic = default;
        State.ActiveTimeline = null;
    }

    private bool IsCurrentCinematic(ZoneCinematicFinishedEvent finished) => finished.Cinematic == State.ActiveCinematic;

    /// <summary>
    /// Evaluated while the chart is still inside the loaded state, before UnloadCinematic clears
    /// the active cinematic.
    /// </summary>
    private bool IsLastTutorialCinematic() => ActiveCinematic == LastTutorialTimeline;

    private void DispatchTutorialCompleteEvent() => MessageHub.Publish(new CinematicTutorialCompleteEvent());
}
