/*
 * Published by the chest logic after a chest has been opened or spawned, when the state has
 * already changed.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneChestEncounterChestOpenedEvent(
    int SpawnPointIndex,
    ChestRarity Rarity,
    bool IsOpenedWithKey,
    DateTime ExecutionTime) : IZoneEvent;

public readonly record struct ZoneChestEncounterChestSpawnedEvent(
    int SpawnPointIndex,
    ChestRarity Rarity,
    DateTime ExecutionTime) : IZoneEvent;
