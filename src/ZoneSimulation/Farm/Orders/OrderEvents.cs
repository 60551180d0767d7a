/*
 * Reports changes of a board: an order was placed in a slot, delivered, or removed by deletion.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneOrderAddedToBoardEvent(ZoneOrderConfigData Order, int SlotIndex) : IZoneEvent;
public readonly record struct ZoneOrderCompleteEvent(ZoneOrderConfigData Order, List<ZoneIntData> BoostedRewards) : IZoneEvent;
public readonly record struct ZoneOrderRemovedFromBoardEvent(ZoneOrderConfigData Order, int Slot) : IZoneEvent;
