/*
 * Messages for asking to leave the board and for that request failing.
 */
namespace Pallmere.Game.Events;

public readonly record struct TileEventStageExitRequestedEvent : IMessage;

public readonly record struct TileEventStageExitRequestedFailureEvent(PallmereErrorCode ErrorCode) : IMessage;
