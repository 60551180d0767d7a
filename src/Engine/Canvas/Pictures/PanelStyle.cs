using System.Runtime.CompilerServices;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// The look of a rounded surface, in canvas units. Light comes from above: colours run from the upper to the lower one.
/// </summary>
public sealed record PanelStyle
{
    public float Radius { get; init; }

    public ColorRun Fill { get; init; }

    public float EdgeWidth { get; init; }

    public ColorRun Edge { get; init; }

    /// <summary>The visible thickness below the face, like the side of a key. It lies inside the rectangle.</summary>
    public float Lip { get; init; }

    public Color LipColor { get; init; }

    /// <summary>A light line inside the upper edge of the face.</summary>
    public float Gloss { get; init; }

    public Color GlossColor { get; init; }

    /// <summary>A dark line inside the upper edge, as of something that lies deeper.</summary>
    public float Recess { get; init; }

    public Color RecessColor { get; init; }

    public PanelShadow? Shadow { get; init; }

    /// <summary>How far the face sinks into the lip while the element is pressed.</summary>
    public float Press { get; init; }

    internal bool IsVisible => Fill.IsVisible || Edge.IsVisible || Lip > 0 || Shadow != null;

    /// <summary>The middle doesn't change from top to bottom: one picture serves all heights.</summary>
    internal bool IsSlicedBothWays => Fill.IsLevel && Edge.IsLevel;

    // Styles are compared in every frame: each is only itself.
    public bool Equals(PanelStyle? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    internal float Bleed => Shadow is { } shadow ? shadow.Down + shadow.Blur * 2 : 0;
}

/// <summary>One colour, or two with everything between them.</summary>
public readonly record struct ColorRun(Color Top, Color Bottom)
{
    public bool IsLevel => Top == Bottom;

    public bool IsVisible => Top.A > 0 || Bottom.A > 0;

    public static implicit operator ColorRun(Color color) => new(color, color);
}

public sealed record PanelShadow(Color Color, float Down, float Blur);
