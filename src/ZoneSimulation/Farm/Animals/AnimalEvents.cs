/*
 * Reports what has happened to farm animals, their feed and their encounters, as immutable values.
 * Some records are an IZoneEvent and the others an IMessage, so check which of the two a new one
 * has to be.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneAnimalBoostedEvent(EntityId AnimalId) : IZoneEvent;
public readonly record struct ZoneAnimalCollectedEvent(EntityId Animal, Key CollectedProduct, int GiftCounter) : IMessage;
public readonly record struct ZoneAnimalEncounterResearchedEvent(EntityId Animal, int WheelIndex) : IMessage;
public readonly record struct ZoneAnimalExhaustedEvent(EntityId Animal) : IMessage;
/// <summary>
/// Names the type and not a single animal, because feed is divided among the animals of a type.
/// </summary>
public readonly record struct ZoneAnimalFeedFilledEvent(int NumSlots, Key AnimalType) : IMessage;

public readonly record struct ZoneAnimalLevelUpEvent(
    int OldValue,
    int MaxValue,
    Key TargetAnimalType,
    int NewAnimalLevel) : IMessage;

public readonly record struct ZoneAnimalPatternChangedEvent(EntityId ReferenceId) : IZoneEvent;
public readonly record struct ZoneAnimalRevivedEvent(EntityId Animal, ZoneIntData Price) : IMessage;
public readonly record struct ZoneFeedDistributedEvent(Key AnimalType) : IZoneEvent;
