namespace Pallmere.Engine.Animations;

/// <summary>A moment of a clip that code waits for. Components on the animator's object are told of it.</summary>
public sealed record AnimationEvent(float Time, string Text, object? Object = null);
