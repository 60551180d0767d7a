namespace Pallmere.Engine.Animations;

/// <summary>Sets parameters on models whose animator may not know them.</summary>
public static class AnimatorExtension
{
    public static void SafeSetInteger(this Animator animator, int hash, int value)
    {
        if (animator.HasParameter(hash))
            animator.SetInteger(hash, value);
    }

    public static void SafeSetTrigger(this Animator animator, int hash)
    {
        if (animator.HasParameter(hash))
            animator.SetTrigger(hash);
    }
}
