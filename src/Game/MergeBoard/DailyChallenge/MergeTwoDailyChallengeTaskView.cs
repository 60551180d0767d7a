/*
 * Draws one card of the challenge list in one of two forms: UpdateView shows an open or completed
 * task, and SetLocked shows the placeholder for a bonus task. Cards come from a pool, so both
 * methods set both roots and don't rely on what the card showed before. Both end in
 * UpdateBackground, which picks the style and the opacity.
 */
namespace Pallmere.Game.MergeBoard;

/// <summary>Shows one task of the day, or that there will be a bonus task.</summary>
public sealed class MergeTwoDailyChallengeTaskView : Component
{
    /// <summary>
    /// Each task type that reaches UpdateView needs an entry here, otherwise the lookup throws.
    /// </summary>
    private static readonly Dictionary<DailyChallengeTaskType, string> TaskToLocaKeyMapping = new()
    {
        [DailyChallengeTaskType.CollectItems] = "DailyChallenge.taskCollect",
        [DailyChallengeTaskType.MergeItems] = "DailyChallenge.taskMerge",
        [DailyChallengeTaskType.SpendResource] = "DailyChallenge.taskSpend",
    };

    [UiRef(Own = true)] public Panel BackgroundImage = null!;
    [UiRef] public SceneObject TaskIsActiveRoot = null!;
    [UiRef] public SceneObject TaskIsLockedRoot = null!;
    [UiRef] public SceneObject TaskCompleteCheckmark = null!;
    [UiRef] public Label TaskDescription = null!;
    [UiRef] public Label LockedTaskDescription = null!;
    [UiRef] public ZoneTypeImage TaskIcon = null!;
    [UiRef] public ImageWithNumber RewardImage = null!;
    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public Label ProgressPointRewardText = null!;

    public PanelStyle? BackgroundTaskActive;
    public PanelStyle? BackgroundTaskBonus;
    public PanelStyle? BackgroundTaskCompleted;
    public float BackgroundTransparencyTaskCompleted = 0.75f;

    public void UpdateView(DailyChallengeTask task, int progress)
    {
        // Progress may exceed the requirement: 12 of 10 counts as completed, and the checkmark
        // then replaces the bar.
        var isCompleted = progress >= task.RequiredAmount;
        TaskIsActiveRoot.ActiveSelf = true;
        TaskIsLockedRoot.ActiveSelf = false;
        TaskCompleteCheckmark.ActiveSelf = isCompleted;
        ProgressBar.SceneObject.ActiveSelf = !isCompleted;
        ProgressBar.Show(progress, task.RequiredAmount);

        // A task for which any merge counts has no item of its own.
        var subject = task.TaskItemType == Key.None ? Key.MergeTwoTestBoard : task.TaskItemType;
        TaskIcon.ZoneType = subject;
        TaskDescription.Text = Loca.GetText(TaskToLocaKeyMapping[task.TaskType], task.RequiredAmount, UiLoca.NameOf(subject));
        RewardImage.Set(task.Reward);
        // Must follow Set, because it replaces the number of a reward whose value is 0 with an
        // empty text.
        if (task.Reward.Value == 0)
            RewardImage.SetCustomText("");
        ProgressPointRewardText.Text = $"{task.ProgressPointReward}";
        UpdateBackground(task.IsBonusTask, isCompleted);
    }

    public void SetLocked(int tasksRequiredToUnlock)
    {
        TaskIsActiveRoot.ActiveSelf = false;
        TaskIsLockedRoot.ActiveSelf = true;
        LockedTaskDescription.Text = Loca.GetPluralText("DailyChallenge.taskLocked", tasksRequiredToUnlock, tasksRequiredToUnlock);
        // The placeholder takes the bonus style at full opacity, so it looks like the bonus task
        // it stands for.
        UpdateBackground(isBonusTask: true, isCompleted: false);
    }

    private void UpdateBackground(bool isBonusTask, bool isCompleted)
    {
        // Bonus wins over completed, so a finished bonus task keeps the bonus style. The opacity
        // on the next line depends on completion alone, so that card still fades to 0.75 by
        // default.
        BackgroundImage.Style = isBonusTask ? BackgroundTaskBonus : isCompleted ? BackgroundTaskCompleted : BackgroundTaskActive;
        BackgroundImage.Color = Color.White.WithAlpha(isCompleted ? BackgroundTransparencyTaskCompleted : 1);
    }
}
