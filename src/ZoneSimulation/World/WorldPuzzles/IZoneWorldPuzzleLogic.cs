/*
 * Splits questions about puzzles from changing them. Pieces are named by entity, puzzles by type.
 */
namespace Modules.ZoneSimulation.Logic;

public interface IZoneWorldPuzzleInfo
{
    int GetPuzzlePieceState(EntityId entityId);
    bool IsPuzzleOfWorldPuzzlePieceSolved(EntityId puzzlePieceId);
    bool IsPuzzleSolved(Key puzzleType);
    bool IsPuzzlePieceLocked(EntityId puzzlePieceId);
    ZoneIntData GetInteractionCosts(Key puzzlePieceType);
    List<EntityId> GetWorldPuzzlePieces(Key puzzleType);
    bool IsRestrictingGuidanceToNearestPuzzlePiece(Key puzzleType);
}

public interface IZoneWorldPuzzleLogic : IZoneWorldPuzzleInfo
{
    /// <summary>
    /// Holds only puzzles of which a piece was changed; the others have no entry.
    /// </summary>
    IZoneCompositeListWriteAccess<ZoneWorldPuzzleState, Key, EntityId> Data { get; }
    void InteractWithPuzzlePiece(EntityId entityId);
}
