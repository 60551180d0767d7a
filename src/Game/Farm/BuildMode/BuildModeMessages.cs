namespace Pallmere.Game.Farm;

public readonly record struct BuildModeActivatedEvent : IMessage;

public readonly record struct BuildModeDeactivatedEvent : IMessage;
