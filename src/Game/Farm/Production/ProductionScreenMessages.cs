namespace Pallmere.Game.Farm;

/// <param name="ClosedManually">False when the screen has closed itself to lead somewhere else.</param>
public readonly record struct CloseProductionBuildingScreenEvent(EntityId BuildingId, bool HasItemInProduction, bool ClosedManually)
    : IMessage;

public readonly record struct ProductionAttemptWithMissingResourcesEvent(
    ZoneTypeNames.Key Product, ZoneTypeNames.Key Building, List<ZoneIntData> MissingResources) : IMessage;

public readonly record struct ProductionAttemptWithMissingWorkersEvent(ZoneTypeNames.Key Product, ZoneTypeNames.Key Building, int MissingWorkers)
    : IMessage;
