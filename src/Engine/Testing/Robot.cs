using System.Collections;
using System.Runtime.CompilerServices;
using System.Runtime.ExceptionServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Pallmere.Engine.Testing;

/// <summary>
/// A player made of code. It runs the real program without a display or sound card and sends it real events of the system. Positions are
/// window pixels from the lower left corner, as in the game.
/// </summary>
public sealed unsafe class Robot
{
    private const int LongestWait = 30;

    private readonly Stack<IEnumerator> _script = new();
    private ExceptionDispatchInfo? _fault;
    private bool _hasBegun;
    private nint _text;

    private Robot(Func<Robot, IEnumerator> script) => _script.Push(script(this));

    /// <summary>
    /// Whether each frame waits for work on other threads. A test that holds back an answer sets this to false, so that frames continue.
    /// </summary>
    public bool WaitsForOtherThreads { get; set => BackgroundWork.TakesTurns = field = value; }

    /// <summary>
    /// Runs the program to its end and returns its exit code. The script continues after each frame, from yield to yield, and may yield
    /// another script to run it. When it ends, the robot closes the window. The player's files are in a new folder or in the given one, so
    /// that a second run can continue where the first one stopped.
    /// </summary>
    public static int Play(Func<int> program, Func<Robot, IEnumerator> script, string? dataFolder = null, DateTime? date = null)
    {
        using var folder = new TestFolder(dataFolder);
        Time.StartAt(date);
        return Play(program, new Robot(script));
    }

    public void Move(float x, float y) =>
        Push(new SDL_Event { motion = { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = X(x), y = Y(y) } });

    public void Press(float x, float y, int pointer = PointerId.LeftMouse) => Button(true, x, y, pointer);

    public void Release(float x, float y, int pointer = PointerId.LeftMouse) => Button(false, x, y, pointer);

    /// <summary>Presses and releases within one frame.</summary>
    public void Click(float x, float y)
    {
        Press(x, y);
        Release(x, y);
    }

    public void Wheel(float x, float y, float steps) =>
        Push(new SDL_Event { wheel = { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, y = steps, mouse_x = X(x), mouse_y = Y(y) } });

    public void Touch(InputKind kind, int finger, float x, float y)
    {
        var type = kind switch
        {
            InputKind.PointerDown => SDL_EventType.SDL_EVENT_FINGER_DOWN,
            InputKind.PointerMove => SDL_EventType.SDL_EVENT_FINGER_MOTION,
            InputKind.PointerUp => SDL_EventType.SDL_EVENT_FINGER_UP,
            _ => SDL_EventType.SDL_EVENT_FINGER_CANCELED,
        };
        Push(new SDL_Event
        {
            tfinger = { type = type, fingerID = (SDL_FingerID)(finger + 1), x = x / Window.Size.X, y = 1 - y / Window.Size.Y },
        });
    }

    public void Hit(KeyCode key, KeyModifiers modifiers = KeyModifiers.None)
    {
        var held = (modifiers.HasFlag(KeyModifiers.Shift) ? SDL_Keymod.SDL_KMOD_LSHIFT : 0)
            | (modifiers.HasFlag(KeyModifiers.Command) ? SDL_Keymod.SDL_KMOD_LCTRL | SDL_Keymod.SDL_KMOD_LGUI : 0)
            | (modifiers.HasFlag(KeyModifiers.Alt) ? SDL_Keymod.SDL_KMOD_LALT : 0);
        Push(new SDL_Event { key = { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = (SDL_Keycode)key, mod = held, down = true } });
        Push(new SDL_Event { key = { type = SDL_EventType.SDL_EVENT_KEY_UP, key = (SDL_Keycode)key, mod = held } });
    }

    /// <summary>Types a text. Let a frame pass before the next call.</summary>
    public void Type(string text)
    {
        Marshal.FreeCoTaskMem(_text);
        _text = Marshal.StringToCoTaskMemUTF8(text);
        Push(new SDL_Event { text = { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = (byte*)_text } });
    }

    /// <summary>Changes the size of the window, up to 2560 x 1600 pixels.</summary>
    public void Resize(int width, int height) => Window.Resize(width, height);

    public void Minimize() => Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });

    public void Restore() => Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });

    /// <summary>Covers the window completely. Some desktops report a minimised window like this.</summary>
    public void Cover() => Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED } });

    public void Uncover() => Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED } });

    /// <summary>Turns to another window, as with Alt and Tab.</summary>
    public void LeaveWindow() => Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });

    public void ReturnToWindow() => Push(new SDL_Event { window = { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED } });

    public void WarnOfLowMemory() => Push(new SDL_Event { common = { type = (uint)SDL_EventType.SDL_EVENT_LOW_MEMORY } });

    public void CloseWindow() => Push(new SDL_Event { quit = { type = SDL_EventType.SDL_EVENT_QUIT } });

    /// <summary>Yield this to wait for a condition. The run fails if it isn't met within 30 seconds of game time.</summary>
    public IEnumerator Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        for (var start = Time.Now; !condition();)
        {
            if (Time.Now - start > LongestWait)
                throw new TimeoutException($"After {LongestWait} seconds still waiting for {what}.");
            yield return null;
        }
    }

    /// <summary>
    /// Waits like <see cref="Until"/>, but for a thread that frames don't wait for. Frames take their real time meanwhile.
    /// </summary>
    public IEnumerator UntilArrived(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "") =>
        Until(() => SpinWait.SpinUntil(condition, TimeSpan.FromSeconds(Time.Delta)), what);

    /// <summary>Yield this to let frames pass.</summary>
    public IEnumerator Frames(int count)
    {
        for (var i = 0; i < count; i++)
            yield return null;
    }

    private static int Play(Func<int> program, Robot robot)
    {
        SDL_SetHint(SDL_HINT_VIDEO_DRIVER, "offscreen"u8);
        var oldDelta = Time.FixedDelta;
        Time.FixedDelta = 1f / 30;
        robot.WaitsForOtherThreads = true;
        Frame.Drawn += robot.Continue;
        try
        {
            var exitCode = program();
            robot._fault?.Throw();
            return robot._hasBegun
                ? exitCode
                : throw new InvalidOperationException($"The program ended before its first frame. {GameHost.StartError}");
        }
        finally
        {
            Frame.Drawn -= robot.Continue;
            robot.WaitsForOtherThreads = false;
            Frame.IsDrawing = true;
            Time.FixedDelta = oldDelta;
            Time.StartAt(null);
            Marshal.FreeCoTaskMem(robot._text);
        }
    }

    private static float X(float pixel) => pixel / Window.PixelDensity;

    private static float Y(float pixel) => (Window.Size.Y - pixel) / Window.PixelDensity;

    private static void Push(SDL_Event e) => SDL_PushEvent(&e);

    private static void Button(bool down, float x, float y, int pointer) => Push(new SDL_Event
    {
        button =
        {
            type = down ? SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN : SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP,
            button = (byte)(pointer switch { PointerId.RightMouse => 3, PointerId.MiddleMouse => 2, _ => 1 }),
            down = down,
            x = X(x),
            y = Y(y),
        },
    });

    /// <summary>Frames are far quicker than the other threads that work for them, so game time stands still until those are done.</summary>
    private void AwaitBackgroundWork()
    {
        if (WaitsForOtherThreads && !SpinWait.SpinUntil(static () => !BackgroundWork.IsBusy, TimeSpan.FromMinutes(2)))
            throw new TimeoutException("Work on another thread doesn't end.");
    }

    private void Continue()
    {
        _hasBegun = true;
        try
        {
            AwaitBackgroundWork();
            while (_script.TryPeek(out var step))
            {
                if (!step.MoveNext())
                    _script.Pop();
                else if (step.Current is IEnumerator nested)
                    _script.Push(nested);
                else
                    break;
            }

            AwaitBackgroundWork(); // Waits for whatever the script has just started.
            if (_script.Count > 0)
                return;
        }
        catch (Exception exception)
        {
            _fault = ExceptionDispatchInfo.Capture(exception);
            _script.Clear();
        }

        CloseWindow();
    }
}
