namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneStorageChangedEvent(
    ZoneTypeNames.Key StorageType,
    ZoneTypeNames.Key StorageItemType,
    int NewAmount,
    int OldAmount) : IZoneEvent;

public readonly record struct ZoneStorageUpgradedEvent(ZoneTypeNames.Key StorageType) : IZoneEvent;
