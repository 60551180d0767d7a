namespace Pallmere.Game.World;

/// <summary>Published when a finger or a mouse button acts on the game world.</summary>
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
        /// <summary>
        /// The pointer: 0 for the first finger or the left mouse button, 1 for the second finger or the right mouse button.
        /// </summary>
        public int PointerId;

        /// <summary>The position in pixels. Its z is always 0.</summary>
        public Vector3 ScreenPosition;

        /// <summary>The position where the press began.</summary>
        public Vector3 StartScreenPosition;

        public bool Pressed;
    }
}

public readonly record struct MouseScrollEvent(float DeltaScroll) : IMessage;

/// <summary>Published when two fingers or the mouse wheel zoom the world. A scale above 1 moves the camera closer.</summary>
public readonly record struct PinchEvent(Vector2 Center, float PinchScale) : IMessage;

/// <summary>Ends the drag of the camera, wherever the finger is.</summary>
public readonly record struct StopCameraDraggingEvent : IMessage;
