namespace Pallmere.Game.World;

/// <summary>Sets what the animators of a view play, and counts their rounds for a chart that waits.</summary>
public sealed class AnimatorView : Component, IAnimationLoopCounter
{
    private static readonly int ActivityHash = Animator.HashOf("Activity");
    private static readonly int VariantHash = Animator.HashOf("Variant");
    private static readonly int ActivityChangeHash = Animator.HashOf("ActivityChange");

    private int? _loopCount;
    private IStateChartDoActivity? _stateChartActivity;
    private int _lastActivity;
    private bool _resetOnFinish;
    private bool _hasLeftLastState;

    /// <summary>Those on its own object, or else those below.</summary>
    private List<Animator> Animators => field ??= Get<Animator>() is { } own ? [own] : [.. SceneObject.GetAllInChildren<Animator>()];

    /// <summary>A newer request drops the older one's activity.</summary>
    /// <param name="variantIndex">Below 0 the variant stays.</param>
    /// <param name="loopCount">Without it the activity never completes.</param>
    public void PlayAnimation(int activityIndex, int variantIndex, int? loopCount, bool resetOnFinish, IStateChartDoActivity? activity)
    {
        _hasLeftLastState = false;
        _stateChartActivity = activity;
        _loopCount = loopCount;
        _resetOnFinish = resetOnFinish;
        _lastActivity = Animators[0].GetInteger(ActivityHash);
        Change(ActivityHash, activityIndex);
        if (variantIndex >= 0)
            Change(VariantHash, variantIndex);
    }

    public void PlayAnimation(int activityIndex, int? loopCount, bool resetOnFinish, IStateChartDoActivity? activity) =>
        PlayAnimation(activityIndex, -1, loopCount, resetOnFinish, activity);

    public void ResetActivity() => Change(ActivityHash, _lastActivity);

    /// <summary>The first call after a request is the end of what played before it.</summary>
    public void ReduceLoopCounter()
    {
        if (!_hasLeftLastState)
        {
            _hasLeftLastState = true;
            return;
        }

        if (_loopCount == null || --_loopCount > 0)
            return;
        var finished = _stateChartActivity;
        _stateChartActivity = null;
        // First, since the chart may ask for the next animation as soon as it goes on.
        if (_resetOnFinish)
            ResetActivity();
        finished?.Complete();
    }

    private void Change(int parameter, int value)
    {
        if (Animators[0].GetInteger(parameter) == value)
            return;
        foreach (var animator in Animators)
        {
            animator.SetInteger(parameter, value);
            animator.SetTrigger(ActivityChangeHash);
        }
    }
}

/// <summary>Sits beside an animator and passes on the mark at the end of each step of its clips.</summary>
public sealed class AnimationStepSequenceListener : Component, IAnimationListener
{
    public event Action? OnAnimationStepFinished;

    public void StepSequence() => OnAnimationStepFinished?.Invoke();

    void IAnimationListener.OnAnimationEvent(AnimationEvent moment)
    {
        if (moment.Text == nameof(StepSequence))
            StepSequence();
    }
}
