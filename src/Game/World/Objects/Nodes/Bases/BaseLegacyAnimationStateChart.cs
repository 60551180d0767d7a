/*
 * Runs the subclass's PlayAnimation as the activity of a single state and succeeds when that
 * activity completes. PlayFirst finds the animator and clip for it, and Play decides when the
 * activity ends: after the clip's length, or at once if WaitUntilFinished is false. The animator
 * is remembered so that an abort can switch it off.
 */
namespace Pallmere.Game.World;

/// <summary>Plays one clip of the object's animators, whatever their parameters are, and succeeds.</summary>
public abstract class BaseLegacyAnimationStateChart : BaseStateChart
{
    private Animator? _lastUsedAnimationComponent;

    [Install] public ITimedTaskService TimedTaskService = null!;

    public bool WaitUntilFinished { get; init; } = true;

    public bool StopAnimationOnAbort { get; init; }

    protected abstract void PlayAnimation(IStateChartDoActivity activity);

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var play = editor.State("PlayAnimationState");
        init.Transition().Target(play);
        play.Do(PlayAnimation);
        play.Transition().Target(success);
    }

    /// <summary>
    /// Without StopAnimationOnAbort the clip simply plays on after the surrounding state has been
    /// left.
    /// </summary>
    protected override void OnAbort()
    {
        if (!StopAnimationOnAbort)
            return;
        _lastUsedAnimationComponent?.Enabled = false;
        _lastUsedAnimationComponent = null;
    }

    /// <summary>
    /// Plays the first clip that matches. If none does, the activity ends at once. On an inactive object the activity never ends.
    /// </summary>
    protected void PlayFirst(Func<AnimationClip, bool> matches, IStateChartDoActivity activity)
    {
        // Inactive children are searched too, so a match on one of them ends the search even if a
        // later animator could play.
        foreach (var animator in WorldObject.SceneObject.GetAllInChildren<Animator>(includeInactive: true))
        {
            if (animator.States.FirstOrDefault(state => matches(state.Clip)) is not { } state)
                continue;
            Play(animator, state, activity);
            return;
        }

        activity.Complete();
    }

    private void Play(Animator animator, AnimatorState state, IStateChartDoActivity activity)
    {
        _lastUsedAnimationComponent = animator;
        // An earlier abort may have disabled this animator.
        animator.Enabled = true;
        if (!animator.IsRunning)
            return;
        animator.Play(state.Name);
        // The wait is taken from the clip, not from the animator's progress: a clip of 2 seconds
        // completes the activity after 2 seconds, even if it loops.
        if (WaitUntilFinished)
            TimedTaskService.AddTask(state.Clip.Length, activity);
        else
            activity.Complete();
    }
}
