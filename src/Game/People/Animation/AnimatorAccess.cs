namespace Pallmere.Game.People;

/// <summary>
/// Lets charts request a model's animation with a description instead of the animator's parameters, and wait for its end.
/// </summary>
public sealed class AnimatorAccess : Component
{
    public const string ReadyTag = "Ready";

    private Dictionary<AnimatorActivityDescription, AnimatorActivityBehavior>? _activityLookup;

    [Install] public ICoroutineService CoroutineService = null!;

    public required Animator Animator { get; init; }

    /// <summary>The description of the animator, which is only needed to reset it.</summary>
    public AnimatorDescription? AnimatorDescription { get; init; }

    /// <summary>Whether everything is set. Missing parts are logged.</summary>
    public bool IsValid => Has(Animator, "AnimatorController") & Has(AnimatorDescription, "AnimatorDescription");

    public void ApplyActivity(AnimatorActivityDescription activityDescription)
    {
        ApplyParameter(activityDescription.ActivityParameter, activityDescription.ActivityIndex);
        if (activityDescription.TriggerParameter is { } trigger)
            ApplyParameter(trigger);
    }

    public void ApplyParameter(AnimatorParameterDescription parameter, bool value) => Animator.SetBool(parameter.Hash, value);

    public void ApplyParameter(AnimatorParameterDescription parameter, int value) => Animator.SetInteger(parameter.Hash, value);

    public void ApplyParameter(AnimatorParameterDescription parameter, float value) => Animator.SetFloat(parameter.Hash, value);

    public void ApplyParameter(AnimatorParameterDescription trigger) => Animator.SetTrigger(trigger.Hash);

    public float GetParameterFloatValue(AnimatorParameterDescription parameter) => Animator.GetFloat(parameter.Hash);

    public int GetParameterIntValue(AnimatorParameterDescription parameter) => Animator.GetInteger(parameter.Hash);

    public bool GetParameterBoolValue(AnimatorParameterDescription parameter) => Animator.GetBool(parameter.Hash);

    public void ChangeLayerWeight(int layer, float offset) => Animator.SetLayerWeight(layer, Animator.GetLayerWeight(layer) + offset);

    public void ResetAll() => AnimatorDescription!.Layers.ForEach(layer => ApplyActivity(layer.ResetActivity));

    public bool IsReady() => Animator.Current?.Tag == ReadyTag;

    /// <summary>Returns whether the activity is playing. It is always false if no state identifies itself with the activity.</summary>
    public bool IsPlayingAnimation(AnimatorActivityDescription activityDescription) =>
        (_activityLookup ??= InitLookup()).GetValueOrDefault(activityDescription)?.IsActive == true;

    public void WaitForStart(AnimatorActivityDescription activity, IStateChartDoActivity? waitActivity) =>
        WaitUntil(() => IsPlayingAnimation(activity), () => waitActivity?.Complete());

    /// <summary>
    /// Completes the wait when the activity has ended. If the activity hasn't begun yet, this waits for its beginning first.
    /// </summary>
    public void WaitForFinished(AnimatorActivityDescription activity, IStateChartDoActivity? waitActivity) =>
        WaitUntil(() => IsPlayingAnimation(activity), () => WaitUntil(() => !IsPlayingAnimation(activity), () => waitActivity?.Complete()));

    public void WaitForReady(IStateChartDoActivity? waitActivity)
    {
        if (waitActivity == null)
            return;
        ResetAll();
        WaitUntil(IsReady, () => waitActivity.Complete());
    }

    public void ApplyActivityAndWaitForStart(AnimatorActivityDescription activityDescription, IStateChartDoActivity? activity)
    {
        ApplyActivity(activityDescription);
        WaitForStart(activityDescription, activity);
    }

    public void ApplyActivityAndWaitForFinished(AnimatorActivityDescription activityDescription, IStateChartDoActivity? activity)
    {
        ApplyActivity(activityDescription);
        WaitForFinished(activityDescription, activity);
    }

    public void StopAnimator() => Animator.Enabled = false;

    public void StartAnimator() => Animator.Enabled = true;

    private bool Has(EngineObject? part, string name)
    {
        if (part.IsAlive())
            return true;
        CoreLogger.Error(
            PallmereClientLoggerCategory.PallmereClient_Animation, $"{SceneObject.ScenePath}.AnimatorAccess: the {name} is null");
        return false;
    }

    private Dictionary<AnimatorActivityDescription, AnimatorActivityBehavior> InitLookup() =>
        Animator.GetBehaviours<AnimatorActivityBehavior>()
        .Where(static behaviour => behaviour.IdBehaviour != null)
        .ToDictionary(static behaviour => behaviour.IdBehaviour!.Id);

    private void WaitUntil(Func<bool> condition, Action then)
    {
        CoroutineService.StartCoroutine(Wait());

        // The service continues after the model is destroyed, so the routine has to check whether the model still exists.
        IEnumerator Wait()
        {
            while (this.IsAlive() && !condition())
                yield return null;
            if (this.IsAlive())
                then();
        }
    }
}
