namespace Pallmere.Game.Hud;

/// <summary>Several steps of a flight, one after the other. The next step begins in the frame after the last one has ended.</summary>
public sealed class ItemAnimationSequence : Component
{
    private const int NoAnimation = -1;

    [UiRef] private readonly ItemAnimation[] _animations = [];
    private int _currentIdx = NoAnimation;

    public bool HasStepsLeft => _currentIdx != NoAnimation;

    public ItemAnimation? GetItemAnimation(int idx) => idx >= 0 && idx < _animations.Length ? _animations[idx] : null;

    public void StartAnimation(MovingItemResource item) => Begin(0, item);

    /// <returns>The move of this frame.</returns>
    public Vector2 EvaluateAnimation(float deltaTime, MovingItemResource item)
    {
        if (GetItemAnimation(_currentIdx) is not { } step)
            return Vector2.Zero;
        var (isRunning, move) = step.EvaluateAnimation(deltaTime, item);
        if (!isRunning)
            Begin(_currentIdx + 1, item);
        return move;
    }

    public void StopAnimation() => GetItemAnimation(_currentIdx)?.StopRunningAnimation();

    private void Begin(int idx, MovingItemResource item)
    {
        _currentIdx = idx < _animations.Length ? idx : NoAnimation;
        GetItemAnimation(_currentIdx)?.InitAnimation(item);
    }
}
