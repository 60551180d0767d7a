/*
 * Reports what happened to card packs and characters, as immutable values.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneFeaturedGachaPackPurchasedEvent(Key GachaPack) : IZoneEvent;

/// <summary>
/// PreviousNpcState is nullable, so receivers must handle an assignment without one.
/// </summary>
public readonly record struct ZoneNpcGachaAssignedToBuildingEvent(
    Key NpcType,
    ZoneNpcGachaNpcState? PreviousNpcState,
    ZoneArchetype BoostArchetype,
    Key TargetType) : IMessage;

public readonly record struct ZoneNpcGachaLevelUpEvent(
    Key NpcKey,
    int Level,
    Key Rarity,
    int SnapshotsSpent,
    int RemainingSnapshots,
    int SnapshotsNeededForNextLevel,
    IReadOnlyList<ZoneIntData> Rewards) : IZoneEvent;

/// <summary>
/// Record equality compares the dictionary by reference, so events with equal contents can still
/// differ.
/// </summary>
public readonly record struct ZoneNpcGachaPackOpenedEvent(
    Key PackType,
    Dictionary<Key, int> Rewards) : IZoneEvent;
