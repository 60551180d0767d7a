namespace Pallmere.Game.World;

/// <summary>Sets the activity of a view's animators, and counts finished loops for a chart that waits for them.</summary>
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

    /// <summary>The animators on the component's own object, or those of its children if there are none.</summary>
    private List<Animator> Animators => field ??= Get<Animator>() is { } own ? [own] : [.. SceneObject.GetAllInChildren<Animator>()];

    /// <summary>Plays an animation. The activity of an earlier request is dropped.</summary>
    /// <param name="variantIndex">The variant. A value below 0 keeps the current one.</param>
    /// <param name="loopCount">The number of loops after which the activity completes. Without it, the activity never completes.</param>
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

    /// <summary>Counts a finished loop. The first call after a request belongs to the previous animation.</summary>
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
        // This comes first, because the chart can request the next animation as soon as it continues.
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
