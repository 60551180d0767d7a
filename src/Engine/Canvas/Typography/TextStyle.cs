namespace Pallmere.Engine.Canvas.Typography;

/// <summary>The look of a text, in canvas units.</summary>
public sealed record TextStyle
{
    /// <summary>Null takes <see cref="Fonts.Default"/>.</summary>
    public Font? Font { get; init; }

    public float Size { get; init; } = 40;

    /// <summary>A text that has no room may shrink to this size. 0: it never shrinks.</summary>
    public float SmallestSize { get; init; }

    public Color Color { get; init; } = Color.Black;

    /// <summary>Around each letter, outside its shape.</summary>
    public float Outline { get; init; }

    public Color OutlineColor { get; init; }

    /// <summary>The outline falls so far below the letters, like a shadow.</summary>
    public float OutlineDrop { get; init; }

    /// <summary>From one baseline to the next, for a size of 1.</summary>
    public float LineHeight { get; init; } = 1.2f;
}
