/*
 * Tints a graphic by drawing it into a layer of its own and multiplying that layer with a linear
 * gradient. UiGradientBase samples GetColor of its subclass into a shader on the first draw and
 * keeps it, so whatever changes the colours must call NotifyDirty, as the setter of Gradient does.
 * UiGradientSwitchable picks from a list by index and goes through the same setter.
 */
using SkiaSharp;

namespace Pallmere.Game.Ui;

/// <summary>Multiplies the graphic on the same object with colours that change along one axis.</summary>
public abstract class UiGradientBase : GraphicEffect
{
    private const int Stops = 32;

    private static readonly SKPaint Multiply = new() { BlendMode = SKBlendMode.Modulate };

    private EDirection _direction;
    private SKShader? _shader;

    public enum EDirection
    {
        Vertical = 0,
        Horizontal = 1,
    }

    /// <param name="normalizedValue">The position, from 0 at the bottom or on the left to 1 at the top or on the right.</param>
    public abstract Color GetColor(float normalizedValue);

    public void NotifyDirty()
    {
        _shader?.Dispose();
        _shader = null;
    }

    protected override void Draw(Painter painter, Inner inner)
    {
        // Without the separate layer, DrawPaint would also multiply what was drawn behind the
        // graphic.
        var layer = painter.SaveLayer();
        inner.Draw(painter);
        painter.Canvas.Scale(painter.Size.X, painter.Size.Y);
        Multiply.Shader = _shader ??= MakeShader();
        painter.Canvas.DrawPaint(Multiply);
        painter.Restore(layer);
    }

    protected override void OnDestroyed() => NotifyDirty();

    private SKShader MakeShader()
    {
        var colors = Enumerable.Range(0, Stops + 1).Select(stop => GetColor((float)stop / Stops))
            .Select(static color => (SKColor)new SKColorF(color.R, color.G, color.B, color.A));
        // In the unit square that Draw scales up, y points down. Position 0 is therefore the lower
        // left corner (0, 1), and the end is (0, 0) for upwards or (1, 1) for rightwards.
        var end = _direction == EDirection.Vertical ? new SKPoint(0, 0) : new SKPoint(1, 1);
        return SKShader.CreateLinearGradient(new SKPoint(0, 1), end, colors.ToArray(), SKShaderTileMode.Clamp);
    }
}

[Spare]
public sealed class UiGradientSimple : UiGradientBase
{
    /// <summary>The colour at the top or on the right.</summary>
    private Color _colorA = new(1, 0, 0);
    private Color _colorB = new(0, 0, 1);

    public override Color GetColor(float normalizedValue) => Color.Lerp(_colorB, _colorA, normalizedValue);
}

public class UiGradient : UiGradientBase
{
    private ColorGradient _gradient = new((0, Color.White));

    public virtual ColorGradient Gradient
    {
        get => _gradient;
        set
        {
            _gradient = value;
            NotifyDirty();
        }
    }

    public override Color GetColor(float normalizedValue) => _gradient.At(normalizedValue);
}

/// <summary>Shows one of several gradients.</summary>
[Spare]
public sealed class UiGradientSwitchable : UiGradient
{
    public const int Invalid = -1;

    private int _gradientIdx = Invalid;

    public IReadOnlyList<ColorGradient> Gradients { get; set; } = [];

    public override ColorGradient Gradient { set { base.Gradient = value; _gradientIdx = Invalid; } }

    /// <summary>
    /// The base setter is used because the override would reset the index. An index outside the
    /// list, Invalid included, throws before the gradient or the index changes.
    /// </summary>
    public int GradientIdx { get => _gradientIdx; set { base.Gradient = Gradients[value]; _gradientIdx = value; } }
}
