namespace Pallmere.Game.People;

/// <summary>Lets charts name what a model is to do by a description instead of by its animator's parameters.</summary>
public sealed class AnimatorAccess : Component
{
    public required Animator Animator { get; init; }

    public void ApplyActivity(AnimatorActivityDescription activityDescription)
    {
        Animator.SetInteger(activityDescription.ActivityParameter.Hash, activityDescription.ActivityIndex);
        if (activityDescription.TriggerParameter is { } trigger)
            Animator.SetTrigger(trigger.Hash);
    }
}

public sealed class AnimatorParameterDescription : ConfiguredAsset
{
    public int Hash => Animator.HashOf(Name);
}

public sealed class AnimatorActivityDescription : ConfiguredAsset
{
    public required AnimatorParameterDescription ActivityParameter { get; init; }

    public AnimatorParameterDescription? TriggerParameter { get; init; }

    public int ActivityIndex { get; init; }
}
