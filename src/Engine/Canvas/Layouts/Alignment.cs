namespace Pallmere.Engine.Canvas.Layouts;

/// <summary>Where something stands in a room that is larger. Start is left or above.</summary>
public enum Alignment
{
    Start,
    Center,
    End,
    /// <summary>As large as the room.</summary>
    Stretch,
}
