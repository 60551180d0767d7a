namespace Pallmere.Game.MergeBoard;

/// <summary>The bubble around a piece. It shows the item in the piece's place.</summary>
public sealed class MergeTwoBoardItemBubbleOverlayView : Component, IAnimationListener
{
    private const string Popping = "BubblePopp";

    [UiRef] public ZoneTypeImage TypeImage = null!;
    [UiRef] public AnimatorLight Animator = null!;

    private Action? _onBubblePopped;

    public void SetData(Key item, bool hasJustBeenAdded)
    {
        TypeImage.ZoneType = item;
        if (hasJustBeenAdded)
            Animator.SetAnimationStateImmediately("BubbleAppear");
        Animator.AnimationState = "BubbleNormal";
    }

    /// <summary>Pops the bubble. If this is called again in the meantime, only the later callback is called.</summary>
    public void PopItemBubble(Action onBubblePopped)
    {
        _onBubblePopped = onBubblePopped;
        if (Animator.AnimationState != Popping)
            Animator.SetAnimationStateImmediately(Popping);
    }

    public void OnAnimationEvent(AnimationEvent moment) => _onBubblePopped?.Invoke();
}
