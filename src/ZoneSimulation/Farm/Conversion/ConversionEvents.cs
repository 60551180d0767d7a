/*
 * Reports changes of conversion buildings. The fill event carries no amount, so listeners read it
 * from the building.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneConversionBuildingFillAmountChangedEvent(EntityId BuildingId, bool HasProducedGood) : IZoneEvent;

public readonly record struct ZoneConversionBuildingRefundBoostSuccessEvent(
    EntityId BuildingId,
    Key ConversionItem,
    int Amount,
    int SuccessfulRefundAmount) : IZoneEvent;
