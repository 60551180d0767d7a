namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>The looks of something that can be pressed and switched off.</summary>
public sealed record ControlStyle
{
    public required PanelStyle Face { get; init; }

    public PanelStyle? DisabledFace { get; init; }

    /// <summary>While the mouse is on it.</summary>
    public PanelStyle? HoveredFace { get; init; }

    /// <summary>Of a toggle that is on.</summary>
    public PanelStyle? SelectedFace { get; init; }

    /// <summary>Of the labels inside.</summary>
    public TextStyle? Text { get; init; }

    public TextStyle? DisabledText { get; init; }

    public TextStyle? SelectedText { get; init; }

    public Insets Padding { get; init; }

    /// <summary>0 leaves it to the content or the template.</summary>
    public float Width { get; init; }

    /// <inheritdoc cref="Width"/>
    public float Height { get; init; }

    /// <summary>Of the picture beside the text.</summary>
    public float IconSize { get; init; } = 64;

    /// <summary>A smaller control can be touched beside it.</summary>
    public float SmallestTouch { get; init; }
}
