namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>One colour, or a gradient between two.</summary>
public readonly record struct ColorRun(Color Top, Color Bottom)
{
    public bool IsLevel => Top == Bottom;

    public bool IsVisible => Top.A > 0 || Bottom.A > 0;

    public static implicit operator ColorRun(Color color) => new(color, color);
}
