using System.Runtime.InteropServices;
using Pallmere.Engine.Sound;
using SDL;
using static SDL.SDL3;

namespace Pallmere.Engine;

/// <summary>Opens the window, runs frames until the program is asked to quit, and releases everything.</summary>
public static class GameHost
{
    private static volatile bool _isQuitting;
    private static bool _hasLeft;

    public static bool HasFocus { get; private set; } = true;

    /// <summary>Whether the window is minimised or hidden. Frames continue in the meantime, but draw nothing.</summary>
    public static bool IsInBackground { get; private set; }

    /// <summary>The reason why the last start opened no window, such as a missing display or a missing OpenGL 3.3.</summary>
    public static string? StartError { get; private set; }

    public static event Action<bool>? FocusChanged;

    public static event Action<bool>? BackgroundChanged;

    public static event Action? LowMemory;

    /// <summary>Raised before the scenes are destroyed: the last chance to save.</summary>
    public static event Action? Quitting;

    /// <summary>Asked when the user closes the window. With false the window stays open.</summary>
    public static Func<bool>? MayClose { get; set; }

    /// <summary>Ends the program after the current frame. May be called from any thread.</summary>
    public static void Quit() => _isQuitting = true;

    /// <summary>Runs the program and returns its exit code. The window shows the first colour until there is a camera.</summary>
    public static int Run(string title, Action start, int width = 1280, int height = 720, Color firstColor = default)
    {
        if (!Window.Open(title, width, height, out var error))
        {
            StartError = error;
            return 1;
        }

        StartError = null;
        _isQuitting = false;
        _hasLeft = false;
        IsInBackground = false;
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, QuitBySignal);
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, QuitBySignal);
        using var hungUp = PosixSignalRegistration.Create(PosixSignal.SIGHUP, QuitBySignal);
        try
        {
            Open();
            WorldRenderer.EmptyColor = firstColor;
            WorldRenderer.ClearWindow();
            Window.Show();
            Play(start);
            return 0;
        }
        finally
        {
            Close();
        }
    }

    internal static void Open()
    {
        Gpu.Open();
        CanvasSurface.Open();
        SoundOutput.Open();
        Time.Reset();
        Luck.Seed(Time.UtcNow);
    }

    internal static void Close()
    {
        Clear();
        SoundOutput.Close();
        CanvasSurface.Close();
        Gpu.Close();
        Window.Close();
    }

    /// <summary>Saves everything once. As on a phone, the program enters the background before it ends.</summary>
    internal static void Leave()
    {
        if (_hasLeft)
            return;
        _hasLeft = true;
        Quit();
        SetBackground(true);
        Guard.Call(Quitting, static quitting => quitting?.Invoke());
        Preferences.Save();
    }

    /// <summary>Removes everything that the game created, so that another one can start.</summary>
    internal static void Clear()
    {
        LoadedScenes.CloseAll();
        Catalogue.Clear();
        TweenRunner.Clear();
        NavMesh.Active = null;
        MayClose = null;
        InputQueue.LastAction = double.NegativeInfinity;
        BuiltInResources.Clear();
        Template.ForgetPrototypes();
        SceneObject.Preparing = null;
    }

    private static void Play(Action start)
    {
        start();
        Time.Reset(); // However long the start took, the first frame counts as a short one.
        while (!_isQuitting)
        {
            Frame.Run();
            WaitForNextFrame();
        }

        Leave();
    }

    /// <summary>Saves when the user logs out or the machine shuts down, so that nothing is lost.</summary>
    private static void QuitBySignal(PosixSignalContext signal)
    {
        signal.Cancel = true;
        Quit();
    }

    private static void WaitForNextFrame()
    {
        var seconds = Time.Remaining;
        // Loading continues from frame to frame, so every pause would make it longer.
        if (seconds > 0 && !Catalogue.IsLoading && !Frame.IsHurrying)
            SDL_DelayPrecise((ulong)(seconds * 1e9));
    }

    internal static unsafe void ReadEvents()
    {
        InputQueue.Clear();
        SDL_Event e;
        while (SDL_PollEvent(&e))
            Handle(e);
        InputQueue.NoteReading();
    }

    private static void Handle(in SDL_Event e)
    {
        if (e.Type is >= SDL_EventType.SDL_EVENT_WINDOW_FIRST and <= SDL_EventType.SDL_EVENT_WINDOW_LAST)
            Window.KeepPlace();
        switch (e.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT:
                Guard.Call(MayClose, static mayClose =>
                {
                    if (mayClose?.Invoke() != false)
                        Quit();
                });
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
            case SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                Window.Measure();
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                SetFocus(true);
                // Nothing is drawn in the background, so a desktop that doesn't tell that the window is back mustn't leave an old picture in it.
                SetBackground(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                SetFocus(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED:
            case SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
            // Some desktops never tell that a window is minimised, only that it can't be seen.
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                SetBackground(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED when Window.IsOpen:
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED:
            case SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                SetBackground(false);
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                Guard.Call(LowMemory, static lowMemory => lowMemory?.Invoke());
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED:
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_REMOVED:
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_FORMAT_CHANGED:
                SoundOutput.RaiseDeviceChanged();
                break;
            default:
                InputQueue.Add(e);
                break;
        }
    }

    private static void SetFocus(bool hasFocus)
    {
        if (HasFocus == hasFocus)
            return;
        HasFocus = hasFocus;
        Guard.Call(hasFocus, static value => FocusChanged?.Invoke(value));
    }

    private static void SetBackground(bool isInBackground)
    {
        if (IsInBackground == isInBackground)
            return;
        IsInBackground = isInBackground;
        Guard.Call(isInBackground, static value => BackgroundChanged?.Invoke(value));
        if (isInBackground)
            Preferences.Save();
    }
}
