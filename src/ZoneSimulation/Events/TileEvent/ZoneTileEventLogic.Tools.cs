/*
 * Lets the player use tools on the board and collect what they uncover. UseTool runs its checks,
 * takes the payment, empties the affected tiles through EmptyTileWithTool and then reports the
 * result. Emptying a tile uncovers its object, may drop a mission item and, if the tile is
 * visible, spreads visibility to others through OnTileShown. Uncovered objects wait in
 * State.ClaimableRewards until CollectReward grants them. Checks and payment must stay ahead of
 * the first board change, because nothing is rolled back.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public sealed partial class ZoneTileEventLogic
{
    private const string CannotUseTool = "Cannot use tool for TileEvent";

    /// <summary>
    /// Creates a new board from the current State and Config on each read, so UseTool keeps one
    /// instance for its whole run.
    /// </summary>
    private TileBoard Board => new(State, Config, Design);

    public (int Width, int Height) GetStageDimensions() => HasActiveEvent() ? (State.ActiveStageWidth, State.ActiveStageHeight) : (-1, -1);

    public int GetTileFlatIndex(int x, int y) => Board.IndexOf(x, y);

    public (int X, int Y) GetTileCoordinatesFromFlatIndex(int flatIndex) => Board.PlaceOf(flatIndex);

    /// <summary>
    /// A flat index counts along the rows: with a width of 5, index 13 is column 3 (13 % 5) and row
    /// 2 (13 / 5). ColumnOf picks the column, and the division gives the bit inside it.
    /// </summary>
    public bool IsTileVisible(int flatIndex) => ColumnOf(flatIndex).IsVisible(flatIndex / State.ActiveStageWidth);

    public bool IsTileEmpty(int flatIndex) => ColumnOf(flatIndex).IsEmpty(flatIndex / State.ActiveStageWidth);

    /// <summary>
    /// An empty set gives true.
    /// </summary>
    public bool HasOnlyEmptyTiles(HashSet<int> affectedTiles) => affectedTiles.All(IsTileEmpty);

    public bool HasClearedTileDuringEvent() => State.ClearedTileDuringEvent;

    public bool TryGetTileInfo(int x, int y, out ZoneTileEventTileInfo tileInfo)
    {
        var exists = HasActiveEvent() && Board.Contains(x, y);
        tileInfo = exists ? Board.GetTileInfo(x, y) : default;
        return exists;
    }

    public List<Key> GetActiveEventToolTypes() => Config.Tools.Select(tool => tool.ToolKey);

    public bool TryGetToolConfig(Key toolKey, out ZoneTileEventTileToolConfig tool)
    {
        var exists = Config.Tools.TryFindIndex(candidate => candidate.ToolKey == toolKey, out var index);
        tool = exists ? Config.Tools[index] : default;
        return exists;
    }

    /// <summary>
    /// Energy is compared with the cost of the tile, while other tools need one item whatever the
    /// tile is. The time matters only for energy.
    /// </summary>
    public bool HasEnoughToolsToUseOnTile(int flatIndex, Key tool, DateTime now)
    {
        if (tool != Key.Energy)
            return Locator.ItemLogic.CanDeduct(tool, 1, useHardCurrency: false).HasEnough;

        var (x, y) = Board.PlaceOf(flatIndex);
        return TryGetTileInfo(x, y, out var tile) && Locator.EnergyLogic.GetCurrentEnergy(now) >= tile.EnergyCost;
    }

    public bool TryGetAffectedTilesForTool(int flatIndex, Key tool, HashSet<int> affectedTiles)
    {
        var (x, y) = Board.PlaceOf(flatIndex);
        if (!TryGetToolConfig(tool, out var config) || Board.GetAffectedTiles(x, y, config) is not { } tiles)
            return false;

        // Adds to the caller's set without clearing it, so a reused set keeps its earlier tiles.
        // On false the set is untouched.
        affectedTiles.UnionWith(tiles);
        return true;
    }

    /// <summary>Uses a tool on a tile. The player pays for this tile only, no matter how many the tool empties.</summary>
    public void UseTool(Key tool, int flatIndex)
    {
        // Tested here and not in EnsureBoardInPlay, which CollectReward shares and which must let
        // an ended event through.
        if (HasActiveEvent() && IsActiveEventOver(Now))
            throw ToolRefusal("Active event is already over");

        EnsureBoardInPlay();
        if (!TryGetToolConfig(tool, out var config))
            throw ToolRefusal($"Tool {tool} not a valid tool for event {State.ActiveEvent}");

        var board = Board;
        var (x, y) = board.PlaceOf(flatIndex);
        if (!TryGetTileInfo(x, y, out var target))
            throw ToolRefusal($"Cannot retrieve tile info for tile ({x}, {y})");
        if (!target.IsVisible)
            throw ToolRefusal("Tools cannot be used on non-visible tiles");
        // An empty target skips both this check and the type check, since a tool may still reach
        // filled tiles around it.
        if (!target.IsEmpty && !config.CanBePlacedOnNonEmptyTiles)
            throw ToolRefusal($"Tool {tool} cannot be used on non-empty tiles");
        if (!target.IsEmpty && !config.TileTypeTargets.Contains(target.TileType))
            throw ToolRefusal($"Tool {tool} cannot be used on tile type {target.TileType}");

        var tiles = board.GetAffectedTiles(x, y, config) ?? throw ToolRefusal($"Can't get affectedCells for {tool} at [{x},{y}]");
        // Refuses a use without effect before the player pays for it.
        if (tiles.TrueForAll(IsTileEmpty))
            throw ToolRefusal($"No tile would be removed with {tool} at [{x},{y}]");

        // The target was read while the tile was still intact, so the price is that of the
        // untouched tile.
        PayForTool(tool, target);
        // The sum also does the work: its selector empties each affected tile. The pass progress
        // is the energy worth of the tiles even for item tools, so tiles worth 3 and 5 and an
        // already empty one give 8.
        Passes.AddEventProgressForTileEvent(tiles.Sum(tile => EmptyTileWithTool(tile, board)));
        OnTileCleared();
        // Reads the tile again, so that the event carries its state after the use.
        Publish(new ZoneTileEventToolUsedEvent(board.GetTileInfo(x, y), config));
    }

    /// <summary>Collects an object. This is also possible after the event has ended.</summary>
    public void CollectReward(int flatIndex, EntityId placedObjectId)
    {
        EnsureBoardInPlay();
        if (!TryFindItem(State.ClaimableRewards, flatIndex, placedObjectId, out var index))
            throw Refusal($"Tried to collect reward {placedObjectId} on {flatIndex} which is not set as claimable in the state");

        var rewards = GetRewardConfig(placedObjectId).Rewards;
        // Runs before the object is removed, so that a refused grant leaves it claimable.
        Locator.ItemLogic.EnsureGrantable(rewards);
        // Removed before granting, so that the object is no longer claimable while its rewards are
        // handed out.
        State.ClaimableRewards.RemoveAt(index);
        foreach (var reward in rewards)
        {
            GrantItem(reward);
            if (ZoneKeyLookUp.IsInGroup(reward.ZoneType, Group.TileEventTools))
                Locator.QuestSystems.TileEventToolsFound(State.ActiveEvent, reward.Value);
        }

        Publish(new ZoneTileEventRewardCollectedEvent(placedObjectId, flatIndex, rewards));
    }

    private static ZoneSimulationException ToolRefusal(string reason) => Refusal($"{CannotUseTool} - {reason}");

    /// <summary>
    /// Index and id must both match, so a stale request for another object on the same tile finds
    /// nothing.
    /// </summary>
    private static bool TryFindItem(List<ZoneTileEventCollectableObjectState> items, int flatIndex, EntityId id, out int index) =>
        items.TryFindIndex(item => item.FlatGridPositionIndex == flatIndex && item.PlacedObject == id, out index);

    /// <summary>
    /// Returns a copy, as the column is a struct. Setting bits on the result would not change the
    /// board.
    /// </summary>
    private ZoneTileEventColumnState ColumnOf(int flatIndex) => State.ColumnStates[flatIndex % State.ActiveStageWidth];

    private ZoneTileEventTileRewardConfig GetRewardConfig(EntityId id) =>
        Config.TileRewards.Where(reward => reward.EntityId == id) is [var first, ..]
            ? first
            : throw Refusal($"Tried to collect reward {id} which is not set in the config");

    private void EnsureBoardInPlay()
    {
        if (!HasActiveEvent())
            throw ToolRefusal("No active event found");
        EnsureEnabled(CannotUseTool);
    }

    private void PayForTool(Key tool, ZoneTileEventTileInfo target)
    {
        var hasEnough = HasEnoughToolsToUseOnTile(target.GridPositionFlatIndex, tool, Now);
        if (tool == Key.Energy)
        {
            // A cost of 0 would pass the energy check with no energy at all, so such tiles are
            // refused first. Item tools do not have this limit.
            if (target.EnergyCost <= 0)
                throw ToolRefusal($"Not allowed to clear a tile (type: {target.TileType}) with energy <= 0 with energy");
            if (!hasEnough)
                throw ToolRefusal($"Not enough energy to clear a tile (type: {target.TileType}) with energy cost {target.EnergyCost}");

            Locator.EnergyLogic.DeductEnergy(target.EnergyCost);
            return;
        }

        if (!hasEnough)
            throw ToolRefusal($"Tool {tool} not enough items");

        Locator.ItemLogic.Deduct(tool, 1, useHardCurrency: false);
        Locator.QuestSystems.TileEventToolsUsed(State.ActiveEvent, 1);
    }

    /// <summary>Empties a tile. A hidden tile stays hidden until a path leads to it.</summary>
    /// <returns>The energy that the tile was worth.</returns>
    private int EmptyTileWithTool(int flatIndex, TileBoard board)
    {
        var (x, y) = board.PlaceOf(flatIndex);
        // Makes a second emptying harmless: no drop, no events and no progress.
        if (board.IsEmpty(x, y))
            return 0;

        // Done before the tile is read, so that the info handed to the events already shows it as
        // empty.
        board.SetEmpty(x, y);
        var tile = board.GetTileInfo(x, y);
        board.Uncover(tile);
        RollForMissionObjectivesDrop(flatIndex);
        Publish(new ZoneTileEventTileEmptiedEvent(tile));
        Locator.QuestSystems.TileEventObstaclesCleared(State.ActiveEvent, tile.TileVisual);
        // A hidden tile is reported as emptied but not yet as cleared. OnTileShown does that once
        // the tile becomes visible, with EmptiedWithTool set to false.
        if (tile.IsVisible)
        {
            Publish(new ZoneTileEventTileClearedEvent(tile, EmptiedWithTool: true));
            board.UpdateTileVisibility(x, y, OnTileShown);
        }

        return tile.EnergyCost;
    }

    private void OnTileShown(ZoneTileEventTileInfo tile)
    {
        Publish(new ZoneTileEventTileBecameVisibleEvent(tile));
        if (tile.IsEmpty)
            Publish(new ZoneTileEventTileClearedEvent(tile, EmptiedWithTool: false));
    }

    private void OnTileCleared()
    {
        Publish(new ZoneEventParticipationEvent(NameOf(State.ActiveEvent)));
        // The flag limits the event below to the first use of a tool, and SetupEventState resets
        // it for the next event.
        if (State.ClearedTileDuringEvent)
            return;

        Publish(new ZoneTileEventFirstTileClearedEvent(NameOf(State.ActiveEvent)));
        State = State with { ClearedTileDuringEvent = true };
    }
}
