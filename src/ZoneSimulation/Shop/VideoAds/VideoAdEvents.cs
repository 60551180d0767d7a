namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneVideoAdChestDismissedEvent(EntityId EntityId, DateTime LastWatchedTime) : IMessage;
public readonly record struct ZoneVideoAdErrorOccuredEvent(EntityId EntityId, int ErrorCode, DateTime LastWatchedTime) : IMessage;
public readonly record struct ZoneVideoAdStartedEvent(EntityId EntityId, DateTime LastWatchedTime) : IMessage;
public readonly record struct ZoneVideoAdWatchConfirmedEvent(List<ZoneIntData> Rewards) : IMessage;
public readonly record struct ZoneVideoAdWatchedEvent(EntityId EntityId, List<ZoneIntData> Rewards, DateTime LastWatchedTime) : IMessage;

public readonly record struct ZoneVideoAdWatchedProductionFinishEvent(
    EntityId VideoAdEntityId,
    EntityId BuildingEntityId,
    Key ProducedItemZoneType,
    int SecondsToCompletion,
    int CostToCompletion,
    DateTime LastAdWatchedTime) : IMessage;
