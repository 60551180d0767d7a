/*
 * Builds the next stage of a tile event from its config and returns it as a new record. Generate
 * runs the steps in a fixed order: slices give the size, laying the tiles fills the columns and
 * gathers the hiding places, then missions and rewards use these up. The slice, mission and reward
 * steps draw from one seeded random sequence, so adding, removing or reordering a draw changes the
 * boards that follow from a seed.
 */
namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// Generates a board. It only depends on the event's id and the number of the stage, so the server generates the same one.
/// </summary>
internal sealed class TileStageGenerator
{
    private readonly ZoneRandomNumberGenerator _rngStage = new();
    private readonly ZoneTileEventConfig _config;

    /// <summary>The obstacles that don't hide anything yet, column by column.</summary>
    private readonly List<(int X, int Y)> _spawnPositions = [];

    private ZoneTileEventState _state;

    private TileStageGenerator(ZoneTileEventState state, ZoneTileEventConfig config)
    {
        _config = config;
        // New lists keep the former stage's lists untouched. The active missions are kept because
        // they continue across stages and must not be hidden again.
        _state = state with
        {
            ActiveMissions = state.ActiveMissions ?? [],
            ActiveStageSlices = [],
            ColumnStates = [],
            ClearableRewards = [],
            ClaimableRewards = [],
            ClearableMissions = [],
            ActivatableMissions = [],
        };
        // With the key 500 and 3 finished stages the seed is 503, so each further stage gets
        // another one.
        _rngStage.Seed((ulong)((long)state.ActiveEvent.Key + state.FinishedStageAmount));
    }

    /// <returns>The record with a new board. The given one isn't changed.</returns>
    public static ZoneTileEventState Generate(ZoneTileEventState state, ZoneTileEventConfig config, IZoneGameDesign design)
    {
        var generator = new TileStageGenerator(state, config);
        generator.ChooseSlices(design);
        // The board copies the size and resolves the slices here, so ChooseSlices must have run.
        // The columns may follow, since their list is shared.
        generator.LayTiles(new TileBoard(generator._state, config, design));
        generator.SpawnMissionsForNewStage();
        generator.SpawnRewardsForNewStage();
        return generator._state;
    }

    /// <summary>
    /// An amount of 2 yields the range twice. Negative amounts are raised to zero because
    /// Enumerable.Repeat throws for them.
    /// </summary>
    private static IEnumerable<ZoneTileEventSpawnRangeDefinition> OnePerItem(List<ZoneTileEventSpawnRangeDefinition>? ranges) =>
        (ranges ?? []).SelectMany(range => Enumerable.Repeat(range, Math.Max(range.RangeSpawnAmount, 0)));

    private void ChooseSlices(IZoneGameDesign design)
    {
        // The copied record still has the former stage's width, which would otherwise be added to.
        _state.ActiveStageWidth = 0;
        for (var i = 0; i < ZoneTileEventConfig.SlicesPerStage; i++)
        {
            var slice = design.TileEventSlices.Get(_config.Slices[_rngStage.Next(0, _config.Slices.Count)]);
            // The first slice sets the height and the others must match it.
            if (i > 0 && slice.CellCountY != _state.ActiveStageHeight)
            {
                throw new ZoneSimulationException(
                    $"Cannot generate TileEvent map - Slice {slice.SliceId} has different height "
                    + $"({slice.CellCountY} instead of {_state.ActiveStageHeight})");
            }

            _state.ActiveStageSlices.Add(slice.SliceId);
            _state.ActiveStageWidth += slice.CellCountX;
            _state.ActiveStageHeight = slice.CellCountY;
        }
    }

    private void LayTiles(TileBoard board)
    {
        var start = (X: 0, Y: 0);
        for (var x = 0; x < _state.ActiveStageWidth; x++)
        {
            // The column must exist before the board sets flags in it.
            _state.ColumnStates.Add(default);
            // Going column by column keeps _spawnPositions sorted by x, which DrawPosition relies
            // on.
            for (var y = 0; y < _state.ActiveStageHeight; y++)
            {
                switch (board.GetInitialTileType(x, y))
                {
                    case ZoneTileEventTileType.MapStart:
                        start = (x, y);
                        board.SetEmpty(x, y);
                        board.SetVisible(x, y);
                        break;
                    case ZoneTileEventTileType.MapEnd:
                        _state.ActiveStageExitFlatIndex = board.IndexOf(x, y);
                        break;
                    case ZoneTileEventTileType.Empty:
                        board.SetEmpty(x, y);
                        break;
                    // Includes the starts and exits of inner slices, which the board reports as
                    // normal obstacles.
                    case ZoneTileEventTileType.NormalObstacle or ZoneTileEventTileType.DifficultObstacle:
                        _spawnPositions.Add((x, y));
                        break;
                }
            }
        }

        // Has to wait until all columns exist and all empty tiles are marked, because visibility
        // spreads through them.
        board.UpdateTileVisibility(start.X, start.Y, shown: null);
    }

    /// <summary>
    /// Hides missions on the board. If the mission that was drawn isn't free, the next free one is used; if none is, the place stays empty.
    /// </summary>
    private void SpawnMissionsForNewStage()
    {
        var missions = _config.Missions.Select(mission => mission.EntityId);
        var taken = _state.ActiveMissions.Select(active => active.Mission);
        foreach (var range in OnePerItem(_config.MissionsSpawnRanges))
        {
            var position = DrawPosition(range, "Cannot populate possible spawn positions because none exist");
            // With 4 missions and a draw of 1, this is 2 and the order tried is 2, 3, 0, 1. A draw
            // of 3 gives 0, 1, 2, 3.
            var after = _rngStage.Next(0, missions.Count) + 1;
            if (missions.Skip(after).Concat(missions.Take(after)).FirstOrDefault(id => !taken.Contains(id)) is not { IsValid: true } free)
                continue;

            // Stops a mission from being hidden twice on the same board.
            taken.Add(free);
            Place(free, position, _state.ClearableMissions);
        }
    }

    private void SpawnRewardsForNewStage()
    {
        foreach (var reward in _config.TileRewards ?? [])
        {
            var noPlace = $"Cannot populate possible spawn positions because none exist for reward config {reward.EntityId}";
            // Each item needs its own place, and missions have already taken theirs; running out
            // of places throws.
            foreach (var range in OnePerItem(reward.SpawnRanges))
                Place(reward.EntityId, DrawPosition(range, noPlace), _state.ClearableRewards);
        }
    }

    /// <summary>Returns a place between the range's shares of the board's width, or else the first place to the right of them.</summary>
    private int DrawPosition(ZoneTileEventSpawnRangeDefinition range, string noPlace)
    {
        if (_spawnPositions.Count == 0)
            throw new ZoneSimulationException(noPlace);

        var width = _state.ActiveStageWidth;
        // Multiplying by 100 avoids rounding. On a width of 20 with places in columns 3, 5, 10 and
        // 12, the range 25 to 50 gives an end of 3 and a first of 1, so index 1 or 2 is drawn.
        var end = _spawnPositions.TakeWhile(position => position.X * 100 <= width * range.RangeEndPercentage).Count();
        var first = _spawnPositions.FindIndex(position => position.X * 100 >= width * range.RangeStartPercentage);
        // If the range holds no place but one lies to its right, both bounds are equal and Next
        // has to return that value. If no place reaches the start, the draw covers all places up
        // to the end.
        return _rngStage.Next(first < 0 || first > end ? 0 : first, end);
    }

    private void Place(EntityId item, int position, List<ZoneTileEventCollectableObjectState> items)
    {
        var (x, y) = _spawnPositions[position];
        items.Add(new() { FlatGridPositionIndex = x + y * _state.ActiveStageWidth, PlacedObject = item });
        // Keeps the list sorted and ensures that no tile hides two objects.
        _spawnPositions.RemoveAt(position);
    }
}
