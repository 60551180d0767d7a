namespace Pallmere.Game.World;

/// <summary>A movement in which one part of a body turns back and forth about its joint.</summary>
/// <param name="Part">The name of the part's object.</param>
/// <param name="Degrees">How far it turns about each axis.</param>
/// <param name="Seconds">The time for one movement back and forth.</param>
/// <param name="Rest">The share of the time, from 0 to 1, in which the part doesn't move.</param>
public readonly record struct Gesture(string Part, Vector3 Degrees, float Seconds, float Rest = 0);
