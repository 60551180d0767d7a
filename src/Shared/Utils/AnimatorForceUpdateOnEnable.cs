namespace Pallmere.Shared.Utils;

/// <summary>Poses the animator in the frame in which its object appears.</summary>
[Spare]
public sealed class AnimatorForceUpdateOnEnable : Component
{
    public required Animator Animator { get; init; }

    protected override void OnEnabled() => Animator.Advance(0);
}
