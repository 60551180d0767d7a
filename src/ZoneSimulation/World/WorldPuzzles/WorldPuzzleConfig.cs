/*
 * Design of the puzzles: each lists its pieces with their first and right states, while cost and
 * number of states belong to the piece's type.
 */
namespace Modules.ZoneSimulation.Config;

[JsonRecord]
public struct ZoneWorldPuzzleConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    [ForeignKey(Context = IdContext.Stage)] public EntityId StageId;
    public List<ZonePuzzlePieceConfig> Pieces;
    public bool LockSolvedPieces;
    public bool OnlyGuideToNearestPiece;
}

[JsonRecord]
public struct ZonePuzzlePieceConfig
{
    public EntityId Id;
    public int InitialState;
    public int EndState;
}

[JsonRecord]
public struct ZoneWorldPuzzlePieceConfig : IZoneKeyConfig
{
    public readonly Key KeyId => ZoneType;

    public Key ZoneType;
    public ZoneIntData InteractionCost;
    /// <summary>
    /// The state wraps to 0 at this amount; 0 means that it grows without wrapping.
    /// </summary>
    public int TileStateAmount;
}
