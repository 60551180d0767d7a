namespace Modules.ZoneSimulation.State;

[JsonRecord]
public struct ZoneWorldPuzzleState
{
    public ZoneTypeNames.Key ZoneType;
    public List<int> PuzzlePieceStates;
}
