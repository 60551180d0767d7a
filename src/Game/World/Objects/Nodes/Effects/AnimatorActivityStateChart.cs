namespace Pallmere.Game.World;

/// <summary>Sets the activity of the loaded view's animators, then runs its child.</summary>
public sealed class AnimatorActivityStateChart : BaseStateChart
{
    private AnimatorView? _animator;

    public required BaseStateChart AnimationTriggeredStateChart { get; init; }

    public required int InteractionActivityIndex { get; init; }

    public int InteractionVariantIndex { get; init; } = -1;

    /// <summary>The activity that is set whenever the node ends, unless it is below 0.</summary>
    public int AbortActivityIndex { get; init; } = -1;

    /// <summary>Whether the child waits until the animation has played once.</summary>
    public bool WaitForFinish { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var play = editor.State("PlayAnimationState");
        init.Transition().Target(play);
        play.Do(PlayAnimation);
        play.Transition().Target(editor.State("AnimationTriggeredState").NestWithResult(AnimationTriggeredStateChart, success, fail));
    }

    protected override void OnCleanupNestingLevel(bool isTerminating)
    {
        if (AbortActivityIndex >= 0 && _animator.IsAlive())
            _animator.PlayAnimation(AbortActivityIndex, 0, resetOnFinish: false, null);
    }

    private void PlayAnimation(IStateChartDoActivity activity)
    {
        var view = WorldObject.LoadedView!;
        _animator = view.Get<AnimatorView>() ?? view.Add<AnimatorView>();
        _animator.PlayAnimation(
            InteractionActivityIndex, InteractionVariantIndex, 1, resetOnFinish: false, WaitForFinish ? activity : null);
        if (!WaitForFinish)
            activity.Complete();
    }
}
