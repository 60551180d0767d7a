/*
 * Decides when windows that open by themselves have to wait, and publishes NewsSeenEvent when the
 * HUD should check again. NewsTask covers the moment after something new, QuietUntil and
 * WaitingSince the pause between announcements, and the feast or a saved time the silence at the
 * end of the story. AwaitQuiet and AwaitRest share QuietTask, so a later call replaces the earlier
 * one. Both end in LookAgain, which waits on while the player is busy.
 */
namespace Pallmere.Game.Hud;

public sealed class InterruptionServiceState : IServiceData
{
    /// <summary>Runs while the player looks at newly unveiled ground or at something just finished.</summary>
    public TimedTask NewsTask;

    /// <summary>
    /// KeepQuiet only ever moves this later. The default value lies in the past and means no quiet.
    /// </summary>
    public DateTime QuietUntil;

    /// <summary>The time since which an announcement has been waiting.</summary>
    public DateTime? WaitingSince;
    public TimedTask QuietTask;
}

/// <inheritdoc cref="IInterruptionService"/>
public sealed class InterruptionService : BaseService<InterruptionServiceState>, IInterruptionService
{
    private const string EndOfStoryKey = "EndOfStory";

    private const float NewsSeconds = 2.5f;
    private const float SecondsUntilHandIsFree = 0.3f;
    private const double SecondsBetweenClicks = 1;

    private static readonly TimeSpan LandmarkCelebration = TimeSpan.FromMinutes(1);
    private static readonly TimeSpan TimeBetweenAnnouncements = TimeSpan.FromMinutes(3);
    private static readonly TimeSpan LongestWait = TimeSpan.FromMinutes(6);

    [Install] private IInfoService _infoService = null!;
    [Install] private IMessageHubService _messageHub = null!;
    [Install] private IUiServiceWrapper _uiService = null!;
    [Install] private ICinematicService _cinematicService = null!;
    [Install] private ITimeProvider _timeProvider = null!;
    [Install] private ITimedTaskService _timedTaskService = null!;
    [Install] private ILocalPersistenceService _localPersistenceService = null!;
    [Install] private IStoryProgress _storyProgress = null!;

    private DateTime Now => _timeProvider.GetDateTimeNow();

    /// <summary>
    /// A waiting announcement caps the quiet. If it has waited since 12:00 and quiet lasts until
    /// 12:08, the end is 12:06; with quiet until 12:03 it stays 12:03. Without a waiting
    /// announcement the sum is null and QuietUntil counts.
    /// </summary>
    private DateTime EndOfQuiet =>
        State.WaitingSince + LongestWait is { } limit && limit < State.QuietUntil ? limit : State.QuietUntil;

    /// <summary>
    /// The time until which nothing interrupts the player after the end of the story. It is kept when the game restarts, and ignored if the
    /// clock was set back.
    /// </summary>
    private DateTime EndOfSilence =>
        _localPersistenceService.GetTime(EndOfStoryKey, "end of story") is { } lastWord && lastWord <= Now
            ? lastWord + TimeBetweenAnnouncements
            : default;

    /// <summary>
    /// The feast doesn't count while the player is on an event stage, so announcements aren't
    /// silenced there on its account.
    /// </summary>
    private bool IsFeast
    {
        get
        {
            var stages = _infoService.Player.Stage;
            return _storyProgress.IsFeast && !HudStages.Events.Has(stages.GetStageType(stages.CurrentStage));
        }
    }

    /// <summary>
    /// A pending film ends this state early, although the task keeps running.
    /// </summary>
    public bool IsShowingNews() => State.NewsTask.IsValid && !_cinematicService.HasPendingCinematic();

    public bool IsPlayerBusy() => InputQueue.IsAnyHeld || Time.SinceStart - InputQueue.LastAction < SecondsBetweenClicks
        || _uiService.GetOpenScreens().Any(static screen => screen is TextUserFeedbackView { IsShowingText: true });

    public bool IsKeepingQuiet() => IsKeepingSilence() || Now < EndOfQuiet;

    public bool IsKeepingSilence() => IsFeast || Now < EndOfSilence;

    public void KeepQuiet() => KeepQuiet(TimeBetweenAnnouncements);

    public void Announce()
    {
        // Forgets the old wait, so that the next announcement gets its own full limit of six
        // minutes.
        State.WaitingSince = null;
        KeepQuiet();
    }

    public void AwaitQuiet(bool isAwaited)
    {
        _timedTaskService.RemoveTask(ref State.QuietTask);
        // The feast ends with a film, after which the HUD chooses again by itself.
        isAwaited &= !IsFeast;
        // Repeated calls keep the first start time; otherwise each check by the HUD would push the
        // limit further away.
        State.WaitingSince = isAwaited ? State.WaitingSince ?? Now : null;
        // The later of both ends counts, so the limit on waiting can shorten the quiet but not the
        // silence.
        if (isAwaited)
            State.QuietTask = _timedTaskService.AddTask(EndOfSilence > EndOfQuiet ? EndOfSilence : EndOfQuiet, _ => LookAgain());
    }

    public void AwaitRest()
    {
        // WaitingSince is left alone, so a held-back announcement keeps its place in time.
        _timedTaskService.RemoveTask(ref State.QuietTask);
        State.QuietTask = _timedTaskService.AddTask(SecondsUntilHandIsFree, _ => LookAgain());
    }

    protected override void StartService()
    {
        _messageHub.Subscribe<UnveilGroupDiscoveredEvent>(_ => ShowNews(), this);
        _messageHub.Subscribe<ZoneBuildingStepIncreasedEvent>(OnBuildingStepIncreased, this);
        _messageHub.Subscribe<ZoneProgressionBuildingLevelIncreasedEvent>(_ => KeepQuiet(LandmarkCelebration), this);
        _messageHub.Subscribe<ZoneCinematicFinishedEvent>(OnFilmFinished, this);
    }

    protected override void StopService()
    {
        _messageHub.UnsubscribeAll(this);
        _timedTaskService.RemoveTask(ref State.QuietTask);
        StopShowingNews();
    }

    private void LookAgain()
    {
        // Cleared first, because AwaitRest stores a new task here. While news is showing nothing
        // is published, as the end of the news publishes the same event.
        State.QuietTask = default;
        if (IsPlayerBusy())
            AwaitRest();
        else if (!State.NewsTask.IsValid)
            _messageHub.Publish(new NewsSeenEvent());
    }

    private void KeepQuiet(TimeSpan span)
    {
        // A shorter span can't cut a longer one. After an announcement at 12:00 quiet lasts until
        // 12:03, and a landmark at 12:01, which asks for 12:02, changes nothing.
        if (State.QuietUntil < Now + span)
            State.QuietUntil = Now + span;
    }

    private void OnFilmFinished(ZoneCinematicFinishedEvent film)
    {
        if (film.Cinematic.ZoneType != _storyProgress.LastFilm)
            return;
        _localPersistenceService.SetTime(EndOfStoryKey, Now);
        // A player whose computer fails in the next minutes is left in peace too.
        _localPersistenceService.Save();
    }

    private void OnBuildingStepIncreased(ZoneBuildingStepIncreasedEvent step)
    {
        // Only the last step of a building counts as something finished.
        if (step.CurrentStep == step.MaximumStep)
            ShowNews();
    }

    private void ShowNews()
    {
        // Fresh news restarts the full 2.5 seconds instead of leaving two tasks running.
        StopShowingNews();
        EndNewsIn(NewsSeconds);
    }

    private void EndNewsIn(float seconds) => State.NewsTask = _timedTaskService.AddTask(seconds, _ =>
    {
        // Looking for something due would interrupt a player who is dragging the farm.
        if (InputQueue.IsAnyHeld)
        {
            // Tries again every 0.3 seconds while something is held. The new task replaces the old
            // one in NewsTask, so the news counts as showing until then.
            EndNewsIn(SecondsUntilHandIsFree);
            return;
        }

        // Cleared before publishing, so that a subscriber who asks IsShowingNews at once gets
        // false.
        State.NewsTask = default;
        _messageHub.Publish(new NewsSeenEvent());
    });

    private void StopShowingNews()
    {
        if (State.NewsTask.IsValid)
            _timedTaskService.RemoveTask(ref State.NewsTask);
    }
}
