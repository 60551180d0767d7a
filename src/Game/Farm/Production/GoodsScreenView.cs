/*
 * Base of the screens on which the player picks a good and drags it onto a building. Tiles passed
 * to ListenTo report clicks, presses, drags and double clicks; the handlers here filter them by
 * the chosen tile and trigger events on Statemachine, whose states the derived class defines in
 * SetupStateChart. A click on another tile is only remembered until the chart accepts it through
 * SelectRecipe. SetInitialData prepares the building for each opening, while OnLoaded wires the
 * drop target and creates the chart.
 */
namespace Pallmere.Game.Farm;

/// <summary>The screen of a building into which the player drags goods. It converts events of the tiles into events of its chart.</summary>
public abstract class GoodsScreenView<TTile> : GameUiView, IStateChartSetup where TTile : GoodsTileView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    [UiRef] public Label BuildingName = null!;
    [UiRef] public HelpPanelComponent HelpPanelComponent = null!;
    [UiRef] public UiPooledItemsHandler RecipePanel = null!;
    [UiRef] public DragTargetView DragTarget = null!;
    [UiRef] public BoostSlotsView BoostSlots = null!;

    /// <summary>
    /// The other tile that was clicked last. It becomes SelectedTile only when the chart calls
    /// SelectRecipe.
    /// </summary>
    private TTile? _lastPointerSlotView;

    /// <summary>Whether the pointer presses the chosen good.</summary>
    private bool _isPressed;

    /// <summary>
    /// The pool must hold only tiles of type TTile, as the cast throws on others.
    /// </summary>
    public IEnumerable<TTile> Tiles => RecipePanel.SpawnedItems.Cast<TTile>();

    protected IStateChartEvent ScreenClosedEvent { get; } = StateChartFactory.CreateEvent("ScreenClosedEvent");
    protected IStateChartEvent DraggingRecipeEvent { get; } = StateChartFactory.CreateEvent("DraggingRecipeEvent");
    protected IStateChartEvent PointerDownEvent { get; } = StateChartFactory.CreateEvent("PointerDownOnSelectedRecipeEvent");
    protected IStateChartEvent PointerUpEvent { get; } = StateChartFactory.CreateEvent("PointerUpOnSelectedRecipeEvent");
    protected IStateChartEvent ClickedOnOtherRecipeEvent { get; } = StateChartFactory.CreateEvent("ClickedOnOtherRecipeEvent");
    protected IStateChartEvent DroppedOnTargetAreaEvent { get; } = StateChartFactory.CreateEvent("DroppedOnTargetAreaEvent");
    protected IStateChartEvent DoubleClickEvent { get; } = StateChartFactory.CreateEvent("DoubleClickSelectedRecipeEvent");

    protected IStateChart Statemachine { get; private set; } = null!;

    protected EntityId BuildingId { get; private set; }

    protected Key BuildingType { get; private set; }

    protected TTile? SelectedTile { get; set; }

    /// <summary>
    /// Key.None while no tile is chosen.
    /// </summary>
    protected Key SelectedRecipe => SelectedTile?.Resource ?? Key.None;

    /// <summary>False if the screen has closed itself to lead the player somewhere else.</summary>
    protected bool ScreenClosedManually { get; private set; }

    protected DateTime Now => TimeService.GetDateTimeNow();

    public abstract void SetupStateChart(IStateChartEditor editor);

    /// <summary>
    /// Needs an EntityViewData, as the cast throws on other data. The type of the building is
    /// looked up from its ID, so the ID is set first.
    /// </summary>
    public override void SetInitialData(IUiData? data)
    {
        BuildingId = ((EntityViewData)data!).EntityId;
        BuildingType = InfoService.Stage.ZoneType.Get(BuildingId);
        SelectedTile = null;
        // Assumes that the player will close the screen; CloseByItself withdraws this.
        ScreenClosedManually = true;
        BoostSlots.InitNpcGachaBoosts(BuildingType);
    }

    protected abstract void OnBeginDrag(DraggableView draggable);

    protected abstract void OnDoubleClick(DraggableView draggable);

    protected override void OnLoaded()
    {
        HelpPanelComponent.Init();
        DragTarget.OnDraggableDrop += OnSlotDroppedOnTarget;
        Statemachine = StateChartFactory.Create(SetupStateChart);
    }

    protected override void OnOpenedView() => MessageHub.Subscribe<ZoneProductionProcessAmountBoosted>(OnAmountBoosted, this);

    protected override void OnClosingView()
    {
        HelpPanelComponent.Hide();
        // Puts a good back that is still being dragged when the screen closes.
        SelectedTile?.Draggable.ResetDrag();
    }

    /// <summary>
    /// Connects a tile to this screen. The tile forgets OnRecipeClicked when it goes back to its
    /// pool, so that callback has to be set again when the tile is reused.
    /// </summary>
    protected void ListenTo(TTile tile)
    {
        tile.OnRecipeClicked = OnRecipeClicked;
        tile.Draggable.OnPointerDownCallback += OnPointerOnRecipe;
        tile.Draggable.OnPointerUpCallback += OnPointerUpOnRecipe;
        tile.Draggable.OnDragStartCallback += OnBeginDrag;
        tile.Draggable.OnPointerDoubleClickCallback += OnDoubleClick;
    }

    protected bool IsSelected(DraggableView draggable) => SelectedTile?.Draggable == draggable;

    protected bool HasRecipeSelected() => SelectedTile != null;

    /// <summary>
    /// Takes over the tile that OnRecipeClicked has remembered, so the chart should call it in
    /// answer to ClickedOnOtherRecipeEvent.
    /// </summary>
    protected void SelectRecipe() => SelectedTile = _lastPointerSlotView;

    protected void EnableRecipes()
    {
        foreach (var tile in Tiles)
            tile.Draggable.Disable(false);
    }

    /// <summary>
    /// Leaves only the chosen tile usable. If none is chosen, all are disabled.
    /// </summary>
    protected void DisableRecipes()
    {
        foreach (var tile in Tiles)
            tile.Draggable.Disable(tile != SelectedTile);
    }

    protected void CloseByItself()
    {
        // Set before closing, so that code which runs during the close already sees the right
        // value.
        ScreenClosedManually = false;
        CloseView();
    }

    /// <summary>
    /// Releases the good a moment later, because the drop and the double click come after the release and still need it. On a slow machine, a
    /// double click may have pressed it again by then.
    /// </summary>
    private void ReleaseLater() => TickProvider.TriggerDelayed(() =>
    {
        // The screen may have closed during the delay, and a new press must not be ended by the
        // release before it.
        if (IsOpen && !_isPressed)
            Statemachine.Trigger(PointerUpEvent);
    });

    private void OnRecipeClicked(GoodsTileView tile)
    {
        // A press on the chosen tile reports a click too, but it's no change of the choice.
        if (tile == SelectedTile)
            return;
        // Stored before the trigger, because the chart may call SelectRecipe while it handles the
        // event.
        _lastPointerSlotView = (TTile)tile;
        Statemachine.Trigger(ClickedOnOtherRecipeEvent);
    }

    private void OnPointerOnRecipe(DraggableView draggable)
    {
        // On a new tile, the click comes before this call. The press therefore counts at once if
        // the chart has already selected the tile in answer to the click.
        if (!IsSelected(draggable))
            return;
        _isPressed = true;
        Statemachine.Trigger(PointerDownEvent);
    }

    private void OnPointerUpOnRecipe(DraggableView draggable)
    {
        if (!IsSelected(draggable))
            return;
        // Cleared at once although the event comes later, so that a press during the delay can set
        // it again and hold the event back.
        _isPressed = false;
        ReleaseLater();
    }

    private void OnSlotDroppedOnTarget(DraggableView draggable)
    {
        if (IsSelected(draggable))
            Statemachine.Trigger(DroppedOnTargetAreaEvent);
    }

    private void OnAmountBoosted(ZoneProductionProcessAmountBoosted boost)
    {
        // The message can concern another building, whose boost must not be celebrated here.
        if (boost.BuildingEntityId == BuildingId)
            BoostSlots.Celebrate(boost.BoostArchetype);
    }
}
