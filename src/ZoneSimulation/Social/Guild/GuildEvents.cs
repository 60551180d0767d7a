namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneGuildCreatedEvent : IMessage;
