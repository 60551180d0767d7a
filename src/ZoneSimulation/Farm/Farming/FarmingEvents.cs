/*
 * Announces a planted field, published once its production has started.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneEntitySeededEvent(EntityId EntityId, Key SeedType) : IMessage;
