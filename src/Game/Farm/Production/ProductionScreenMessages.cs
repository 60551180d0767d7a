namespace Pallmere.Game.Farm;

/// <param name="ClosedManually">False when the screen has closed itself to lead somewhere else.</param>
public readonly record struct CloseProductionBuildingScreenEvent(EntityId BuildingId, bool HasItemInProduction, bool ClosedManually)
    : IMessage;

public readonly record struct ProductionAttemptWithMissingResourcesEvent(
    Key Product, Key Building, List<ZoneIntData> MissingResources) : IMessage;

public readonly record struct ProductionAttemptWithMissingWorkersEvent(Key Product, Key Building, int MissingWorkers)
    : IMessage;
