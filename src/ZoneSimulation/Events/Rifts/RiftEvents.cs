/*
 * Announces the start and end of rifts, treasure rifts and seasons. The events for finished rifts
 * carry their own data, because the state may have moved on when a listener gets them.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneActiveRiftStartedEvent(
    uint Seed,
    EntityId RiftSlotId,
    Key Theme,
    IReadOnlyList<Key> SelectedNpcs,
    int AccessCost) : IZoneEvent;

/// <summary>
/// Published when the active slot is already cleared, so listeners must take the slot from
/// `RiftSlotId`.
/// </summary>
public readonly record struct ZoneFinishedActiveRiftEvent(
    uint Seed,
    EntityId RiftSlotId,
    Key Theme,
    IReadOnlyList<Key> SelectedNpcs,
    DateTime StartTime,
    DateTime EndTime,
    int RiftPoints,
    ZoneIntData AccessCost) : IZoneEvent;

public readonly record struct ZoneFinishedActiveRiftSeasonEvent : IMessage;

public readonly record struct ZoneFinishedTreasureRiftEvent(
    DateTime StartTime,
    DateTime EndTime,
    int RiftPoints,
    ZoneIntData AccessCost) : IZoneEvent;

public readonly record struct ZoneRiftSeasonEndRankingDeterminedEvent : IMessage;
public readonly record struct ZoneTreasureRiftStartedEvent(int RiftPointsCost) : IZoneEvent;
