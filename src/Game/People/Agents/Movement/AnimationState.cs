/*
 * Plays one gesture for as long as Data requests the same interaction and variant. With
 * exitWhenComplete, the end of the animation withdraws the request, and the next Update then lets
 * the machine leave the state.
 */
using static Pallmere.Game.People.MovementLayerData;

namespace Pallmere.Game.People;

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

    public override bool Update() => Data.Interaction == interactionType && Data.Variant == _variant;

    public override void Finished()
    {
        Data.Animator.SetInteger(VariantHash, 0);
        Data.LastPosition = Data.Transform.Position;
        if (exitWhenComplete)
            Data.AnimatorStateListener -= WaitForAnimationFinished;
    }

    /// <summary>
    /// The request is cleared only if it is still for this gesture, so a newer one survives the end
    /// of the old animation.
    /// </summary>
    private void WaitForAnimationFinished(Key animation)
    {
        if (animation == interactionType && Data.Interaction == interactionType)
            Data.Interaction = Key.None;
    }
}
