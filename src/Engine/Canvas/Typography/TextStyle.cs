namespace Pallmere.Engine.Canvas.Typography;

/// <summary>The look of a text, in canvas units.</summary>
public sealed record TextStyle
{
    /// <summary>The font; null stands for <see cref="Fonts.Default"/>.</summary>
    public Font? Font { get; init; }

    internal Font FontOrDefault => Font ?? Fonts.Default;

    public float Size { get; init; } = 40;

    /// <summary>The size down to which a text may shrink when it is too long. 0 keeps it from shrinking.</summary>
    public float SmallestSize { get; init; }

    public Color Color { get; init; } = Color.Black;

    /// <summary>The width of the outline around each letter.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; }

    /// <summary>How far the outline is moved down, so that it looks like a shadow.</summary>
    public float OutlineDrop { get; init; }

    /// <summary>The distance between two baselines, for a font size of 1.</summary>
    public float LineHeight { get; init; } = 1.2f;
}
