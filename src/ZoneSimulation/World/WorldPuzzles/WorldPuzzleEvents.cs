/*
 * Messages for a changed piece and for a puzzle that it solved.
 */
namespace Modules.ZoneSimulation.Events;

public readonly record struct ZoneWorldPuzzlePieceStateChangedEvent(EntityId EntityId) : IZoneEvent;
public readonly record struct ZoneWorldPuzzleSolvedEvent(Key PuzzleType) : IZoneEvent;
