namespace Pallmere.Game.Story;

/// <summary>Published when a guidance may have begun or ended whose target is a part of the HUD.</summary>
public readonly record struct GuidanceInHudEvent : IMessage;
