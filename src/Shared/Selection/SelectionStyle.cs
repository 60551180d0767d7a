namespace Pallmere.Shared.Selection;

[Flags]
public enum SelectionStyle
{
    None = 0,
    Dimmed = 1,
    Selected = 2,
}

/// <summary>What happens to the stencil value where something nearer hides the surface.</summary>
public enum StencilOperation
{
    Keep = 0,
    Zero = 1,
    Replace = 2,
    IncrementSaturate = 3,
    DecrementSaturate = 4,
    Invert = 5,
    IncrementWrap = 6,
    DecrementWrap = 7,
}
