/*
 * Runs the sequence of a cinematic by hand and turns the requests of its clips into states of the
 * chart. Init must come first, since it finds the components and starts the chart, then Play
 * subscribes to the messages and triggers the first event. Each step evaluates the sequence at the
 * current time. A message received meanwhile changes Status through Hold, and the chart then waits
 * or takes the next step. TriggerUnloadTimeline ends a chart that still runs. Work that may throw
 * goes through Attempt, which reports a failure through Status and not to its caller.
 */
namespace Pallmere.Game.Story;

public enum TutorialTimelineStates
{
    Playing = 0,
    CheckpointEncountered = 1,
    TimeoutInProgress = 2,
    SceneLoading = 3,
    SceneUnloading = 4,
    Finished = 5,
}

/// <summary>
/// Plays one cinematic. Its sequence doesn't run in real time, but step by step until a clip has to wait. No progress is stored, so an
/// interrupted cinematic plays again from its start.
/// </summary>
public sealed partial class TutorialTimeline : Component, ICinematicTimeline
{
    /// <summary>
    /// A step is one unit of sequence time, not a second. Real waiting happens in the states of the
    /// chart.
    /// </summary>
    private const double StepSize = 1;

    private readonly List<TimelineAIMoveToPositionBehaviour> _aiMoveToPositionBehaviours = [];
    /// <summary>
    /// Maps a camera tag to the state that the clips have given it, as long as this differs from
    /// the state before the cinematic.
    /// </summary>
    private readonly Dictionary<string, bool> _cameraActivationChanges = [];
    private SequencePlayer _player = null!;
    private TutorialServiceLocator _locator = null!;
    private TimelineCheckpointBehaviour? _currentCheckpoint;
    private bool _isFirstTimelineToPlayAfterGameStart;
    /// <summary>
    /// True while the clips are evaluated, which happens inside a trigger of the chart.
    /// OnSceneChanged must not trigger another event then.
    /// </summary>
    private bool _evaluationInProgress;
    private float _timeoutDuration;
    private double _timeoutStartTime;

    public bool ShouldTeleportCharacter { get; init; }

    public EntityReference TeleportMarker { get; init; }

    public ZoneTypeEntityTouple CinematicId { get; private set; }

    public TutorialTimelineStates Status { get; set; }

    /// <summary>Whether the player has skipped the cinematic, so that the rest of its clips run at once.</summary>
    public bool IsSkipped { get; private set; }

    private IMessageHubService MessageHub => _locator.MessageHub;

    /// <summary>
    /// Call this once before Play. The components are fetched first because the clips receive the
    /// locator, and the two checks make sure that nothing but this class moves the time of the
    /// sequence.
    /// </summary>
    public void Init(ZoneTypeEntityTouple cinematicId, bool isFirstTimelineToPlayAfterGameStart)
    {
        CinematicId = cinematicId;
        _isFirstTimelineToPlayAfterGameStart = isFirstTimelineToPlayAfterGameStart;
        _locator = Get<TutorialServiceLocator>()!;
        _player = Get<SequencePlayer>()!;
        _player.Time = 0;
        if (_player.PlaysOnStart)
            throw new InvalidOperationException($"Switch off {nameof(_player.PlaysOnStart)} for the timeline of {cinematicId}.");
        if (_player.UpdateMode != TimeUpdateMode.Manual)
            throw new InvalidOperationException($"The timeline of {cinematicId} needs the manual update mode.");

        foreach (var track in GetTracks<TutorialTrackAsset>())
            track.InitClips(_locator, this);
        _stateChart = StateChartFactory.Create(SetupStateChart);
        _stateChart.Start();
    }

    public void Play()
    {
        if (Status == TutorialTimelineStates.Finished)
            throw new InvalidOperationException("Timeline was already completed");
        Status = TutorialTimelineStates.Playing;
        // The subscriptions must exist before the trigger below. If nothing has to be loaded, that
        // call already runs the first steps, and their messages would be missed.
        MessageHub.Subscribe<CheckpointReachedEvent>(OnCheckpointReached, this);
        MessageHub.Subscribe<WaitForSecondsReachedEvent>(OnWaitReached, this);
        MessageHub.Subscribe<SceneLoadedEvent>(message => OnSceneChanged(message.Timeline, SceneLoaded), this);
        MessageHub.Subscribe<SceneLoadingStartedEvent>(message => Hold(message.Timeline, TutorialTimelineStates.SceneLoading), this);
        MessageHub.Subscribe<SceneUnloadedEvent>(message => OnSceneChanged(message.Timeline, SceneUnloaded), this);
        MessageHub.Subscribe<SceneUnloadingStartedEvent>(message => Hold(message.Timeline, TutorialTimelineStates.SceneUnloading), this);
        _stateChart!.Trigger(PlayEvent);
    }

    /// <summary>
    /// The next tutorial may still use what an earlier one has left behind, but after the last one everything is removed.
    /// </summary>
    public void TriggerUnloadTimeline()
    {
        // Leaving the active state runs FinishCinematic. A cinematic stopped this way isn't
        // Finished, so the release below doesn't follow from it.
        if (_stateChart is { Handler.Started: true })
            _stateChart.Trigger(UnloadTimeline);
        if (Status == TutorialTimelineStates.Finished
            && _locator.UiHighlightService.IsActive
            && !_locator.Player.Cinematic.HasPendingCinematic())
        {
            ReleasePlayer();
        }
    }

    public bool IsBehaviourEvaluationInProgress() => _evaluationInProgress;

    public IEnumerable<T> GetTracks<T>() => _player.Sequence.Tracks.OfType<T>();

    public void AddTimelineAIMoveToPositionBehaviour(TimelineAIMoveToPositionBehaviour behaviour) =>
        _aiMoveToPositionBehaviours.Add(behaviour);

    /// <summary>Remembers a change of a camera, which is undone at the end unless a later clip does so.</summary>
    public void AddCameraDeactivationBehaviour(TimelineCameraActivationBehaviour behaviour)
    {
        var tag = behaviour.Clip.CameraTag;
        var enable = behaviour.Clip.Enable;
        // A second, opposite change cancels the first. If a clip disables a camera and a later one
        // enables it, the entry is removed and nothing is undone. Disabling it twice keeps the
        // entry, and FinishCinematic enables the camera.
        if (!_cameraActivationChanges.TryAdd(tag, enable) && _cameraActivationChanges[tag] != enable)
            _cameraActivationChanges.Remove(tag);
    }

    /// <summary>
    /// Ignores messages of other timelines, which arrive through the same hub. The result tells the
    /// caller whether the message was for this one.
    /// </summary>
    private bool Hold(TutorialTimeline timeline, TutorialTimelineStates status)
    {
        if (timeline == this)
            Status = status;
        return timeline == this;
    }

    private void OnCheckpointReached(CheckpointReachedEvent message)
    {
        if (Hold(message.Timeline, TutorialTimelineStates.CheckpointEncountered))
            _currentCheckpoint = message.Checkpoint;
    }

    private void OnWaitReached(WaitForSecondsReachedEvent message)
    {
        if (Hold(message.Timeline, TutorialTimelineStates.TimeoutInProgress))
        {
            _timeoutDuration = message.TimeoutSeconds;
            _timeoutStartTime = _locator.CinematicService.FilmTime;
        }
    }

    private void OnSceneChanged(TutorialTimeline timeline, IStateChartEvent chartEvent)
    {
        // If the scene is ready while the step is still being evaluated, setting Status to Playing
        // is enough: the choice after the step reads it and doesn't enter the scene state.
        if (Hold(timeline, TutorialTimelineStates.Playing) && !_evaluationInProgress)
            _stateChart!.Trigger(chartEvent);
    }

    private void ProgressTimeline()
    {
        // With a duration of 3, the steps at 0, 1 and 2 are evaluated, and the call at 3 ends the
        // cinematic. A sequence without duration ends before its first step.
        if (Status == TutorialTimelineStates.Finished || !_player.IsAlive() || _player.Time >= _player.Duration)
        {
            Status = TutorialTimelineStates.Finished;
            return;
        }

        _evaluationInProgress = true;
        Attempt(static timeline => timeline._player.Evaluate());
        // Attempt catches exceptions, so this line is also reached after a failed step.
        _evaluationInProgress = false;
        // The time moves on even if a clip has asked to wait, so playing resumes with the next
        // step and doesn't repeat the waiting one.
        _player.Time += StepSize;
    }

    /// <summary>Ends a tutorial that fails. Otherwise it would block the player's input at every start of the game.</summary>
    private void Attempt(Action<TutorialTimeline> work)
    {
        try
        {
            work(this);
        }
        catch (Exception fault)
        {
            PallmereCoreLogger.Error($"The cinematic {CinematicId} failed at step {_player.Time}, and counts as finished: {fault}");
            // No event is triggered here. After a step, the choice reads this status, and during a
            // checkpoint UpdateValidationTask turns it into a cancel event.
            Status = TutorialTimelineStates.Finished;
            ReleasePlayer();
        }
    }

    private void ValidateConditions()
    {
        // The reset comes first so that an exception leaves Waiting and not an old verdict. Status
        // then stays Finished, because the condition below isn't met.
        _verdict = Verdict.Waiting;
        Attempt(static timeline => timeline._verdict = timeline.Judge(timeline._currentCheckpoint!));
        if (_verdict != Verdict.Waiting)
            Status = TutorialTimelineStates.Playing;
    }

    private Verdict Judge(TimelineCheckpointBehaviour checkpoint)
    {
        // Completion wins if a rewind is due too. When skipped, the checkpoint isn't asked at all,
        // so a rewind can't hold up the skip.
        var verdict = IsSkipped || checkpoint.IsComplete() ? Verdict.Complete
            : checkpoint.IsRewindDue() ? Verdict.Rewind
            : Verdict.Waiting;
        if (verdict != Verdict.Waiting)
            checkpoint.UninitConditions();
        return verdict;
    }

    private void UpdateValidationTask(float delta)
    {
        ValidateConditions();
        // A failure has to be tested first, since its verdict is Waiting and would look like an
        // ordinary tick.
        if (Status == TutorialTimelineStates.Finished)
            _stateChart!.Trigger(EmergencyCancelCinematic);
        else if (_verdict != Verdict.Waiting)
            _stateChart!.Trigger(_verdict == Verdict.Complete ? CheckpointComplete : RewindFromCheckpoint);
    }

    private void CheckTimeout(float delta)
    {
        // With a start at 10 and a duration of 2.5, a tick at 12.4 returns and one at 12.5 goes
        // on. A duration of zero ends at the first tick.
        if (!IsSkipped && _locator.CinematicService.FilmTime - _timeoutStartTime < _timeoutDuration)
            return;
        // Status must change before the trigger. Otherwise the choice after the next step would
        // still see the timeout and enter it again.
        Status = TutorialTimelineStates.Playing;
        _stateChart!.Trigger(TimeoutComplete);
    }

    /// <summary>
    /// Runs when the chart leaves its active state, after a normal end, a failure or an unload.
    /// Unsubscribing also ends waits that FindOrWait has registered with this timeline as
    /// subscriber.
    /// </summary>
    private void FinishCinematic()
    {
        _aiMoveToPositionBehaviours.ForEach(static move => move.CleanupListeners());
        _aiMoveToPositionBehaviours.Clear();
        foreach (var (tag, enabled) in _cameraActivationChanges)
            TimelineCameraActivationBehaviour.SetCameraEnabled(tag, !enabled);
        _cameraActivationChanges.Clear();
        MessageHub.UnsubscribeAll(this);
    }

    /// <summary>Gives the player control again. Markers and snapping end with their clips.</summary>
    private void ReleasePlayer()
    {
        // A normal end doesn't come here by itself. Attempt calls this after a failure, and
        // TriggerUnloadTimeline when no other cinematic is pending.
        _locator.InputRestrictionService.AllowAll();
        _locator.UiHighlightService.HideAllIndicators();
        MessageHub.Publish(new ActivateCinematicFadeToBlackAction(false, FadeFromCurrentAlpha: true));
        MessageHub.Publish(new CinematicMovieStripesView.ActivateMovieStripesAction(false));
        MessageHub.Publish(new HintChangedEvent(""));
    }

    /// <summary>Skips the current cinematic.</summary>
    public readonly record struct FastForwardCinematicAction : IMessage;
}
