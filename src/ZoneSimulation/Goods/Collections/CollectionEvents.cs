/*
 * Messages that report a completed or consumed collection and a changed fragment amount, with its
 * values before and after.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneCollectionCompleteEvent(Key CollectionId) : IMessage;
public readonly record struct ZoneCollectionConsumedEvent(Key CollectionId) : IMessage;

public readonly record struct ZoneFragmentAmountChangedEvent(
    Key FragmentType,
    int NewFragmentValue,
    int Delta,
    int PreviousFragmentValue) : IMessage;
