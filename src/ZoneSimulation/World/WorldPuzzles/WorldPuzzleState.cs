/*
 * Saved progress of a puzzle, with states in the order of its pieces.
 */
namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneWorldPuzzleState
{
    public Key ZoneType;
    public List<int> PuzzlePieceStates;
}
