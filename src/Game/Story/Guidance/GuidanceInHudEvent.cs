namespace Pallmere.Game.Story;

/// <summary>Published when a guidance has begun whose target is a part of the HUD.</summary>
public readonly record struct GuidanceInHudEvent : IMessage;
