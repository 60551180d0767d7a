namespace Pallmere.Engine.Animations;

/// <summary>One value of one object over the seconds of a clip.</summary>
/// <param name="Target">The name of an object below the animator; empty for the animator's own.</param>
/// <param name="Value">The value that moves.</param>
/// <param name="Curve">The value over time.</param>
public sealed record ClipTrack(string Target, AnimatedValue Value, KeyCurve Curve);
