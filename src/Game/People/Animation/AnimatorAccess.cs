namespace Pallmere.Game.People;

/// <summary>Lets charts name what a model is to do by a description instead of by its animator's parameters, and wait for it.</summary>
public sealed class AnimatorAccess : Component
{
    public const string ReadyTag = "Ready";

    private Dictionary<AnimatorActivityDescription, AnimatorActivityBehavior>? _activityLookup;

    [Install] public ICoroutineService CoroutineService = null!;

    public required Animator Animator { get; init; }

    /// <summary>Only resetting needs it.</summary>
    public AnimatorDescription? AnimatorDescription { get; init; }

    /// <summary>Logs what is missing.</summary>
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

    /// <summary>Never, if no state is identified with the activity.</summary>
    public bool IsPlayingAnimation(AnimatorActivityDescription activityDescription) =>
        (_activityLookup ??= InitLookup()).GetValueOrDefault(activityDescription)?.IsActive == true;

    public void WaitForStart(AnimatorActivityDescription activity, IStateChartDoActivity? waitActivity) =>
        WaitUntil(() => IsPlayingAnimation(activity), () => waitActivity?.Complete());

    /// <summary>For one that hasn't begun, it waits for the start first.</summary>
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

        // The service outlives the model, so the routine has to notice its end.
        IEnumerator Wait()
        {
            while (this.IsAlive() && !condition())
                yield return null;
            if (this.IsAlive())
                then();
        }
    }
}
