/*
 * Runs the life of a board as a chart: fill the tiles, let the player act, fade out while the next
 * stage is generated, clear, and fill again. The cells in _tiles are reused from board to board
 * and found by flat index. While the stage is interactable, FollowTiles passes the simulation's
 * events on to the cells, the camera, the bubbles and the effects. Much of this can happen with
 * the board hidden, so steps that need the screen, such as fades and camera moves, look at
 * IsVisible first.
 */
namespace Pallmere.Game.Events;

/// <summary>
/// The board of the Truffle Hunt. It is a scene far away from the stage, with its own land, sun and weather. A tile only changes when the
/// simulation has reported it. The chart starts when the board is first shown, and continues while it is hidden.
/// </summary>
public sealed partial class TileEventSceneView : GameObjectStateChart
{
    /// <summary>
    /// The position in the list is the tile's flat index. The list grows but doesn't shrink for a
    /// smaller board, so it may hold more cells than the board has tiles.
    /// </summary>
    private readonly List<TileEventCellView> _tiles = [];
    /// <summary>
    /// The rightmost column with a visible tile so far. Only a tile beyond it makes the camera
    /// bounds change.
    /// </summary>
    private int _maxTileColumnVisible;
    private bool _isInitialized;
    /// <summary>
    /// Whether this board asked for the black screen, so that FadeFromBlack lifts no fade when it
    /// had asked for none.
    /// </summary>
    private bool _isScreenBlack;

    [Install] public IInfoService InfoService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public ITileEventOverlayService TileEventOverlayService = null!;
    [Install] public ICoroutineService CoroutineService = null!;
    [Install] public IVisualEffectService VisualEffectService = null!;

    public Vector3 TerrainOffset { get; init; } = new(-1000, 0, 1000);

    /// <summary>The size of a tile: the width of a column along the world's x axis, and of a row along its z axis.</summary>
    public Vector2 TileSize { get; init; } = new(2, 2);

    public float TileClickableHeightNotEmpty { get; init; } = 1;
    public float TileClickableHeightEmpty { get; init; } = 0.2f;
    public float FadeToBlackDurationSeconds { get; init; } = 0.5f;
    public float FadeFromBlackDurationSeconds { get; init; } = 0.5f;
    public required VisualEffectDefinition EasyTileRemoveEffectDefinition { get; init; }
    public required VisualEffectDefinition NormalTileRemoveEffectDefinition { get; init; }
    public required VisualEffectDefinition DifficultTileRemoveEffectDefinition { get; init; }
    public required PlayerVisualizationView PlayerView { get; init; }

    /// <summary>The template of a tile. Its root has a <see cref="TileEventCellView"/>.</summary>
    public required Template TileCellPrefab { get; init; }

    /// <summary>The corner of the board at column 0 and the last row.</summary>
    public required Transform TileGridRoot { get; init; }

    public bool IsVisible { get; private set; }

    /// <summary>Whether the player can use the board. This is false until the first board is built, and between two boards.</summary>
    public bool IsInteractable { get; private set; }

    private IZoneTileEventInfo Board => InfoService.Player.TileEvents;
    /// <summary>
    /// Built on first use, because it needs this view and installed services, which a field
    /// initializer can't reach. The same holds for Player.
    /// </summary>
    private TileEventEnergyCostOverlayView CostBubbles => field ??= new(this, TileEventOverlayService, InfoService);
    private TileEventPlayerView Player => field ??= new(this, InfoService, PlayerView, CoroutineService);

    /// <summary>
    /// Throws for an index outside the list, unlike FindCell, which returns null outside the board.
    /// </summary>
    public TileEventCellView GetTileEventCellView(int flatIndex) => _tiles[flatIndex];

    /// <summary>Returns the tile, or null outside the board.</summary>
    public TileEventCellView? FindCell(int x, int y) =>
        Board.GetStageDimensions() is var (width, height) && x >= 0 && x < width && y >= 0 && y < height
            ? _tiles.ElementAtOrDefault(Board.GetTileFlatIndex(x, y))
            : null;

    /// <summary>
    /// The half steps give the tile's centre. Rows are counted from the far side, because the root
    /// lies at the last row. With 5 rows and tiles of 2 by 2, column 1 in row 0 is at x 3 and z 9,
    /// and row 4 is at z 1.
    /// </summary>
    public Vector3 GetTileCellLocalPosition(int flatIndex)
    {
        var (x, y) = Board.GetTileCoordinatesFromFlatIndex(flatIndex);
        return new Vector3((x + 0.5f) * TileSize.X, 0, (Board.GetStageDimensions().Height - y - 0.5f) * TileSize.Y);
    }

    public void ShowAllEnergyCostBubbles() => CostBubbles.ShowAllEnergyCostBubbles();

    public void HideAllEnergyCostBubbles() => CostBubbles.HideAllEnergyCostBubbles();

    protected override void OnCreated() => Transform.Position = TerrainOffset;

    protected override void OnEnterGameObjectStateChart()
    {
        _isInitialized = true;
        // The operator can only turn IsVisible off. After an application exit it is false, so
        // OnExitGameObjectStateChart skips hiding the scene and clearing the effects.
        MessageHub.Subscribe<ApplicationLifecycleChangedEvent>(change => IsVisible &= change.AppLifecycle != AppLifecycle.Exit, this);
    }

    protected override void OnExitGameObjectStateChart()
    {
        // Unsubscribes first, so that no message arrives while the scene is being taken down.
        MessageHub.Forget(this);
        if (IsVisible)
        {
            HideTileEventScene();
            VisualEffectService.ClearVisualEffect(EasyTileRemoveEffectDefinition);
            VisualEffectService.ClearVisualEffect(NormalTileRemoveEffectDefinition);
            VisualEffectService.ClearVisualEffect(DifficultTileRemoveEffectDefinition);
        }

        Player.Stop();
    }

    /// <summary>
    /// Declares the cycle of a board. The nested chart for tools lives in StageInteractable, so
    /// leaving that state also ends whatever the nested chart was doing.
    /// </summary>
    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var populate = editor.State("PopulateCompleteStageWithTiles");
        var interactable = editor.State("StageInteractable");
        var fork = editor.Fork("StageFinishedFork");
        var join = editor.Join("StageFinishedJoin");
        var fade = editor.State("FadeToBlack");
        var wait = editor.State("WaitForNewStageGeneration");
        var generated = editor.State("NewStageGenerated");
        var completed = editor.State("StageCompleted");
        editor.Initial("Initial").Transition().Target(populate);

        // The screen turns black at once, so the player doesn't see the tiles being rebuilt.
        populate.Entry(() => FadeToBlack(seconds: 0, activity: null));
        populate.Entry(HideAllEnergyCostBubbles);
        populate.Entry(InitializeStageTiles);
        // The player is placed after the tiles are set up, and the camera comes last because it
        // goes to the player.
        populate.Entry(() => Player.InitializePlayerPosition());
        populate.Entry(MoveCameraToPlayer);
        // The state is left only when this activity is complete, so the board can't be used before
        // its cells have loaded.
        populate.Do(LoadStageTiles);
        populate.Transition().Target(interactable);

        interactable.Entry(FadeFromBlack);
        interactable.Entry(() => IsInteractable = true);
        // These handlers belong to the state, so events about tiles reach the cells only while the
        // stage is interactable.
        FollowTiles(interactable);
        interactable.Nest(SetupStageReadyStateChart);
        interactable.Exit(() => IsInteractable = false);
        interactable.Event<ZoneTileEventStageFinishedEvent>().Target(fork);

        // Fading and waiting run side by side, and the join needs both. A new stage that is
        // generated during the fade is therefore not missed, and the old tiles aren't cleared
        // before the screen is black.
        fork.Transition().Target(fade);
        fork.Transition().Target(wait);
        fade.Do(activity => FadeToBlack(FadeToBlackDurationSeconds, activity));
        fade.Transition().Target(join);
        // The end of the stage can cut off a walk without passing through the nested chart's abort
        // state. If _animationState stayed set, single-cell tools on the next board would no
        // longer be queued.
        wait.Entry(AbortAnimation);
        wait.Event<ZoneTileEventNewStageGeneratedEvent>().Target(generated);
        generated.Transition().Target(join);
        join.Transition().Target(completed);
        completed.Entry(ClearAllTiles);
        completed.Transition().Target(populate);
    }

    /// <summary>Fades the screen to black, unless the player is on the farm and doesn't see the board.</summary>
    private void FadeToBlack(float seconds, IStateChartDoActivity? activity)
    {
        // Remembers whether a fade was really requested. On a hidden board the activity is
        // completed here instead, or the chart would wait in FadeToBlack without end.
        _isScreenBlack = IsVisible;
        if (IsVisible)
            MessageHub.Publish(new ActivateCinematicFadeToBlackAction(true, true, true, seconds, activity));
        else
            activity?.Complete();
    }

    private void FadeFromBlack()
    {
        if (!_isScreenBlack)
            return;
        _isScreenBlack = false;
        MessageHub.Publish(new ActivateCinematicFadeToBlackAction(false, TotalDurationOverwrite: FadeFromBlackDurationSeconds));
    }

    private void InitializeStageTiles()
    {
        var (width, height) = Board.GetStageDimensions();
        // Adds only the cells that are missing; those of earlier boards are used again.
        while (_tiles.Count < width * height)
            _tiles.Add(TileCellPrefab.Instantiate(TileGridRoot.SceneObject).Get<TileEventCellView>()!);
        for (var index = 0; index < width * height; index++)
        {
            // The index runs along the rows: with a width of 8, index 19 gives row 2 and column 3.
            var (y, x) = int.DivRem(index, width);
            // A tile without data is logged and skipped, so the rest of the board is still built.
            if (!Board.TryGetTileInfo(x, y, out var tile))
            {
                Log.Error($"TileEventSceneView: No tile info found for tile {x},{y}");
                continue;
            }

            if (tile.IsVisible)
                _maxTileColumnVisible = Math.Max(_maxTileColumnVisible, x);
            _tiles[tile.GridPositionFlatIndex].Initialize(tile, this);
        }
    }

    /// <summary>
    /// Each cell gets its own share of the activity, and the last line completes this method's
    /// share. The chart moves on once the slowest cell has finished.
    /// </summary>
    private void LoadStageTiles(IStateChartDoActivity activity)
    {
        _tiles.ForEach(cell => cell.LoadTilePrefabs(activity.Split()!));
        activity.Complete();
    }

    private void ClearAllTiles()
    {
        // Goes before the reset, while the set still names the lit tiles of the old board.
        ClearToolHighlightedTiles();
        _tiles.ForEach(static cell => cell.ResetTile());
    }

    private void FollowTiles(IStateChartStateEditor state)
    {
        state.EventEffect<ZoneTileEventTileEmptiedEvent>(emptied => CellOf(emptied.EmptiedTile).EmptyTile());
        state.EventEffect<ZoneTileEventTileBecameVisibleEvent>(shown => OnTileBecameVisible(shown.VisibleTile));
        state.EventEffect<ZoneTileEventTileClearedEvent>(OnTileCleared);
        state.EventEffect<ZoneTileEventToolUsedEvent>(OnToolUsed);
        state.EventEffect<ZoneTileEventRewardCollectedEvent>(found => Collect(_tiles[found.TileFlatIndex], found.Rewards));
        // The tile's visual is read while the arguments are built, before Collect takes the object
        // away. An activated mission counts as one piece of it.
        state.EventEffect<ZoneTileEventMissionActivatedEvent>(found =>
            Collect(_tiles[found.TileFlatIndex], [new(_tiles[found.TileFlatIndex].TileInfo.PlacedObjectVisual, 1)]));
        // Progress only drops an item; the object on the tile is left as it is.
        state.EventEffect<ZoneTileEventMissionProgressEvent>(found => Drop(_tiles[found.TileFlatIndex], new(found.MissionObjectiveKey, 1)));
    }

    private TileEventCellView CellOf(ZoneTileEventTileInfo tile) => _tiles[tile.GridPositionFlatIndex];

    private void OnTileBecameVisible(ZoneTileEventTileInfo tile)
    {
        var column = Board.GetTileCoordinatesFromFlatIndex(tile.GridPositionFlatIndex).X;
        // With 6 as the rightmost column, the first tile to appear in column 7 widens the bounds,
        // and a second one there changes nothing.
        if (column > _maxTileColumnVisible)
        {
            _maxTileColumnVisible = column;
            UpdateCameraBounds();
        }

        CellOf(tile).SetTileVisible();
    }

    private void OnTileCleared(ZoneTileEventTileClearedEvent cleared)
    {
        var cell = CellOf(cleared.ClearedTile);
        cell.EmptyTile();
        cell.SetTileVisible();
        // Removes the whole highlight, not just this tile's, which also cancels a pending first
        // click.
        ClearToolHighlightedTiles();
        // The arm for one particular visual must stand before the general one for normal
        // obstacles, which would otherwise cover it. Other types have no effect.
        var effect = cleared.ClearedTile switch
        {
            { TileType: ZoneTileEventTileType.NormalObstacle, TileVisual: Key.TLO_NormalObstacle } => EasyTileRemoveEffectDefinition,
            { TileType: ZoneTileEventTileType.NormalObstacle } => NormalTileRemoveEffectDefinition,
            { TileType: ZoneTileEventTileType.DifficultObstacle } => DifficultTileRemoveEffectDefinition,
            _ => null,
        };
        if (cleared.EmptiedWithTool && effect != null)
            MessageHub.Publish(effect.On(cell.Transform));
    }

    /// <summary>
    /// A hidden board needs neither camera nor bubbles. After a payment with energy, the target's
    /// price goes and new ones appear around it, so the player can go on from there; other tools
    /// only move the camera.
    /// </summary>
    private void OnToolUsed(ZoneTileEventToolUsedEvent used)
    {
        if (!IsVisible)
            return;
        FollowWithCamera(CellOf(used.TargetTile).Transform.Position);
        if (used.Tool != Key.Energy)
            return;
        CostBubbles.HideEnergyCostBubble(used.TargetTile.GridPositionFlatIndex);
        CostBubbles.ShowEnergyCostBubbleOnAdjacentTiles(used.TargetTile);
    }

    private void Collect(TileEventCellView cell, IEnumerable<ZoneIntData> goods)
    {
        cell.CollectPlacedObject();
        foreach (var item in goods)
            Drop(cell, item);
    }

    /// <summary>
    /// The drop is published for a hidden board too, with a default position because the tile has
    /// no place on the screen then.
    /// </summary>
    private void Drop(TileEventCellView cell, ZoneIntData item) =>
        MessageHub.Publish(new ResourcesDroppedEvent(item, IsVisible ? GetScreenPosition(cell) : default));
}
