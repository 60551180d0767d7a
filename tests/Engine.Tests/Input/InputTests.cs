namespace Pallmere.Engine.Tests.Input;

public class InputTests
{
    [Fact]
    public void Everything_the_player_does_arrives_in_order_and_in_window_pixels()
    {
        var seen = new List<InputEvent>();
        Robot.Play(() => GameHost.Run("Test", static () => { }, 400, 300), Script);
        Assert.Equal(
            [
                new InputEvent { Kind = InputKind.PointerDown, Pointer = 0, Position = new(100, 225) },
                new InputEvent { Kind = InputKind.PointerDown, Pointer = 1, Position = new(200, 75) },
                new InputEvent { Kind = InputKind.PointerUp, Pointer = 0, Position = new(100, 225) },
                new InputEvent { Kind = InputKind.PointerDown, Pointer = 0, Position = new(300, 150) },
                new InputEvent { Kind = InputKind.PointerCancel, Pointer = 1, Position = new(200, 75) },
                new InputEvent { Kind = InputKind.PointerDown, Pointer = PointerId.RightMouse, Position = new(10, 20) },
                new InputEvent { Kind = InputKind.Wheel, Wheel = new(0, -2), Position = new(10, 20) },
                new InputEvent { Kind = InputKind.KeyDown, Key = KeyCode.V, Modifiers = KeyModifiers.Command },
                new InputEvent { Kind = InputKind.KeyUp, Key = KeyCode.V, Modifiers = KeyModifiers.Command },
                new InputEvent { Kind = InputKind.Text, Text = "Zoë 🐑" },
            ],
            seen);

        IEnumerator Script(Robot robot)
        {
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
            seen.AddRange(InputQueue.Current);
            yield return null;
            Assert.Equal(0, InputQueue.Current.Length);

            Clipboard.Text = "copied";
            Assert.Equal("copied", Clipboard.Text);
        }
    }
}
