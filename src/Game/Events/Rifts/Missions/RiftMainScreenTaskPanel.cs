namespace Pallmere.Game.Events;

public sealed class RiftMainScreenTaskPanel : CharacterWidget
{
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public ZoneTypeImage TaskIcon = null!;
    [UiRef] public LocalizedMeshText Description = null!;
    [UiRef] public Label Counter = null!;
    [UiRef] public ZoneTypeImage RewardIcon = null!;
    [UiRef] public Label RewardAmount = null!;
    [UiRef] public Animator Animator = null!;
    [UiRef] public Button GuidanceButton = null!;

    public UiViewType MainViewType = null!;

    private Key _task;
    private bool _alreadyFinished;

    private enum TaskState
    {
        Active = 0,
        AnimateToFinished = 1,
        Finished = 2,
    }

    public void SetTask(StageChallengeInfo task, ZoneIntData reward)
    {
        var isDone = task.CollectedItemCount >= task.TotalItemCount;
        var state = !isDone
            ? TaskState.Active
            : task.ChallengeKey != _task || _alreadyFinished
            ? TaskState.Finished
            : TaskState.AnimateToFinished;
        _task = task.ChallengeKey;
        _alreadyFinished = isDone;
        GuidanceButton.SceneObject.ActiveSelf = !isDone;
        TaskIcon.ZoneType = _task;
        Description.Key = UiLoca.LocaName(_task);
        Counter.Text = $"{Math.Min(task.CollectedItemCount, task.TotalItemCount)} / {task.TotalItemCount}";
        RewardIcon.ZoneType = reward.ZoneType;
        RewardAmount.Text = $"{reward.Value}";
        Animator.SetInteger("RiftTaskState", (int)state);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(GuideMeToStageChallenge);

    private void GuideMeToStageChallenge()
    {
        if (GuidanceService.GuideMeToStageChallenge(_task))
            MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(MainViewType));
    }
}
