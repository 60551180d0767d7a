namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Where something stands in a larger space. Start is left or above.</summary>
public enum Alignment
{
    Start,
    Center,
    End,
    /// <summary>Fills the space.</summary>
    Stretch,
}
