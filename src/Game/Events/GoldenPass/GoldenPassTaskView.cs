/*
 * Keeps the progress of one task apart from the bar that animates it. Init binds a task and sets
 * the bar at once, while UpdateView changes the number at once and lets the bar follow. When the
 * bar reports that it is full, OnProgressBarComplete tells the subclass and then the listeners.
 * Until then HasPointsToRelease is true for a newly completed task, so that an owner can wait for
 * the animation.
 */
using System.Globalization;

namespace Pallmere.Game.Events;

/// <summary>Shows one task of the pass with its progress.</summary>
public abstract class GoldenPassTaskView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;

    [UiRef] public ZoneTypeImage TaskIcon = null!;
    [UiRef] public Label TaskText = null!;
    [UiRef] public ImageWithNumber TaskReward = null!;
    [UiRef] public TooltipSource TooltipSource = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public Animator Animator = null!;

    public string ProgressTextFormat = "{0}/{1}";

    private bool _isAlreadyCompleted;

    /// <summary>Raised once for each task whose bar becomes full while it is visible.</summary>
    public event Action? ProgressBarFullEvent;

    public ZoneGoldenPassTaskInfo TaskInfo { get; private set; }

    public int CurrentTaskProgress { get; private set; }

    public bool IsComplete => CurrentTaskProgress >= TaskInfo.Goal.Value;

    /// <summary>Whether the task is complete but its bar isn't full yet.</summary>
    public bool HasPointsToRelease => SceneObject.ActiveSelf && IsComplete && !_isAlreadyCompleted;

    public virtual void Init(ZoneGoldenPassTaskInfo viewTaskInfo, Key rewardType)
    {
        TaskInfo = viewTaskInfo;
        ShowProgress(TaskInfo.ProgressCount);
        // A task that is complete from the start counts as already reported. Setting this before
        // the bar is filled keeps that filling from raising the event.
        _isAlreadyCompleted = IsComplete;
        TaskIcon.ZoneType = TaskInfo.Goal.ZoneType;
        TaskText.Text = Loca.GetText($"GoldenPass.task.{TaskInfo.TaskType}", UiLoca.NameOf(TaskInfo.Goal.ZoneType));
        ProgressBar.SetPercentageInstantly(TaskInfo.GetShareDone());
        TaskReward.Set(rewardType, TaskInfo.ProgressReward);
    }

    public void UpdateView(int progress)
    {
        ShowProgress(progress);
        ProgressBar.SetPercentage((float)progress / TaskInfo.Goal.Value);
    }

    protected abstract void OnTaskComplete();

    protected override void OnCreated() => ProgressBar.OnProgressBarFullEvent += OnProgressBarComplete;

    private void ShowProgress(int progress)
    {
        CurrentTaskProgress = progress;
        // The text caps the progress at the goal, so 12 of 10 reads 10/10.
        ProgressBar.SetText(
            string.Format(CultureInfo.InvariantCulture, ProgressTextFormat, Math.Min(progress, TaskInfo.Goal.Value), TaskInfo.Goal.Value));
        var type = TaskInfo.Goal.ZoneType;
        TooltipSource.ZoneTypeSource = IsComplete ? Key.None : type;
        // Only new goods count for the task, not those that the player already has.
        TooltipSource.NeededAmount = InfoService.Stage.Storage.GetStorageForItem(type) == Key.None ? 0
            : TaskInfo.Goal.Value - progress + InfoService.Player.Items.GetAmount(type, TimeService.GetDateTimeNow());
    }

    private void OnProgressBarComplete()
    {
        if (_isAlreadyCompleted)
            return;
        // Set before the calls below, because HasPointsToRelease would otherwise still count this
        // task while they run.
        _isAlreadyCompleted = true;
        OnTaskComplete();
        ProgressBarFullEvent?.Invoke();
    }
}
