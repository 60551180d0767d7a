namespace Pallmere.Engine.Canvas.Widgets;

/// <summary>The looks of something that can be pressed and switched off.</summary>
public sealed record ControlStyle
{
    public required PanelStyle Face { get; init; }

    public PanelStyle? DisabledFace { get; init; }

    /// <summary>The face while the mouse is on the control.</summary>
    public PanelStyle? HoveredFace { get; init; }

    /// <summary>The face of a toggle that is on.</summary>
    public PanelStyle? SelectedFace { get; init; }

    /// <summary>The style of the labels inside.</summary>
    public TextStyle? Text { get; init; }

    public TextStyle? DisabledText { get; init; }

    public TextStyle? SelectedText { get; init; }

    public Insets Padding { get; init; }

    /// <summary>The control's width; 0 leaves it to the content or the template.</summary>
    public float Width { get; init; }

    /// <inheritdoc cref="Width"/>
    public float Height { get; init; }

    /// <summary>The size of the icon beside the text.</summary>
    public float IconSize { get; init; } = 64;

    /// <summary>The smallest size of the area that can be touched. A smaller control also reacts beside its edges.</summary>
    public float SmallestTouch { get; init; }
}
