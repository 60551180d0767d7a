namespace Pallmere.Engine.Canvas;

public enum ScaleMode
{
    ConstantPixelSize,
    ScaleWithScreenSize,
}

/// <summary>How a screen of another shape than the reference is filled.</summary>
public enum ScreenMatchMode
{
    MatchWidthOrHeight,
    /// <summary>The whole reference area fits on the screen.</summary>
    Expand,
    /// <summary>The reference area covers the whole screen.</summary>
    Shrink,
}

/// <summary>Gives the canvas on its object a size in units that doesn't depend on the screen's pixels.</summary>
public class CanvasScaler : Component
{
    private UiCanvas? _canvas;

    public ScaleMode ScaleMode { get; set; }

    public Vector2 ReferenceResolution { get; set; } = new(800, 600);

    public ScreenMatchMode ScreenMatchMode { get; set; }

    /// <summary>0 fits the reference size to the screen's width, 1 to its height.</summary>
    public float MatchWidthOrHeight { get; set; }

    public float ReferencePixelsPerUnit { get; set; } = 100;

    protected UiCanvas Canvas =>
        _canvas ??= Get<UiCanvas>() ?? throw new InvalidOperationException($"\"{SceneObject.Name}\" has no canvas.");

    /// <summary>Called by the canvas whenever it fits itself to the screen.</summary>
    public void Scale()
    {
        if (ScaleMode == ScaleMode.ScaleWithScreenSize)
            ScaleWithScreenSize();
        else
            Canvas.ScaleFactor = 1;
    }

    protected virtual void ScaleWithScreenSize()
    {
        Canvas.ScaleFactor = FactorFor(Canvas.PixelSize);
        Canvas.ReferencePixelsPerUnit = ReferencePixelsPerUnit;
    }

    protected float FactorFor(Vector2 screen)
    {
        var ratio = screen / ReferenceResolution;
        return ScreenMatchMode switch
        {
            // The scales are averaged by their logarithms, so that the middle between half and double is the same size.
            ScreenMatchMode.MatchWidthOrHeight =>
                MathF.Pow(2, float.Lerp(MathF.Log2(ratio.X), MathF.Log2(ratio.Y), Math.Clamp(MatchWidthOrHeight, 0, 1))),
            ScreenMatchMode.Expand => Math.Min(ratio.X, ratio.Y),
            ScreenMatchMode.Shrink => Math.Max(ratio.X, ratio.Y),
            _ => 0,
        };
    }
}
