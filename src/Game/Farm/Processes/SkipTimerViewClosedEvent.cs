namespace Pallmere.Game.Farm;

/// <summary>Published when the panel for skipping a timer has closed, so that a question about its price closes too.</summary>
public readonly record struct SkipTimerViewClosedEvent : IMessage;
