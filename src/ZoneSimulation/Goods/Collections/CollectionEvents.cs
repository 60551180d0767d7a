namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCollectionCompleteEvent(ZoneTypeNames.Key CollectionId) : IMessage;
public readonly record struct ZoneCollectionConsumedEvent(ZoneTypeNames.Key CollectionId) : IMessage;

public readonly record struct ZoneFragmentAmountChangedEvent(
    ZoneTypeNames.Key FragmentType,
    int NewFragmentValue,
    int Delta,
    int PreviousFragmentValue) : IMessage;
