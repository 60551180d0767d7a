/*
 * Answers questions about one stage's board and applies changes to it. A tile's starting type
 * comes from the slice configs, while its emptiness and visibility live in the state's column
 * list, so GetTileInfo has to combine both. A caller can ask which tiles a tool affects, empty
 * them, then uncover their objects and spread visibility from them; these are separate calls, and
 * none triggers another. The record is a struct, so width, height and slices are fixed when the
 * board is made and must be set before; the column and object lists are shared and may be filled
 * afterwards.
 */
using static Modules.ZoneSimulation.Info.ZoneTileEventTileInfo;

namespace Modules.ZoneSimulation.Logic;

/// <summary>
/// One stage of the tile event. It consists of slices beside each other, and stores for each tile whether it is empty and whether it is
/// visible. The board changes the lists of the given record directly. A tile keeps its type when it is emptied.
/// </summary>
internal sealed class TileBoard(ZoneTileEventState state, ZoneTileEventConfig config, IZoneGameDesign design)
{
    /// <summary>
    /// The order here is the order in which UpdateTileVisibility visits neighbours, and so the
    /// order in which its callback sees them.
    /// </summary>
    private static readonly (int X, int Y)[] Sides = [(0, 1), (1, 0), (0, -1), (-1, 0)];
    private static readonly (int X, int Y)[] Ring = [(-1, -1), (-1, 0), (-1, 1), (0, -1), (0, 1), (1, -1), (1, 0), (1, 1)];

    /// <summary>
    /// Keeps the stage's order, because the position in this list decides which slice is first and
    /// which is last.
    /// </summary>
    private readonly List<ZoneTileEventSliceConfig> _slices = state.ActiveStageSlices.Select(design.TileEventSlices.Get);

    /// <summary>
    /// Counts row by row, unlike the cells of a slice. With a width of 10, (3, 2) gives 23. An x
    /// outside the board isn't noticed: (10, 2) gives 30, which is the tile (0, 3).
    /// </summary>
    public int IndexOf(int x, int y) => x + y * state.ActiveStageWidth;

    /// <summary>
    /// Reverses IndexOf: with a width of 10, 23 gives the remainder 3 as x and the quotient 2 as y.
    /// A width of zero makes the division throw.
    /// </summary>
    public (int X, int Y) PlaceOf(int flatIndex) => (flatIndex % state.ActiveStageWidth, flatIndex / state.ActiveStageWidth);

    public bool Contains(int x, int y) => x >= 0 && x < state.ActiveStageWidth && y >= 0 && y < state.ActiveStageHeight;

    /// <summary>
    /// Needs an x on the board, since the list access throws otherwise; test with Contains first.
    /// </summary>
    public bool IsEmpty(int x, int y) => state.ColumnStates[x].IsEmpty(y);

    public bool IsVisible(int x, int y) => state.ColumnStates[x].IsVisible(y);

    /// <summary>
    /// Returns the tile's type at the start. Outside the first slice a start counts as an obstacle, and so does an exit outside the last.
    /// </summary>
    public ZoneTileEventTileType GetInitialTileType(int x, int y)
    {
        // Turns the board's x into an x within a slice by subtracting the width of each slice
        // passed. With two slices 5 wide, x = 7 skips the first and reads column 2 of the second.
        for (var slice = 0; slice < _slices.Count && Contains(x, y); x -= _slices[slice++].CellCountX)
        {
            if (x >= _slices[slice].CellCountX)
                continue;

            return _slices[slice][x, y] switch
            {
                ZoneTileEventTileType.MapStart when slice > 0 => ZoneTileEventTileType.NormalObstacle,
                ZoneTileEventTileType.MapEnd when slice < _slices.Count - 1 => ZoneTileEventTileType.NormalObstacle,
                var type => type,
            };
        }

        return ZoneTileEventTileType.Invalid;
    }

    public ZoneTileEventTileInfo GetTileInfo(int x, int y)
    {
        var index = IndexOf(x, y);
        var type = GetInitialTileType(x, y);
        var look = GetTileConfig(index, type);
        var placed = GetPlacedObjectInfo(index);
        return new()
        {
            GridPositionFlatIndex = index,
            TileType = type,
            IsEmpty = IsEmpty(x, y),
            IsVisible = IsVisible(x, y),
            TileVisual = look.TileVisual,
            EnergyCost = look.EnergyCost,
            CanHavePlacedObjects = look.CanHaveRewards,
            PlacedObject = placed.PlacedObject,
            PlacedObjectVisual = placed.PlacedObjectVisual,
            PlacedObjectType = placed.PlacedObjectType,
        };
    }

    /// <summary>Returns the affected tiles in the order in which they are emptied. A pattern includes hidden and empty tiles.</summary>
    /// <returns>The indices of the tiles, or null if the tool can't be used here.</returns>
    public List<int>? GetAffectedTiles(int x, int y, ZoneTileEventTileToolConfig tool)
    {
        // Only a visible tile can be the target. The type is tested first because IsVisible would
        // throw for an x outside the board, for which the type is Invalid.
        if (GetInitialTileType(x, y) == ZoneTileEventTileType.Invalid || !IsVisible(x, y))
            return null;
        // An empty target suits any tool. One that isn't empty needs both the tool's permission
        // and a type among its targets.
        if (!IsEmpty(x, y) && !(tool.CanBePlacedOnNonEmptyTiles && Breaks((x, y))))
            return null;

        IEnumerable<(int X, int Y)> pattern = tool.DestructionType switch
        {
            ZoneTileEvenToolDestructionType.SingleCell => [],
            ZoneTileEvenToolDestructionType.ExpandingColumn => Column(-1).Concat(Column(1)),
            ZoneTileEvenToolDestructionType.SurroundingCells => Ring.Select(step => (x + step.X, y + step.Y)).Where(Breaks),
            _ => throw new ZoneSimulationException($"Unsupported tile event destruction type {tool.DestructionType}"),
        };
        // A target that is already empty is left out, so a single-cell tool used there gives an
        // empty list, not null.
        return [.. (IsEmpty(x, y) ? pattern : pattern.Prepend((X: x, Y: y))).Select(tile => IndexOf(tile.X, tile.Y))];

        // Looks at the type at the start, so an obstacle emptied earlier still counts as a match
        // and doesn't stop a column.
        bool Breaks((int X, int Y) tile) => Contains(tile.X, tile.Y) && tool.TileTypeTargets.Contains(GetInitialTileType(tile.X, tile.Y));

        // Walks away from the target until the first tile that doesn't match or the edge. In a
        // height of 5 with y = 2, the steps -1 and 1 give at most 1, 0 and then 3, 4.
        IEnumerable<(int X, int Y)> Column(int step) =>
            Enumerable.Range(1, state.ActiveStageHeight).Select(distance => (x, y + step * distance)).TakeWhile(Breaks);
    }

    public void SetEmpty(int x, int y)
    {
        // The list hands out a copy of the column, so the changed copy has to be written back or
        // the change is lost.
        var column = state.ColumnStates[x];
        column.SetEmpty(y, true);
        state.ColumnStates[x] = column;
    }

    public void SetVisible(int x, int y)
    {
        var column = state.ColumnStates[x];
        column.SetVisible(y, true);
        state.ColumnStates[x] = column;
    }

    /// <summary>Makes the object under the tile collectable.</summary>
    public void Uncover(ZoneTileEventTileInfo tile)
    {
        var (hidden, uncovered) = tile.PlacedObjectType == ZoneTileEventPlacedObjectType.Mission
            ? (state.ClearableMissions, state.ActivatableMissions)
            : (state.ClearableRewards, state.ClaimableRewards);
        // Nothing is found if the tile hides nothing or its object was uncovered before, so a
        // second call changes nothing.
        if (!hidden.TryFindIndex(item => item.FlatGridPositionIndex == tile.GridPositionFlatIndex, out var index))
            return;

        uncovered.Add(hidden[index]);
        hidden.RemoveAt(index);
    }

    /// <summary>Makes the tile's neighbours visible, and continues through empty ones, depth first.</summary>
    public void UpdateTileVisibility(int fromX, int fromY, Action<ZoneTileEventTileInfo>? shown)
    {
        foreach (var (stepX, stepY) in Sides)
        {
            var x = fromX + stepX;
            var y = fromY + stepY;
            // Skipping visible tiles ends the recursion. It also means that an empty area already
            // visible isn't searched again.
            if (!Contains(x, y) || IsVisible(x, y))
                continue;

            SetVisible(x, y);
            // The tile is marked visible before it is described, so the callback gets IsVisible as
            // true. Without a callback, GetTileInfo isn't run at all.
            shown?.Invoke(GetTileInfo(x, y));
            if (IsEmpty(x, y))
                UpdateTileVisibility(x, y, shown);
        }
    }

    private static EntityId? FindAt(int flatIndex, params List<ZoneTileEventCollectableObjectState>[] lists) =>
        lists.SelectMany(list => list).FilteredList(item => item.FlatGridPositionIndex == flatIndex) is [var first, ..]
            ? first.PlacedObject
            : null;

    /// <summary>Chooses the tile's config by the tile's own seed, so that it doesn't have to be stored.</summary>
    private ZoneTileEventTileConfig GetTileConfig(int flatIndex, ZoneTileEventTileType type)
    {
        // A missing list becomes an empty one and leads to the exception below, while null stands
        // for types that get the default config.
        var looks = type switch
        {
            ZoneTileEventTileType.NormalObstacle => config.NormalObstacleTiles ?? [],
            ZoneTileEventTileType.MapEnd => config.MapEndTiles ?? [],
            ZoneTileEventTileType.DifficultObstacle => config.DifficultObstacleTiles ?? [],
            ZoneTileEventTileType.HardBlock => config.HardBlockerTiles ?? [],
            _ => null,
        };
        if (looks == null)
            return default;
        if (looks.Count == 0)
            throw new ZoneSimulationException($"No tile configs for tile type {type} in config for tile event {config.EventId}");

        // A new generator for each call makes the result repeatable. The choice also depends on
        // the list's length and order, so editing a config list can change the look of tiles on a
        // running stage.
        var random = new ZoneRandomNumberGenerator();
        random.Seed((ulong)((flatIndex + state.FinishedStageAmount) * 1000L + state.ActiveEvent.Key));
        return looks[random.Next(0, looks.Count)];
    }

    private ZoneTileEventPlacedObjectInfo GetPlacedObjectInfo(int flatIndex)
    {
        // Searches hidden and uncovered objects alike, so the info names an object even before it
        // can be collected. Missions are searched before rewards.
        if (FindAt(flatIndex, state.ClearableMissions, state.ActivatableMissions) is { } mission)
        {
            var visual = config.Missions.Find(candidate => candidate.EntityId == mission).MissionVisual;
            return new() { PlacedObjectType = ZoneTileEventPlacedObjectType.Mission, PlacedObject = mission, PlacedObjectVisual = visual };
        }

        if (FindAt(flatIndex, state.ClearableRewards, state.ClaimableRewards) is { } reward)
        {
            var visual = config.TileRewards.Find(candidate => candidate.EntityId == reward).RewardVisual;
            return new() { PlacedObjectType = ZoneTileEventPlacedObjectType.Reward, PlacedObject = reward, PlacedObjectVisual = visual };
        }

        return new();
    }
}
