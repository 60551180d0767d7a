/*
 * Checks the way of input from SDL events to InputQueue. In the first test a Robot feeds touches,
 * mouse, keys and text into a running game, and the script copies what the queue holds one frame
 * later. The comparison follows once the game has ended. The second test needs no window and adds
 * a raw event itself.
 */
using SDL;

namespace Pallmere.Engine.Tests.Input;

public class InputTests
{
    [Fact]
    public void Everything_the_player_does_arrives_in_order_and_in_window_pixels()
    {
        var seen = new List<InputEvent>();
        Robot.Play(() => GameHost.Run("Test", static () => { }, 400, 300), Script);
        // Fingers get the lowest free pointer: 7 becomes 0 and 9 becomes 1. When 7 is lifted, 8
        // takes over 0, although 9 is still down.
        InputEvent[] expected =
        [
            new() { Kind = InputKind.PointerDown, Pointer = 0, Position = new(100, 225) },
            new() { Kind = InputKind.PointerDown, Pointer = 1, Position = new(200, 75) },
            new() { Kind = InputKind.PointerUp, Pointer = 0, Position = new(100, 225) },
            new() { Kind = InputKind.PointerDown, Pointer = 0, Position = new(300, 150) },
            new() { Kind = InputKind.PointerCancel, Pointer = 1, Position = new(200, 75) },
            new() { Kind = InputKind.PointerDown, Pointer = PointerId.RightMouse, Position = new(10, 20) },
            new() { Kind = InputKind.Wheel, Wheel = new(0, -2), Position = new(10, 20) },
            new() { Kind = InputKind.KeyDown, Key = KeyCode.V, Modifiers = KeyModifiers.Command },
            new() { Kind = InputKind.KeyUp, Key = KeyCode.V, Modifiers = KeyModifiers.Command },
            new() { Kind = InputKind.Text, Text = "Zoë 🐑" },
        ];
        Assert.Equal(expected.Select(WithoutTime), seen.Select(WithoutTime));

        // The moment differs from run to run, so it is left out of the comparison.
        static InputEvent WithoutTime(InputEvent input) => input with { Moment = 0 };

        IEnumerator Script(Robot robot)
        {
            // SDL sends text only while text input is started, so without this the typed text
            // would not arrive.
            TextInput.Start(new Vector2(10, 10), new Vector2(100, 20));
            robot.Touch(InputKind.PointerDown, 7, 100, 225);
            robot.Touch(InputKind.PointerDown, 9, 200, 75);
            robot.Touch(InputKind.PointerUp, 7, 100, 225);
            robot.Touch(InputKind.PointerDown, 8, 300, 150);
            robot.Touch(InputKind.PointerCancel, 9, 200, 75);
            robot.Press(10, 20, PointerId.RightMouse);
            robot.Wheel(10, 20, -2);
            robot.Hit(KeyCode.V, KeyModifiers.Command);
            robot.Type("Zoë 🐑");
            yield return null;
            // Copied at once, as the queue holds the events of one frame; the check after the next
            // yield finds it empty.
            seen.AddRange(InputQueue.Current);
            yield return null;
            Assert.Equal(0, InputQueue.Current.Length);

            Clipboard.Text = "copied";
            Assert.Equal("copied", Clipboard.Text);
        }
    }

    [Fact]
    public void No_event_is_older_than_the_last_frame()
    {
        Time.FixedDelta = null;
        _ = SDL3.SDL_GetTicksNS(); // The first call starts the clock.
        // Taken just before the reading is noted, so it is a lower bound for the moment that the
        // queue remembers.
        var lastFrame = Time.SinceStart;
        InputQueue.NoteReading();
        // Time 0 lies before that reading. The queue has to raise it, or the event would seem to
        // come from before the last frame.
        InputQueue.Add(new SDL_Event { motion = { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, timestamp = 0 } });
        Assert.InRange(InputQueue.Current[^1].Moment, lastFrame, Time.SinceStart);
    }
}
