namespace Pallmere.Game.Events;

/// <summary>Shows a gift that grows into view.</summary>
[Spare]
public sealed class SpecialRewardScreenView : EventScreenView
{
    [UiRef] public Animator Animator = null!;

    protected override void OnOpeningView() => Animator.SetBool("Show", true);
}
