/*
 * Holds the states of a character that stands, makes a gesture or works on an object. Start writes
 * the activity to the animator, Update returns true to hold the state, and Finished cleans up
 * before the next state starts. The states share MovementLayerData: Interaction is the request
 * they follow, and AnimatorStateListener tells them that an animation has ended.
 */
using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

internal sealed class StandingState : State<MovementLayerData>
{
    public override void Start() => Data.Animator.SetInteger(ActivityHash, Data.DefaultAnimatorActivityIndex);

    public override bool Update() => false;

    /// <summary>
    /// RunningState measures its pace from LastPosition. Without this update, a move made while
    /// standing would count as distance covered in the first frame of the run.
    /// </summary>
    public override void Finished() => Data.LastPosition = Data.Transform.Position;
}

/// <summary>Plays a gesture until another one is requested, or only once if it exits when complete.</summary>
internal sealed class AnimationState(int activity, Key interactionType, bool exitWhenComplete) : State<MovementLayerData>
{
    private int _variant;

    public override void Start()
    {
        if (exitWhenComplete)
            Data.AnimatorStateListener += WaitForAnimationFinished;
        _variant = Data.Variant;
        Data.Animator.SetInteger(ActivityHash, activity);
        Data.Animator.SetInteger(VariantHash, _variant);
    }

    /// <summary>
    /// A new variant of the same gesture also ends the state. If variant 1 plays and 2 is
    /// requested, the machine goes back to standing and can enter this state again with 2.
    /// </summary>
    public override bool Update() => Data.Interaction == interactionType && Data.Variant == _variant;

    public override void Finished()
    {
        Data.Animator.SetInteger(VariantHash, 0);
        Data.LastPosition = Data.Transform.Position;
        if (exitWhenComplete)
            Data.AnimatorStateListener -= WaitForAnimationFinished;
    }

    private void WaitForAnimationFinished(Key animation)
    {
        if (animation == interactionType && Data.Interaction == interactionType)
            Data.Interaction = Key.None;
    }
}

/// <summary>Plays the animation for work on an object once.</summary>
internal sealed class CollectActionState(int activity, Key interactionType) : State<MovementLayerData>
{
    private bool _animationFinished;
    private int _interactionCounter;

    public override void Start()
    {
        // The same instance serves all requests for this interaction, so the result of the
        // previous one has to be reset.
        _animationFinished = false;
        _interactionCounter = Data.InteractionCounter;
        Data.AnimatorStateListener += WaitForAnimationFinished;
        Data.Animator.SetInteger(ActivityHash, activity);
        Data.Animator.SetInteger(VariantHash, Data.Variant);
        Data.AgentView.AnimationEventTrigger?.Target = Data.TargetEntity;
    }

    public override bool Update() => !_animationFinished && Data.Interaction == interactionType;

    public override void Finished()
    {
        Data.AnimatorStateListener -= WaitForAnimationFinished;
        // The same work may have been requested again in the meantime. That request is kept.
        if (Data.Interaction == interactionType && Data.InteractionCounter == _interactionCounter)
            Data.Interaction = Key.None;
        Data.Animator.SetInteger(VariantHash, 0);
    }

    /// <summary>
    /// Once set, the flag stays set, even if the end of another animation is reported before the
    /// next Update.
    /// </summary>
    private void WaitForAnimationFinished(Key animation) => _animationFinished |= animation == interactionType;
}
