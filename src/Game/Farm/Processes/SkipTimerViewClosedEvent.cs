namespace Pallmere.Game.Farm;

/// <summary>The panel that skips a timer has closed: a question about its price is moot.</summary>
public readonly record struct SkipTimerViewClosedEvent : IMessage;
