namespace Pallmere.Game.Events;

/// <summary>A daily task. After it was completed, it stays visible until the next day.</summary>
public sealed class DailyTaskGoldenPassTaskView : GoldenPassTaskView
{
    private const string DailyTaskState = "DailyTaskState";
    private const int ActiveAnimatorState = 1;
    private const int FinishedAnimatorState = 2;
    private const int InstantTransitionToCompleted = 3;

    public override void Init(ZoneGoldenPassTaskInfo viewTaskInfo, Key rewardType)
    {
        base.Init(viewTaskInfo, rewardType);
        Animator.SetInteger(DailyTaskState, IsComplete ? InstantTransitionToCompleted : ActiveAnimatorState);
    }

    protected override void OnTaskComplete() => Animator.SetInteger(DailyTaskState, FinishedAnimatorState);
}
