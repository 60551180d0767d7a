/*
 * Hands an activity and its variant to an animator as parameters, with a trigger only when forced.
 */
namespace Pallmere.Game.Farm;

internal static class AnimatorExtensions
{
    public static void SetActivity(this Animator animator, int activity, int variant, bool force)
    {
        animator.SetInteger("Activity", activity);
        animator.SetInteger("Variant", variant);
        if (force)
            animator.SetTrigger("ForceInstantChange");
    }
}
