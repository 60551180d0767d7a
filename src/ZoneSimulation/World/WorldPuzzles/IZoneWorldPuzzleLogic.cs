namespace Modules.ZoneSimulation.Logic;

public interface IZoneWorldPuzzleInfo
{
    int GetPuzzlePieceState(EntityId entityId);
    bool IsPuzzleOfWorldPuzzlePieceSolved(EntityId puzzlePieceId);
    bool IsPuzzleSolved(ZoneTypeNames.Key puzzleType);
    bool IsPuzzlePieceLocked(EntityId puzzlePieceId);
    ZoneIntData GetInteractionCosts(ZoneTypeNames.Key puzzlePieceType);
    List<EntityId> GetWorldPuzzlePieces(ZoneTypeNames.Key puzzleType);
    bool IsRestrictingGuidanceToNearestPuzzlePiece(ZoneTypeNames.Key puzzleType);
}

public interface IZoneWorldPuzzleLogic : IZoneWorldPuzzleInfo
{
    IZoneCompositeListWriteAccess<ZoneWorldPuzzleState, ZoneTypeNames.Key, EntityId> Data { get; }
    void InteractWithPuzzlePiece(EntityId entityId);
}
