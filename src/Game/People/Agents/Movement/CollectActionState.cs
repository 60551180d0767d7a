/*
 * Plays a work animation until it ends or another interaction is requested. The end arrives
 * through AnimatorStateListener, which is subscribed only while the state is active, and Finished
 * then withdraws the request.
 */
using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

/// <summary>Plays the animation for work on an object once.</summary>
internal sealed class CollectActionState(int activity, Key interactionType) : State<MovementLayerData>
{
    private bool _animationFinished;
    private int _interactionCounter;

    public override void Start()
    {
        _animationFinished = false;
        // Remembers which request is being served. If the counter was 3 here and is 4 in Finished,
        // the request stays and standing can start the work again.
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

    private void WaitForAnimationFinished(Key animation) => _animationFinished |= animation == interactionType;
}
