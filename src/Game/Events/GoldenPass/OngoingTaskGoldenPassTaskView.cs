/*
 * Plays the completion of an ongoing task through an integer parameter of the animator.
 * OnTaskComplete sets it to 1, and the animation's Refresh event then raises
 * ReadyForTaskRefreshEvent for the subscribers.
 */
namespace Pallmere.Game.Events;

/// <summary>An ongoing task. When the animation has removed a completed one, it asks for the next.</summary>
[NeedsAnimationEvent(RefreshAnimationIdentifier)]
public sealed class OngoingTaskGoldenPassTaskView : GoldenPassTaskView
{
    private const string RefreshAnimationIdentifier = "Refresh";
    private const string IsCompleted = "IsCompleted";

    [UiRef(Own = true)] public AnimationEventTrigger AnimationEventReceiver = null!;

    public event Action? ReadyForTaskRefreshEvent;

    public override void Init(ZoneGoldenPassTaskInfo viewTaskInfo, Key rewardType)
    {
        base.Init(viewTaskInfo, rewardType);
        // Clears the completed state, so that a view whose last task was completed can show the
        // next one.
        Animator.SetInteger(IsCompleted, 0);
    }

    protected override void OnTaskComplete() => Animator.SetInteger(IsCompleted, 1);

    protected override void OnCreated()
    {
        base.OnCreated();
        AnimationEventReceiver.Trigger += name =>
        {
            if (name == RefreshAnimationIdentifier)
                ReadyForTaskRefreshEvent?.Invoke();
        };
    }
}
