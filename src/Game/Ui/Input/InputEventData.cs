namespace Pallmere.Game.Ui;

/// <summary>Two fingers that move towards or away from each other.</summary>
/// <param name="Scale">The squared length of the difference between the movements of the two fingers in this frame.</param>
/// <param name="IsZoomIn">Whether the fingers move apart.</param>
/// <param name="MiddlePosition">The point between the fingers, in pixels of the window.</param>
public readonly record struct PinchEventData(float Scale, bool IsZoomIn, Vector2 MiddlePosition);

public enum MoveDirection
{
    Left,
    Up,
    Right,
    Down,
    None,
}

public readonly record struct SwipeEventData(PointerData EventData, MoveDirection Direction, float Duration);

public readonly record struct PointerPressureEventData(PointerData EventData, float Pressure);

public interface ISwipeHandler
{
    void OnSwipe(SwipeEventData swipe);
}

public interface IPointerPressureHandler
{
    void OnPointerPressure(PointerPressureEventData pressure);
}
