/*
 * Messages that the service publishes as the event moves through its life cycle, plus one that it
 * receives. Only that one, the join request, carries data: a flag that the service keeps in its
 * state.
 */
namespace Pallmere.Game.Events;

public sealed partial class TileEventService
{
    public readonly record struct TileEventAnnounceEvent : IMessage;

    public readonly record struct TileEventStartedEvent : IMessage;

    public readonly record struct TileEventLoadedEvent : IMessage;

    public readonly record struct EventDayPassedEvent : IMessage;

    public readonly record struct TileEventEndedEvent : IMessage;

    public readonly record struct TileEventFinishedEvent : IMessage;

    public readonly record struct TileEventDisabledEvent : IMessage;

    /// <summary>Asks the service to join the event.</summary>
    public readonly record struct ParticipateOnTileEventAction(bool Enter) : IMessage;
}
