/*
 * Turns the safe area into anchors, as fractions of the screen, whenever Update finds that the
 * area or the screen size has changed. OnStarted sets the offsets to zero, so that the anchors
 * alone determine the rectangle.
 */
namespace Com.Tarvosk.Core.Frontend.Ui;

/// <summary>Keeps its rectangle on the part of the screen that no notch or rounded corner covers.</summary>
public sealed class SafeAreaContainer : Component, IUpdate
{
    private Rectangle _rectangle = null!;
    private Rect _lastSafeArea;
    /// <summary>
    /// No screen has this size, so the first call always gets past the comparison.
    /// </summary>
    private Vector2 _lastScreen = new(-1);

    // How far containers may reach beyond the safe area, in pixels.
    public static int ModTop { get; set; }

    public static int ModLeft { get; set; }

    public static int ModBottom { get; set; }

    public static int ModRight { get; set; }

    public bool ApplyX { get; set; } = true;

    public bool ApplyY { get; set; } = true;

    public void Update() => ApplySafeArea(Window.SafeArea, (int)Window.Size.X, (int)Window.Size.Y);

    public void ApplySafeArea(Rect safeArea, int screenWidth, int screenHeight)
    {
        var screen = new Vector2(screenWidth, screenHeight);
        // New values for the Mod and Apply properties take effect only with the next change of
        // area or size.
        if (safeArea == _lastSafeArea && screen == _lastScreen)
            return;
        _lastSafeArea = safeArea;
        _lastScreen = screen;

        var (left, width) = ApplyX ? Fit(safeArea.X, safeArea.Width, ModLeft, ModRight, screenWidth) : (0, screenWidth);
        // Y counts from the bottom, so ModBottom comes before the start and ModTop behind the end.
        var (bottom, height) = ApplyY ? Fit(safeArea.Y, safeArea.Height, ModBottom, ModTop, screenHeight) : (0, screenHeight);
        _rectangle.AnchorMin = new Vector2(left, bottom) / screen;
        _rectangle.AnchorMax = new Vector2(left + width, bottom + height) / screen;
    }

    protected override void OnCreated() => _rectangle = (Rectangle)Transform;

    protected override void OnStarted() => _rectangle.SetOffsets(Vector2.Zero, Vector2.Zero);

    private static (float Start, float Length) Fit(float start, float length, int before, int behind, float screen)
    {
        var fitted = Math.Max(start - before, 0);
        // The length grows by what the start moved, which keeps the far edge in place. Start 100,
        // length 2200, before 30, behind 50 and screen 2400 give start 70 and length 2280, ending
        // at 2350.
        return (fitted, Math.Min(screen - fitted, length + behind + Math.Max(start - fitted, 0)));
    }
}
