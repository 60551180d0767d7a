namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneEntitySeededEvent(EntityId EntityId, ZoneTypeNames.Key SeedType) : IMessage;
