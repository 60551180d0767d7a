/*
 * Turns clicks and tool uses on the board into requests to the simulation, sent as messages.
 * OnTileSelected marks a tile on the first click and, on a second click on the same tile, goes
 * through UseOrComplain to TriggerUseTool. There the way divides: a single-cell tool with a free
 * neighbouring tile is stored in _animationState and handed to the nested chart, which walks the
 * figure over and then publishes the action, while other uses are published at once. Highlights,
 * _marked and the energy bubbles together form the pending first click, so code that drops one of
 * them has to think of the others.
 */
using static Modules.ZoneSimulation.Info.ZoneTileEventTileInfo;

namespace Pallmere.Game.Events;

// Handles clicks on tiles, and tools that are dropped on them. A tool for a single tile is only used when the figure has walked there.
public sealed partial class TileEventSceneView
{
    private readonly IStateChartEvent _queueAnimationEvent = StateChartFactory.CreateEvent("QueueAnimation");
    /// <summary>
    /// A scratch set that FindAffectedTiles empties and refills, also when it is only asked whether
    /// a tool is valid. Read it right after that call; the next question overwrites it.
    /// </summary>
    private readonly HashSet<int> _toolAffectedTiles = [];
    /// <summary>
    /// The tiles that HighlightTile has lit. ClearToolHighlightedTiles turns off just these, so a
    /// tile lit without being added here would stay lit.
    /// </summary>
    private readonly HashSet<int> _toolHighlightedTiles = [];
    /// <summary>
    /// The use that waits for the figure to arrive, or null when no walk is pending. While it is
    /// set, TriggerUseTool queues no second one.
    /// </summary>
    private QueuedAnimationState? _animationState;
    /// <summary>
    /// The tile and tool of the latest first click. It outlives the highlight, so it only counts
    /// while the tile is still highlighted.
    /// </summary>
    private (int FlatIndex, Key Tool)? _marked;

    [Install] public ITimeProvider TimeService = null!;
    [Install] public IRayCastService RayCastService = null!;
    [Install] public IAudioService AudioService = null!;
    [Install] public IShopServiceWrapper ShopService = null!;

    public required AudioContainer StartUseToolAudioContainer { get; init; }
    public required AudioContainer UseSingleCellToolAudioContainer { get; init; }
    public required AudioContainer UseExpandingColumnToolAudioContainer { get; init; }
    public required AudioContainer UseSurroundingCellsToolAudioContainer { get; init; }
    public required AudioContainer CollectRewardAudioContainer { get; init; }
    public required AudioContainer CollectMissionAudioContainer { get; init; }
    public required UiViewType StageExitViewType { get; init; }
    public required UiViewType TileEventMainScreenViewType { get; init; }

    /// <summary>The tool for clicks on tiles that it can clear. Other tiles are cleared with energy.</summary>
    public Key SelectedTool
    {
        get;
        // Marks and prices belong to the former choice, so each assignment removes them, and the
        // next click marks again instead of paying. The initial value goes straight into the
        // backing field and runs none of this.
        set
        {
            field = value;
            ClearToolHighlightedTiles();
            HideAllEnergyCostBubbles();
        }
    } = Key.Energy;

    /// <summary>
    /// Handles a click on a tile. The first click on an obstacle marks what would be cleared and shows prices in energy; the second one
    /// pays.
    /// </summary>
    public void OnTileSelected(ZoneTileEventTileInfo tile)
    {
        if (!CheckReached(tile))
            return;
        // Marks and bubbles are handled before the tile's content, so a click on an empty tile
        // also puts away prices left from an earlier click.
        HandleTileClickInteraction(tile);
        if (tile.IsEmpty)
            HandleTileObjectInteraction(tile);
        else if (tile.TileType == ZoneTileEventTileType.MapEnd)
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(StageExitViewType));
    }

    /// <summary>Returns whether the player has come to the tile yet. If not, a notice says what to do first.</summary>
    public bool CheckReached(ZoneTileEventTileInfo tile)
    {
        if (!tile.IsVisible)
            Notify("TileEventUI.TextBlimp.dark", CellOf(tile).Transform.Position);
        return tile.IsVisible;
    }

    /// <summary>Pays the price in the tile's bubble.</summary>
    public void PayWithEnergy(ZoneTileEventTileInfo tile) => UseOrComplain(Key.Energy, tile);

    /// <summary>
    /// Doesn't ask whether the player can pay; UseOrComplain does that first. Nothing happens
    /// unless the board is interactable, because the nested chart that takes up a queued use only
    /// runs in that state.
    /// </summary>
    public void TriggerUseTool(Key tool, int flatIndex)
    {
        if (!IsInteractable)
            return;
        Play(StartUseToolAudioContainer);
        if (!Board.TryGetToolConfig(tool, out var config))
        {
            CoreLogger.Error(
                PallmereClientLoggerCategory.PallmereClient_TileEvent, $"The tile event has no tool {GameEnum.GetName(tool)}.");
        }

        // The figure needs an empty tile beside the target to stand on. Without one, or while
        // another walk is pending, the tool is used at once with no walk.
        if (_animationState == null && config.DestructionType == ZoneTileEvenToolDestructionType.SingleCell
            && Player.GetAdjacentTile(flatIndex, shouldBeEmpty: true) != null)
        {
            // Set before the trigger, since the state that the event leads to reads the target
            // from this field and would throw on null.
            _animationState = new QueuedAnimationState(flatIndex, tool);
            StateChart!.Trigger(_queueAnimationEvent);
            return;
        }

        // The sound is chosen before the action is published, so an unknown pattern throws before
        // any tool is used.
        Play(config.DestructionType switch
        {
            ZoneTileEvenToolDestructionType.SingleCell => UseSingleCellToolAudioContainer,
            ZoneTileEvenToolDestructionType.ExpandingColumn => UseExpandingColumnToolAudioContainer,
            ZoneTileEvenToolDestructionType.SurroundingCells => UseSurroundingCellsToolAudioContainer,
            _ => throw new ArgumentOutOfRangeException(nameof(tool), config.DestructionType, "Unknown pattern of a tool."),
        });
        MessageHub.Publish(new ZoneTileEventUseToolAction { Tool = tool, FlatIndex = flatIndex });
    }

    /// <summary>
    /// Asks the board with the present time on each call, so the answer can differ between the
    /// first click and the payment, or change during a walk.
    /// </summary>
    public bool HasEnough(Key tool, int flatIndex) => Board.HasEnoughToolsToUseOnTile(flatIndex, tool, TimeService.GetDateTimeNow());

    /// <summary>Whether the tool would clear anything there.</summary>
    public bool IsValidToolForTile(Key tool, int flatIndex) =>
        FindAffectedTiles(tool, flatIndex) && !Board.HasOnlyEmptyTiles(_toolAffectedTiles);

    /// <summary>
    /// Moves the highlight without touching _marked, so this alone doesn't prepare a second click.
    /// The old highlight goes first, and nothing is lit when the tool has no affected tiles there.
    /// </summary>
    public void ChangeToolHighlightToTile(Key tool, ZoneTileEventTileInfo tile)
    {
        ClearToolHighlightedTiles();
        if (!FindAffectedTiles(tool, tile.GridPositionFlatIndex))
            return;
        foreach (var flatIndex in _toolAffectedTiles)
            HighlightTile(flatIndex);
    }

    public void ClearToolHighlightedTiles()
    {
        foreach (var flatIndex in _toolHighlightedTiles)
            _tiles[flatIndex].SetHighlight(false);
        _toolHighlightedTiles.Clear();
    }

    /// <summary>
    /// Missing energy is announced as an event and takes the price bubbles away; any other tool
    /// only gets a short text at the given place.
    /// </summary>
    public void ShowMissingResources(Key tool, Vector3 worldPosition)
    {
        if (tool != Key.Energy)
        {
            Notify("ui.productionScreen.missingResourcesBlimp", worldPosition);
            return;
        }

        HideAllEnergyCostBubbles();
        MessageHub.Publish(new ZoneEnergyIsZeroEvent { EnergyType = Key.Energy });
    }

    /// <summary>
    /// The collider may belong to a child of the tile, so the view is searched for upwards from the
    /// object that was hit.
    /// </summary>
    public TileEventCellView? FindTileAtScreenPosition(Vector2 screenPosition) =>
        RayCastService.RayCastNearestHit(screenPosition, RayCastService.ClickableLayerMask, out var hit)
            ? hit.Collider!.SceneObject.GetInParents<TileEventCellView>()
            : null;

    /// <summary>
    /// Builds the chart nested in StageInteractable. The normal round is Idle, AnimateUseTool,
    /// UseTool and back to Idle; AbortAnimation is the way out when the walk has lost its purpose.
    /// </summary>
    private void SetupStageReadyStateChart(IStateChartEditor editor)
    {
        var idle = editor.State("Idle");
        var animate = editor.State("AnimateUseTool");
        var abort = editor.State("AbortAnimation");
        var use = editor.State("UseTool");
        editor.Initial("Initial").Transition().Target(idle);
        idle.Event(_queueAnimationEvent).Target(animate);

        animate.Do(UseToolAnimated);
        // Another use of the same tool may have spent what this one needs. With one left and two
        // uses under way, the first to be reported makes HasEnough false and stops the walk. A
        // missing _animationState also matches and aborts.
        animate.Event<ZoneTileEventToolUsedEvent>(used =>
            _animationState is not var (target, tool) || (used.Tool == tool && !HasEnough(tool, target))).Target(abort);
        // Once the target has been emptied by other means, there is nothing left to clear.
        animate.Event<ZoneTileEventTileEmptiedEvent>(emptied =>
            _animationState is not var (target, _) || emptied.EmptiedTile.GridPositionFlatIndex == target).Target(abort);
        // Taken when the walk has completed its activity.
        animate.Transition().Target(use);

        abort.Entry(AbortAnimation);
        abort.Transition().Target(idle);
        use.Entry(ApplyToolFromAnimation);
        use.Transition().Target(idle);
    }

    private void UseToolAnimated(IStateChartDoActivity activity)
    {
        var target = _animationState!.Value.TargetFlatIndex;
        CostBubbles.HideEnergyCostBubble(target);
        Player.MoveToAdjacentTile(target, activity);
    }

    /// <summary>
    /// Copies the target and tool, then clears the field before publishing, so that whatever the
    /// message sets off finds no walk pending.
    /// </summary>
    private void ApplyToolFromAnimation()
    {
        var (target, tool) = _animationState!.Value;
        _animationState = null;
        Play(UseSingleCellToolAudioContainer);
        MessageHub.Publish(new ZoneTileEventUseToolAction { Tool = tool, FlatIndex = target });
    }

    /// <summary>
    /// The outer chart calls this too when a stage ends, perhaps with no walk pending, so it must
    /// not rely on _animationState having a value.
    /// </summary>
    private void AbortAnimation()
    {
        Player.StopAnimation();
        _animationState = null;
    }

    private void HandleTileClickInteraction(ZoneTileEventTileInfo tile)
    {
        // Both tests are needed. A tool with a wide pattern also lights neighbours: if tile 12 is
        // marked and 13 is lit with it, a click on 13 is a new first click, not a payment.
        if (CellOf(tile).IsHighlighted && _marked is var (marked, tool) && marked == tile.GridPositionFlatIndex)
        {
            UseOrComplain(tool, tile);
            return;
        }

        ClearToolHighlightedTiles();
        // The selected tool goes before energy wherever it would clear something. The test for an
        // empty tile matters because a wide tool aimed at one could still clear its neighbours.
        if (SelectedTool != Key.Energy && !tile.IsEmpty && IsValidToolForTile(SelectedTool, tile.GridPositionFlatIndex))
        {
            HideAllEnergyCostBubbles();
            ChangeToolHighlightToTile(SelectedTool, tile);
            _marked = (tile.GridPositionFlatIndex, SelectedTool);
        }
        else if (tile is { TileType: ZoneTileEventTileType.NormalObstacle, IsVisible: true, IsEmpty: false })
        {
            _marked = (tile.GridPositionFlatIndex, Key.Energy);
            HighlightTile(tile.GridPositionFlatIndex);
            CostBubbles.ShowEnergyCostBubbleOnAdjacentTiles(tile);
        }
        else
        {
            HideAllEnergyCostBubbles();
            if (tile is { IsVisible: true, IsEmpty: false } && WhyStays(tile.TileType) is { } reason)
                Notify(reason, CellOf(tile).Transform.Position);
        }
    }

    /// <summary>
    /// Null means that no text is due, as for MapEnd, where OnTileSelected opens a view instead.
    /// </summary>
    private static string? WhyStays(ZoneTileEventTileType obstacle) => obstacle switch
    {
        ZoneTileEventTileType.HardBlock => "TileEventUI.TextBlimp.stays",
        ZoneTileEventTileType.DifficultObstacle => "TileEventUI.TextBlimp.needsTool",
        _ => null,
    };

    /// <summary>
    /// When the player can't pay, the highlight goes, so the next click marks the tile again. After
    /// a successful use it stays until OnTileCleared removes it.
    /// </summary>
    private void UseOrComplain(Key tool, ZoneTileEventTileInfo tile)
    {
        if (HasEnough(tool, tile.GridPositionFlatIndex))
        {
            TriggerUseTool(tool, tile.GridPositionFlatIndex);
            return;
        }

        ClearToolHighlightedTiles();
        ShowMissingResources(tool, CellOf(tile).Transform.Position);
    }

    private void HandleTileObjectInteraction(ZoneTileEventTileInfo tile)
    {
        switch (tile.PlacedObjectType)
        {
            case ZoneTileEventPlacedObjectType.Reward:
                Play(CollectRewardAudioContainer);
                MessageHub.Publish(
                    new ZoneTileEventCollectRewardAction { FlatIndex = tile.GridPositionFlatIndex, PlacedObjectId = tile.PlacedObject });
                break;
            case ZoneTileEventPlacedObjectType.Mission:
                CollectMissionItemIfPossible(tile);
                break;
            default:
                Player.MoveToTile(CellOf(tile));
                break;
        }
    }

    /// <summary>
    /// A free mission slot lets the item be collected. Without one, the missions tab opens if the
    /// shop is active and the player owns no extra mission; otherwise a text says that no slot is
    /// open. Both checks share one time, so they can't disagree about it.
    /// </summary>
    private void CollectMissionItemIfPossible(ZoneTileEventTileInfo tile)
    {
        var now = TimeService.GetDateTimeNow();
        if (Board.GetOpenMissionSlotsAmount(now) >= 1)
        {
            Play(CollectMissionAudioContainer);
            MessageHub.Publish(
                new ZoneTileEventCollectMissionItemAction { FlatIndex = tile.GridPositionFlatIndex, MissionItemId = tile.PlacedObject });
        }
        else if (ShopService.IsActive && InfoService.Player.Items.GetAmount(Key.PassRewardTileEventExtraMission, now) < 1)
        {
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(
                TileEventMainScreenViewType, new TileEventMainScreenView.UiData(TileEventMainScreenView.TabTypes.Missions)));
        }
        else
        {
            Notify("TileEventUI.TextBlimp.NoMoreOpenMissionSlots", CellOf(tile).Transform.Position);
        }
    }

    private bool FindAffectedTiles(Key tool, int flatIndex)
    {
        _toolAffectedTiles.Clear();
        return Board.TryGetAffectedTilesForTool(flatIndex, tool, _toolAffectedTiles);
    }

    private void HighlightTile(int flatIndex)
    {
        _tiles[flatIndex].SetHighlight(true);
        _toolHighlightedTiles.Add(flatIndex);
    }

    private void Notify(string textKey, Vector3 place) =>
        MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText(textKey), SpawnPositions.WorldSpacePosition, place, FloatingTime: 1));

    private void Play(AudioContainer sound) => AudioService.PlayAudio(sound, 0, AudioChannel.Effects);

    /// <summary>
    /// Keeps the tool as it was when the walk began, so a later change of SelectedTool doesn't
    /// alter what is used on arrival.
    /// </summary>
    private readonly record struct QueuedAnimationState(int TargetFlatIndex, Key Tool);
}
