/*
 * Announces changed amounts and storage upgrades as immutable messages.
 */
namespace Modules.ZoneSimulation.Events;

/// <summary>
/// StorageType is Key.StageInventory when the change happened in a stage's own inventory.
/// </summary>
public readonly record struct ZoneStorageChangedEvent(
    Key StorageType,
    Key StorageItemType,
    int NewAmount,
    int OldAmount) : IZoneEvent;

public readonly record struct ZoneStorageUpgradedEvent(Key StorageType) : IZoneEvent;
