using SkiaSharp;

namespace Pallmere.Engine.Rendering;

/// <summary>Draws lines in the world over everything else, in development builds only.</summary>
public static class DebugLines
{
    private static readonly List<Line> Lines = [];

    public readonly record struct Line(Vector3 From, Vector3 To, Color Color, double Until);

    public static IReadOnlyList<Line> Shown => Lines;

    /// <param name="seconds">How long the line is visible; 0 shows it in this frame only.</param>
    [System.Diagnostics.Conditional("DEBUG")]
    public static void Draw(Vector3 from, Vector3 to, Color color, float seconds = 0) =>
        Lines.Add(new Line(from, to, color, Time.Now + seconds));

    /// <summary>Draws the horizontal rectangle between two opposite corners, at the height of the first.</summary>
    public static void DrawRect(Vector3 near, Vector3 far, Color color, float seconds = 0)
    {
        ReadOnlySpan<Vector3> corners = [near, near with { X = far.X }, far with { Y = near.Y }, near with { Z = far.Z }];
        for (var i = 0; i < corners.Length; i++)
            Draw(corners[i], corners[(i + 1) % corners.Length], color, seconds);
    }

    public static void DrawBox(Bounds box, Color color)
    {
        var min = box.Min;
        var max = box.Max;
        var up = Vector3.UnitY * box.Size.Y;
        DrawRect(min, max, color);
        DrawRect(min + up, max, color);
        foreach (var foot in (ReadOnlySpan<Vector3>)[min, min with { X = max.X }, max - up, min with { Z = max.Z }])
            Draw(foot, foot + up, color);
    }

    internal static void Paint(SKCanvas canvas)
    {
        if (Lines.Count == 0 || Camera.Main is not { } camera)
            return;
        using var paint = new SKPaint { StrokeWidth = 2, IsAntialias = true };
        foreach (var line in Lines)
        {
            var from = camera.ToScreen(line.From);
            var to = camera.ToScreen(line.To);
            paint.ColorF = new SKColorF(line.Color.R, line.Color.G, line.Color.B, line.Color.A);
            if (from.Z > 0 && to.Z > 0)
                canvas.DrawLine(OnCanvas(from), OnCanvas(to), paint);
        }

        SKPoint OnCanvas(Vector3 seen) =>
            new(seen.X / camera.PixelSize.X * Window.Size.X, (1 - seen.Y / camera.PixelSize.Y) * Window.Size.Y);
    }

    internal static void ForgetExpired() => Lines.RemoveAll(static line => line.Until <= Time.Now);
}
