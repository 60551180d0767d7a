namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFeaturedGachaPackPurchasedEvent(ZoneTypeNames.Key GachaPack) : IZoneEvent;

public readonly record struct ZoneNpcGachaAssignedToBuildingEvent(
    ZoneTypeNames.Key NpcType,
    ZoneNpcGachaNpcState? PreviousNpcState,
    ZoneArchetype BoostArchetype,
    ZoneTypeNames.Key TargetType) : IMessage;

public readonly record struct ZoneNpcGachaLevelUpEvent(
    ZoneTypeNames.Key NpcKey,
    int Level,
    ZoneTypeNames.Key Rarity,
    int SnapshotsSpent,
    int RemainingSnapshots,
    int SnapshotsNeededForNextLevel,
    IReadOnlyList<ZoneIntData> Rewards) : IZoneEvent;

public readonly record struct ZoneNpcGachaPackOpenedEvent(
    ZoneTypeNames.Key PackType,
    Dictionary<ZoneTypeNames.Key, int> Rewards) : IZoneEvent;
