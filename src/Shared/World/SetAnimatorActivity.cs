namespace Pallmere.Shared.World;

/// <summary>Sets the activity of an animator when it appears.</summary>
[Spare]
public sealed class SetAnimatorActivity : Component
{
    private static readonly int Activity = Animator.HashOf("Activity");

    public required Animator Animator { get; init; }

    public int ActivityNumber { get; init; }

    protected override void OnStarted() => Animator.SetInteger(Activity, ActivityNumber);
}
