namespace Pallmere.Engine.Animations;

/// <summary>For models whose animator may not know a parameter.</summary>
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
