/*
 * Reports an item's change, the resulting amount and the reason.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneItemAddedOrRemovedEvent(
    Key ResourceType,
    int DeltaAmount,
    int NewAmount,
    ItemCollectContext Context) : IZoneEvent;
