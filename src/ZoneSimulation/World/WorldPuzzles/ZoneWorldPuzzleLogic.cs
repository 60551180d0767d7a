/*
 * Runs the puzzles by comparing the current states of the pieces with their end states, position
 * by position. The lookups by entity first find the puzzle and the index of the piece, and this
 * index is valid in both the design's pieces and the saved states. A puzzle is saved only at its
 * first change; until then GetStates makes the states up from the design.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>Puzzles in the world. Each click changes a piece to its next state, until all pieces show the right one.</summary>
public sealed class ZoneWorldPuzzleLogic(IZoneLocator locator, IZoneCompositeListWriteAccess<ZoneWorldPuzzleState, Key, EntityId> puzzles)
    : ZoneLogic(locator), IZoneWorldPuzzleLogic
{
    public IZoneCompositeListWriteAccess<ZoneWorldPuzzleState, Key, EntityId> Data => puzzles;

    public int GetPuzzlePieceState(EntityId entityId)
    {
        var (puzzle, index) = FindPuzzleForWorldPuzzlePiece(entityId);
        return GetStates(puzzle)[index];
    }

    public bool IsPuzzleOfWorldPuzzlePieceSolved(EntityId puzzlePieceId) =>
        IsPuzzleSolved(FindPuzzleForWorldPuzzlePiece(puzzlePieceId).Puzzle.ZoneType);

    /// <summary>
    /// The saved entry is required too, so an untouched puzzle is not solved even if its initial
    /// states are the right ones.
    /// </summary>
    public bool IsPuzzleSolved(Key puzzleType) => ShowsEndStates(Design.WorldPuzzles.Get(puzzleType)) && puzzles.Contains(puzzleType);

    public bool IsPuzzlePieceLocked(EntityId puzzlePieceId)
    {
        var (puzzle, index) = FindPuzzleForWorldPuzzlePiece(puzzlePieceId);
        return puzzle.LockSolvedPieces && GetStates(puzzle)[index] == puzzle.Pieces[index].EndState;
    }

    public ZoneIntData GetInteractionCosts(Key puzzlePieceType) => Design.WorldPuzzlePieces.Get(puzzlePieceType).InteractionCost;

    public List<EntityId> GetWorldPuzzlePieces(Key puzzleType) => Design.WorldPuzzles.Get(puzzleType).Pieces.Select(piece => piece.Id);

    public bool IsRestrictingGuidanceToNearestPuzzlePiece(Key puzzleType) => Design.WorldPuzzles.Get(puzzleType).OnlyGuideToNearestPiece;

    /// <summary>
    /// Everything that can refuse the click, including the payment, comes before the state changes,
    /// so a refused click leaves the puzzle as it was.
    /// </summary>
    public void InteractWithPuzzlePiece(EntityId entityId)
    {
        var (puzzle, index) = FindPuzzleForWorldPuzzlePiece(entityId);
        var stageId = Locator.LocationLogic.GetStageId(entityId);
        if (ShowsEndStates(puzzle))
            throw Refusal($"WorldPuzzle {puzzle.ZoneType} is already solved");

        if (IsPuzzlePieceLocked(entityId))
            throw Refusal($"PuzzlePiece {index} in WorldPuzzle {puzzle.ZoneType} is already solved");

        var piece = Design.WorldPuzzlePieces.Get(TypeOf(entityId));
        Pay(piece.InteractionCost);

        var states = GetStates(puzzle);
        // With 4 states, a piece in state 3 returns to 0; with an amount of 0 it goes on to 4. For
        // a saved puzzle this writes straight into the saved list.
        states[index] = piece.TileStateAmount == 0 ? states[index] + 1 : (states[index] + 1) % piece.TileStateAmount;
        // At the first change the list is a new one and would be lost if it were not added here.
        if (!puzzles.Contains(puzzle.ZoneType))
            puzzles.Add(new ZoneWorldPuzzleState { ZoneType = puzzle.ZoneType, PuzzlePieceStates = states }, stageId);

        Publish(new ZoneWorldPuzzlePieceStateChangedEvent(entityId));
        if (!ShowsEndStates(puzzle))
            return;

        Locator.QuestSystems.WorldPuzzleSolved(puzzle.ZoneType);
        Publish(new ZoneWorldPuzzleSolvedEvent(puzzle.ZoneType));
    }

    /// <summary>
    /// A cost without a type or a positive value is free. Energy has its own logic; other goods are
    /// taken only if there are enough of them, and hard currency never fills the gap.
    /// </summary>
    private void Pay(ZoneIntData cost)
    {
        if (cost.Value <= 0 || cost.ZoneType == Key.None)
            return;

        if (cost.ZoneType == Key.Energy)
            Locator.EnergyLogic.DeductEnergy(cost.Value);
        else if (Locator.ItemLogic.CanDeduct(cost, useHardCurrency: false) is { HasEnough: true } payment)
            Locator.ItemLogic.Deduct(payment, useHardCurrency: false);
        else
            throw Refusal($"Not enough {cost.ZoneType} to change WorldPuzzlePiece");
    }

    /// <summary>Returns the saved list itself, or a new one with the initial states if no piece was changed yet.</summary>
    private List<int> GetStates(ZoneWorldPuzzleConfig puzzle) =>
        puzzles.TryGet(puzzle.ZoneType)?.PuzzlePieceStates ?? puzzle.Pieces.Select(piece => piece.InitialState);

    /// <summary>
    /// Order and count both matter: a saved list whose length differs from the design's pieces
    /// never matches.
    /// </summary>
    private bool ShowsEndStates(ZoneWorldPuzzleConfig puzzle) =>
        GetStates(puzzle).SequenceEqual(puzzle.Pieces.Select(piece => piece.EndState));

    /// <summary>
    /// Throws for an entity that is no piece, so the queries by entity must be asked about pieces
    /// only.
    /// </summary>
    private (ZoneWorldPuzzleConfig Puzzle, int PieceIndex) FindPuzzleForWorldPuzzlePiece(EntityId entityId)
    {
        foreach (var puzzle in Design.WorldPuzzles)
        {
            if (puzzle.Pieces.TryFindIndex(piece => piece.Id == entityId, out var index))
                return (puzzle, index);
        }

        throw Refusal($"Cannot find puzzle for entity {entityId}");
    }
}
