/*
 * Tests a world puzzle through actions: Define turns two gates into pieces of one puzzle, and Turn
 * steps a piece to its next state. Each test calls Define first, because the simulation is created
 * on first use and must find its design in place. Results are read back through Info, the stock
 * and the published messages.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.WorldPuzzles;

public class WorldPuzzleTests
{
    private const Key Puzzle = Key.Boulder;

    /// <summary>
    /// Four turns at 1 energy leave 1 of these 5, while a single turn at 6 is refused.
    /// </summary>
    private readonly World _world = new World().WithObstacles(energy: 5);
    private readonly EntityId _left, _right;

    public WorldPuzzleTests()
    {
        _world.AddOpenArea();
        _left = _world.AddObject(Key.FrozenGate, 1, 1);
        _right = _world.AddObject(Key.FrozenGate, 2, 1);
    }

    /// <summary>
    /// Fetched at each use, because keeping it from the constructor would create the simulation
    /// before Define has run.
    /// </summary>
    private IZoneWorldPuzzleInfo Info => _world.Simulation.WorldPuzzle;

    [Fact]
    public void Pieces_turn_round_until_all_show_their_end_state()
    {
        Define(new(Key.Energy, 1));
        // With three states the right piece goes 1, 2, 0 and the left one 2, 0, so only the left
        // has reached its end state.
        _world.Execute(Turn(_right));
        _world.Execute(Turn(_left));
        _world.Execute(Turn(_right));
        Assert.Equal((0, 0), (Info.GetPuzzlePieceState(_left), Info.GetPuzzlePieceState(_right)));
        Assert.False(Info.IsPuzzleSolved(Puzzle));

        // The fourth turn moves the right piece from 0 to its end state 1, which completes the
        // puzzle.
        Assert.Equal(
            [typeof(ZoneWorldPuzzlePieceStateChangedEvent), typeof(ZoneWorldPuzzleSolvedEvent)], _world.MessagesOf(Turn(_right))[^2..]);

        Assert.True(Info.IsPuzzleOfWorldPuzzlePieceSolved(_left));
        Assert.Equal(1, _world.Stock(Key.Energy));
        _world.Refuses(Turn(_left), $"WorldPuzzle {Puzzle} is already solved");
    }

    [Fact]
    public void A_design_may_lock_the_pieces_that_are_right()
    {
        Define(ZoneIntData.None, lockSolved: true);

        // The right piece starts in its end state, so it is locked before any turn.
        _world.Refuses(Turn(_right), $"PuzzlePiece 1 in WorldPuzzle {Puzzle} is already solved");
        _world.Refuses(Turn(new EntityId(9)), "Cannot find puzzle for entity EntityId: 9");
    }

    [Theory]
    [InlineData(Key.Energy, "Can not deduct more Energy 6 than player currently has 5")]
    [InlineData(Key.Wheat, "Not enough Wheat to change WorldPuzzlePiece")]
    public void An_unpaid_turn_leaves_no_record(Key cost, string refusal)
    {
        Define(new(cost, 6));
        _world.Refuses(Turn(_left), refusal);
    }

    [Fact]
    public void A_piece_without_a_number_of_states_counts_on()
    {
        Define(ZoneIntData.None, states: 0);
        _world.Execute(Turn(_left));
        // With no limit, 2 goes on to 3 instead of wrapping to 0.
        Assert.Equal(3, Info.GetPuzzlePieceState(_left));
    }

    private void Define(ZoneIntData cost, bool lockSolved = false, int states = 3)
    {
        _world.Design.WorldPuzzlePieceConfigs.Add(new() { ZoneType = Key.FrozenGate, InteractionCost = cost, TileStateAmount = states });
        _world.Config.Stages[0].WorldPuzzles.Add(new()
        {
            ZoneType = Puzzle,
            LockSolvedPieces = lockSolved,
            Pieces = [new() { Id = _left, InitialState = 2, EndState = 0 }, new() { Id = _right, InitialState = 1, EndState = 1 }],
        });
    }

    private static ZoneInteractWithPuzzlePieceAction Turn(EntityId piece) => new() { Id = piece };
}
