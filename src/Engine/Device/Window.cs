using System.Text;
using SDL;
using Silk.NET.OpenGL;
using SkiaSharp;
using static SDL.SDL3;

namespace Pallmere.Engine.Device;

/// <summary>The game's one window with its GL context.</summary>
public static unsafe class Window
{
    private static SDL_Window* _window;
    private static SDL_GLContextState* _context;
    private static Rect? _safeArea;

    /// <summary>The size of the drawing area in pixels.</summary>
    public static Vector2 Size { get; internal set; }

    /// <summary>The size in pixels of the display that the window is on.</summary>
    public static Vector2 DisplaySize => SDL_GetCurrentDisplayMode(SDL_GetDisplayForWindow(_window)) is var mode && mode != null
        ? new Vector2(mode->w, mode->h) * mode->pixel_density
        : Size;

    /// <summary>The part that no notch or rounded corner covers, in pixels from the lower left corner.</summary>
    public static Rect SafeArea => _safeArea ?? new Rect(Vector2.Zero, Size);

    /// <summary>Pixels for each unit in which the system counts windows and mouse positions.</summary>
    public static float PixelDensity { get; private set; } = 1;

    public static float DotsPerInch { get; private set; } = 96;

    /// <summary>
    /// Shows a message on the console and, if there is a display, in a box that waits for its button. Needs no open window.
    /// </summary>
    public static void ShowMessage(string title, string text)
    {
        Console.Error.WriteLine(text);
        SDL_ShowSimpleMessageBox(SDL_MessageBoxFlags.SDL_MESSAGEBOX_INFORMATION, title, Wrap(text), _window);
    }

    /// <summary>Breaks long lines between words. Some systems make a box as wide as its longest line, even wider than the screen.</summary>
    internal static string Wrap(string text, int width = 80)
    {
        var lines = new StringBuilder(text);
        var start = 0;
        var space = -1;
        for (var i = 0; i < lines.Length; i++)
        {
            if (lines[i] == ' ')
                space = i;
            var isTooLong = lines[i] != '\n' && i - start >= width && space >= start;
            if (isTooLong)
                lines[space] = '\n';
            if (isTooLong || lines[i] == '\n')
                start = (isTooLong ? space : i) + 1;
        }

        return lines.ToString();
    }

    /// <summary>Sets the icon in the taskbar. Windows uses the icon of the program instead, which exists in more sizes.</summary>
    public static void SetIcon(Stream picture)
    {
        if (OperatingSystem.IsWindows())
            return;
        using var bitmap = SKBitmap.Decode(SKCodec.Create(picture), new SKImageInfo(256, 256, SKColorType.Rgba8888, SKAlphaType.Unpremul));
        var surface = SDL_CreateSurfaceFrom(
            bitmap.Width, bitmap.Height, SDL_PixelFormat.SDL_PIXELFORMAT_ABGR8888, bitmap.GetPixels(), bitmap.RowBytes);
        SDL_SetWindowIcon(_window, surface);
        SDL_DestroySurface(surface);
    }

    /// <summary>False with the reason when there is no display or no OpenGL 3.3.</summary>
    internal static bool Open(string title, int width, int height, out string error)
    {
        // Notifications of the desktop show this name. Without it they would show the name of the program's file.
        SDL_SetAppMetadata(title, (string?)null, (string?)null);
        SDL_SetHint(SDL_HINT_TOUCH_MOUSE_EVENTS, "0"u8);
        // A pen counts as the mouse. Otherwise each of its taps would also be one of a finger, and count twice.
        SDL_SetHint(SDL_HINT_PEN_TOUCH_EVENTS, "0"u8);
        // The game is often left running for hours, and the screen must go to sleep as usual meanwhile.
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1"u8);
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO) || !Create(title, width, height))
        {
            error = SDL_GetError() ?? "";
        }
        else if (ReadOpenGlVersion() is var version && !IsNewEnough(version))
        {
            error = $"The graphics driver has OpenGL {version}.";
        }
        else
        {
            Measure();
            error = "";
            return true;
        }

        Close();
        return false;
    }

    internal static void Close()
    {
        if (_context != null)
            SDL_GL_DestroyContext(_context);
        if (_window != null)
            SDL_DestroyWindow(_window);
        _context = null;
        _window = null;
        _safeArea = null;
        SDL_Quit();
    }

    internal static void Measure()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(_window, &width, &height);
        Size = new Vector2(width, height);
        PixelDensity = SDL_GetWindowPixelDensity(_window) is > 0 and var density ? density : 1;
        SDL_Rect safe;
        _safeArea = SDL_GetWindowSafeArea(_window, &safe)
            ? new Rect(safe.x * PixelDensity, height - (safe.y + safe.h) * PixelDensity, safe.w * PixelDensity, safe.h * PixelDensity)
            : null;
        DotsPerInch = 96 * (SDL_GetWindowDisplayScale(_window) is > 0 and var scale ? scale : 1);
    }

    /// <summary>Keeps the window's place for the next start, except in tests, which choose their size.</summary>
    internal static void KeepPlace()
    {
        var flags = SDL_GetWindowFlags(_window);
        if (IsOffscreen || (flags & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_FULLSCREEN)) != 0)
            return;
        int x, y, width, height;
        SDL_GetWindowPosition(_window, &x, &y);
        SDL_GetWindowSize(_window, &width, &height);
        new WindowPlace(x, y, width, height, flags.HasFlag(SDL_WindowFlags.SDL_WINDOW_MAXIMIZED)).Keep();
    }

    internal static void Resize(int width, int height) =>
        SDL_SetWindowSize(_window, (int)(width / PixelDensity), (int)(height / PixelDensity));

    internal static void StartTextInput(Vector2 corner, Vector2 size)
    {
        var left = corner.X / PixelDensity;
        var top = (Size.Y - corner.Y - size.Y) / PixelDensity;
        var area = new SDL_Rect { x = (int)left, y = (int)top, w = (int)(size.X / PixelDensity), h = (int)(size.Y / PixelDensity) };
        SDL_SetTextInputArea(_window, &area, 0);
        SDL_StartTextInput(_window);
    }

    /// <summary>Whether the window is neither minimised nor hidden.</summary>
    internal static bool IsOpen =>
        (SDL_GetWindowFlags(_window) & (SDL_WindowFlags.SDL_WINDOW_MINIMIZED | SDL_WindowFlags.SDL_WINDOW_HIDDEN)) == 0;

    internal static void StopTextInput() => SDL_StopTextInput(_window);

    internal static void Show() => SDL_GL_SwapWindow(_window);

    /// <summary>
    /// Returns whether the version is sufficient. Without a driver for the graphics card, Windows provides OpenGL 1.1, whatever version was
    /// requested.
    /// </summary>
    internal static bool IsNewEnough(string openGl) =>
        !Version.TryParse(openGl.Split(' ')[0], out var version) || version >= new Version(3, 3);

    private static bool IsOffscreen => SDL_GetCurrentVideoDriver() == "offscreen";

    private static string ReadOpenGlVersion()
    {
        using var gl = GL.GetApi(static name => SDL_GL_GetProcAddress(name));
        return gl.GetStringS(StringName.Version);
    }

    private static bool Create(string title, int width, int height)
    {
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, SDL_GL_CONTEXT_PROFILE_CORE);
        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_STENCIL_SIZE, 8);
        const SDL_WindowFlags Flags = SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE
            | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY;
        // Offscreen the drawing surface keeps its first size, so it begins as large as any size that a test may ask for.
        _window = IsOffscreen ? SDL_CreateWindow(title, 2560, 1600, Flags) : Create(title, WindowPlace.Find(new Vector2(width, height)), Flags);
        if (_window == null)
            return false;
        if (IsOffscreen)
            SDL_SetWindowSize(_window, width, height);
        _context = SDL_GL_CreateContext(_window);
        if (_context == null)
            return false;
        SDL_GL_SetSwapInterval(1);
        if (OperatingSystem.IsWindows())
            LogOff.Watch(_window);
        else if (SDL_GetCurrentVideoDriver() == "x11")
            DisplayServerTime.Watch();
        return true;
    }

    private static SDL_Window* Create(string title, WindowPlace place, SDL_WindowFlags flags)
    {
        var properties = SDL_CreateProperties();
        SDL_SetStringProperty(properties, SDL_PROP_WINDOW_CREATE_TITLE_STRING, title);
        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_X_NUMBER, place.X);
        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_Y_NUMBER, place.Y);
        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_WIDTH_NUMBER, place.Width);
        SDL_SetNumberProperty(properties, SDL_PROP_WINDOW_CREATE_HEIGHT_NUMBER, place.Height);
        SDL_SetNumberProperty(
            properties, SDL_PROP_WINDOW_CREATE_FLAGS_NUMBER, (long)(flags | (place.IsMaximized ? SDL_WindowFlags.SDL_WINDOW_MAXIMIZED : 0)));
        var window = SDL_CreateWindowWithProperties(properties);
        SDL_DestroyProperties(properties);
        return window;
    }
}
