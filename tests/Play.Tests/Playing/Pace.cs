namespace Pallmere.Play.Tests;

/// <summary>How soon a player clicks again: 0.15, 0.3 or 0.7 seconds after the last click.</summary>
public enum Pace
{
    /// <summary>Without looking at what the first click has brought.</summary>
    DoubleClick,

    /// <summary>The usual pace, of a player who knows the game.</summary>
    Practised,

    Calm,
}
