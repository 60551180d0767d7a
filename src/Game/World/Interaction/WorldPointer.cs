/*
 * Goes through the window's current input at every update and publishes wheel turns and pointer
 * events. Two slots carry position and pressed state from one event to the next, so that moves and
 * releases are reported just for a pointer that was pressed.
 */
namespace Pallmere.Game.World.Interaction;

/// <summary>Turns what fingers and mouse do on the window into the messages that the interaction modes follow.</summary>
public sealed class WorldPointer : Component, IUpdate
{
    private readonly PointerEvent.PointerData[] _slots = [new() { PointerId = 0 }, new() { PointerId = 1 }];

    public required MessageHub MessageHub { get; init; }

    public void Update()
    {
        for (var i = 0; i < InputQueue.Current.Length; i++)
            Take(InputQueue.Current[i]);
    }

    /// <summary>
    /// A mouse button shares its slot with a finger, so the right button acts as the second finger.
    /// Other pointers get -1 and are ignored.
    /// </summary>
    private static int SlotOf(int pointer) => pointer switch
    {
        0 or PointerId.LeftMouse => 0,
        1 or PointerId.RightMouse => 1,
        _ => -1,
    };

    private void Take(in InputEvent input)
    {
        if (input.Kind == InputKind.Wheel && input.Wheel.Y != 0)
            MessageHub.Publish(new MouseScrollEvent(input.Wheel.Y));
        // This relies on the order of InputKind: kinds after PointerCancel end here.
        if (input.Kind > InputKind.PointerCancel || SlotOf(input.Pointer) is not (>= 0 and var index))
            return;
        ref var slot = ref _slots[index];
        var wasPressed = slot.Pressed;
        slot.ScreenPosition = new Vector3(input.Position, 0);
        if (input.Kind == InputKind.PointerDown)
            slot.StartScreenPosition = slot.ScreenPosition;
        // A move keeps the state but can't begin a press, so hovering publishes nothing. A release
        // clears it and is still published because of wasPressed.
        slot.Pressed = input.Kind == InputKind.PointerDown || input.Kind == InputKind.PointerMove && wasPressed;
        if (wasPressed || slot.Pressed)
            MessageHub.Publish(new PointerEvent(TypeOf(input.Kind), slot));
    }

    /// <summary>
    /// A cancelled pointer is reported as Up, so that whoever follows the press sees it end.
    /// </summary>
    private static PointerEvent.EventType TypeOf(InputKind kind) => kind switch
    {
        InputKind.PointerDown => PointerEvent.EventType.Down,
        InputKind.PointerMove => PointerEvent.EventType.Move,
        _ => PointerEvent.EventType.Up,
    };
}
