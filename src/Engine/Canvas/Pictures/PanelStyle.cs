using System.Runtime.CompilerServices;

namespace Pallmere.Engine.Canvas.Pictures;

/// <summary>
/// The look of a rounded surface, in canvas units. The light comes from above, and colours run from the upper to the lower one.
/// </summary>
public sealed record PanelStyle
{
    public float Radius { get; init; }

    public ColorRun Fill { get; init; }

    public float EdgeWidth { get; init; }

    public ColorRun Edge { get; init; }

    /// <summary>The height of the visible side below the face, as on a keyboard's key. It lies inside the rectangle.</summary>
    public float Lip { get; init; }

    public Color LipColor { get; init; }

    /// <summary>A light line inside the upper edge of the face.</summary>
    public float Gloss { get; init; }

    public Color GlossColor { get; init; }

    /// <summary>The width of a dark line inside the upper edge, which makes the face look recessed.</summary>
    public float Recess { get; init; }

    public Color RecessColor { get; init; }

    public PanelShadow? Shadow { get; init; }

    /// <summary>How far the face sinks into the lip while the element is pressed.</summary>
    public float Press { get; init; }

    internal bool IsVisible => Fill.IsVisible || Edge.IsVisible || Lip > 0 || Shadow != null;

    /// <summary>Whether the middle is the same from top to bottom, so that one picture serves all heights.</summary>
    internal bool IsSlicedBothWays => Fill.IsLevel && Edge.IsLevel;

    // Styles are compared in every frame, so this compares references and not values.
    public bool Equals(PanelStyle? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => RuntimeHelpers.GetHashCode(this);

    internal float Bleed => Shadow is { } shadow ? shadow.Down + shadow.Blur * 2 : 0;
}

public sealed record PanelShadow(Color Color, float Down, float Blur);
