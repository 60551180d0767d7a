/*
 * Supplies the animation step of InteractBehaviour, with a variant that the caller sets.
 */
namespace Pallmere.Game.People;

public sealed class InteractAnimationBehaviour : InteractBehaviour
{
    public int Variant { get; set; }

    protected override AnimationActivityAction RequestAnimation() =>
        Actions.RequestAnimationActivity(InteractionType, InteractDirection, Variant);
}
