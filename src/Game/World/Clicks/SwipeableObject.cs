/*
 * Collects the callbacks for a swipe over a world object and hands them to the inherited Answer.
 */
namespace Pallmere.Game.World;

public sealed class SwipeableObject : AbstractClickableObject
{
    private Action? _onSwipeAction;

    public void RegisterOnSwipe(Action callback) => _onSwipeAction += callback;

    public void UnregisterFromSwipe(Action callback) => _onSwipeAction -= callback;

    public void OnPointerSwipe() => Answer(_onSwipeAction);
}
