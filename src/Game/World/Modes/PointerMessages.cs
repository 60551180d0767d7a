namespace Pallmere.Game.World;

/// <summary>What a finger or mouse button did on the game world.</summary>
public readonly record struct PointerEvent(PointerEvent.EventType Type, PointerEvent.PointerData Data) : IMessage
{
    public enum EventType
    {
        None = 0,
        Down = 1,
        Move = 2,
        Up = 3,
    }

    public struct PointerData
    {
        /// <summary>0 for the first finger or the left mouse button, 1 for the second or the right one.</summary>
        public int PointerId;

        /// <summary>In pixels; z is always 0.</summary>
        public Vector3 ScreenPosition;

        /// <summary>Where the press began.</summary>
        public Vector3 StartScreenPosition;

        public bool Pressed;
    }
}

public readonly record struct MouseScrollEvent(float DeltaScroll) : IMessage;

/// <summary>Two fingers or the wheel zoom the world: above 1 brings the camera closer.</summary>
public readonly record struct PinchEvent(Vector2 Center, float PinchScale) : IMessage;

/// <summary>Ends a camera drag, wherever the finger is.</summary>
public readonly record struct StopCameraDraggingEvent : IMessage;
