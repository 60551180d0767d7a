namespace Pallmere.Game.Events;

/// <summary>
/// The screen over the board. A click on a tool selects it for clicks on tiles. A tool that is dragged marks what it would clear, and is
/// used when it is dropped. Then the tool that was selected before is selected again.
/// </summary>
public sealed class TileEventToolbarView : GameUiView
{
    [Install] public ITileEventService TileEventService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public UiPooledItemsHandler ToolsPanel = null!;

    /// <summary>Covers the world while a tool is being dragged.</summary>
    [UiRef] public DragTargetView DragTarget = null!;

    /// <summary>The parent of the tool that is being dragged.</summary>
    [UiRef] public SceneObject Carrier = null!;

    /// <summary>
    /// Covers the board while the server prepares the next one. What is cleared then would belong to neither, and the server would refuse it.
    /// </summary>
    [UiRef] public SceneObject GateWait = null!;

    private TileEventCellView? _raycastedTileCell;
    private TileEventToolView? _selectedBefore;

    public IEnumerable<TileEventToolView> Tools => ToolsPanel.SpawnedItems.Cast<TileEventToolView>();
    public TileEventToolView? SelectedTool { get; private set; }

    /// <summary>The board. When the event ends, it is removed a moment before this screen closes.</summary>
    private TileEventSceneView? Scene =>
        TileEventService.IsActive && TileEventService.GetSceneView() is { IsInteractable: true } scene ? scene : null;

    protected override void OnLoaded() => DragTarget.OnDraggableDrop += OnSlotDroppedOnTarget;

    protected override void OnOpenedView()
    {
        DragTarget.SceneObject.ActiveSelf = false;
        ToolsPanel.Show(
            InfoService.Player.TileEvents.GetActiveEventToolTypes(), (TileEventToolView view, Key tool) => InitTool(view, tool));
        SelectTool(Tools.FirstOrDefault());
        MessageHub.Subscribe<ZoneTileEventToolUsedEvent>(_ => DropEmptyTool(), this);
        GateWait.ActiveSelf = InfoService.Server.TileEventModel.IsFinishStageRequestInProgress();
        MessageHub.Subscribe<TileEventStageExitRequestedEvent>(_ => GateWait.ActiveSelf = true, this);
        MessageHub.Subscribe<TileEventStageExitRequestedFailureEvent>(_ => GateWait.ActiveSelf = false, this);
        MessageHub.Subscribe<ZoneTileEventNewStageGeneratedEvent>(_ => GateWait.ActiveSelf = false, this);
    }

    protected override void OnClosingView()
    {
        SelectedTool?.Draggable.ResetDrag();
        ToolsPanel.DespawnAll();
        SelectedTool = null;
    }

    private void InitTool(TileEventToolView view, Key tool)
    {
        view.Init(tool);
        var draggable = view.Draggable;
        draggable.OptionalParent = Carrier;
        draggable.OnPointerDownCallback += _ => _selectedBefore = SelectedTool;
        draggable.OnPointerDownCallback += _ => SelectTool(view);
        draggable.OnDragStartCallback += _ => StartDragging(view);
        draggable.OnDragCallback += (_, pointer) => OnDragTool(tool, pointer.Position);
        draggable.OnDragStopCallback += _ => StopDragging();
    }

    private void SelectTool(TileEventToolView? selected)
    {
        SelectedTool = selected;
        foreach (var view in Tools)
            view.SetSelected(view == selected);
        TileEventService.GetSceneView()?.SelectedTool = selected?.Tool ?? Key.Energy;
    }

    private void DropEmptyTool()
    {
        if (SelectedTool is { Tool: not Key.Energy and var tool } && InfoService.Player.Storage.GetAmount(tool) < 1)
            SelectTool(Tools.FirstOrDefault());
    }

    private void StartDragging(TileEventToolView dragged)
    {
        DragTarget.SceneObject.ActiveSelf = true;
        _raycastedTileCell = null;
        foreach (var view in Tools)
            view.Draggable.Disable(view != dragged);
        if (dragged.Tool == Key.Energy)
            Scene?.ShowAllEnergyCostBubbles();
        else
            Scene?.HideAllEnergyCostBubbles();
    }

    private void StopDragging()
    {
        DragTarget.SceneObject.ActiveSelf = false;
        foreach (var view in Tools)
            view.Draggable.Disable(false);
        ClearMarks();
    }

    private void ClearMarks()
    {
        Scene?.HideAllEnergyCostBubbles();
        Scene?.ClearToolHighlightedTiles();
    }

    private void OnDragTool(Key tool, Vector2 screenPosition)
    {
        var cell = Scene?.FindTileAtScreenPosition(screenPosition);
        if (cell == _raycastedTileCell)
            return;
        _raycastedTileCell = cell;
        if (cell == null)
            Scene?.ClearToolHighlightedTiles();
        else
            Scene!.ChangeToolHighlightToTile(tool, cell.TileInfo);
    }

    private void OnSlotDroppedOnTarget(DraggableView dropped)
    {
        if (dropped != SelectedTool?.Draggable)
            return;
        var tool = SelectedTool.Tool;
        SelectTool(_selectedBefore);
        if (Scene is not { } scene || _raycastedTileCell is not { } cell)
            return;
        var flatIndex = cell.TileInfo.GridPositionFlatIndex;
        if (!scene.CheckReached(cell.TileInfo) || !scene.IsValidToolForTile(tool, flatIndex))
            return;
        if (scene.HasEnough(tool, flatIndex))
            scene.TriggerUseTool(tool, flatIndex);
        else
            scene.ShowMissingResources(tool, cell.Transform.Position);
    }
}
