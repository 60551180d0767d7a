namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key FenLantern = NewKey(), Boardwalk = NewKey();
}

/// <summary>
/// Defines the lantern puzzles. A lantern shines in state 0. A boardwalk is a piece that is correct from the beginning, and rises when all
/// other pieces are correct.
/// </summary>
internal sealed class LanternsSheet : ISheet
{
    public const int Positions = 4;

    public void Write()
    {
        Thing(FenLantern, ZoneArchetype.WorldPuzzlePieceType, (2, 2)).Height(2.2f)
            .With(new ZoneWorldPuzzlePieceConfig { InteractionCost = 2 * Energy, TileStateAmount = Positions });
        Thing(Boardwalk, ZoneArchetype.WorldPuzzlePieceType, (3, 6))
            .Height(0.6f)
            .With(new ZoneWorldPuzzlePieceConfig { TileStateAmount = 1 });
    }
}

public sealed partial class StageDraft
{
    /// <summary>Declares a puzzle of objects on the map. <see cref="Words.Solve"/> takes its key.</summary>
    /// <param name="lanterns">The lanterns, each with the number of turns from 1 to 3 that light it.</param>
    public void LanternPuzzle(Key key, EntityId boardwalk, params (EntityId Id, int Turns)[] lanterns)
    {
        List<ZonePuzzlePieceConfig> pieces =
        [
            .. lanterns.Select(x => new ZonePuzzlePieceConfig { Id = x.Id, InitialState = LanternsSheet.Positions - x.Turns }),
            new() { Id = boardwalk },
        ];
        Declare(key, ZoneArchetype.WorldPuzzleType);
        Draft.Current.Later(Phase.Defaults, () => Add(new ZoneWorldPuzzleConfig
        {
            ZoneType = key, StageId = Meta.StageId, Pieces = pieces, LockSolvedPieces = true, OnlyGuideToNearestPiece = true,
        }));
    }
}
