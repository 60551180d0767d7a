/*
 * Shows the tools of the current farming mode and turns the pointer's movement into swipe
 * messages. The setup methods fill the panel with recipe views or show the fixed sickle, and
 * Connect routes a tool's callbacks to the state chart. The chart calls back into this class to
 * open info panels, to publish the start and end of a swipe, and to clear everything in ResetView.
 * The callbacks store the tool and its position in _currentDragView and _lastSwipePosition before
 * they trigger an event, because the chart's actions read them from there.
 */
namespace Pallmere.Game.Farm;

using static CropFarmingState;

/// <summary>
/// In the harvesting mode both values are None, because the sickle is not among the spawned recipe
/// views.
/// </summary>
public readonly record struct FarmingSwipeActionStartedEvent(Key Recipe, ZoneIntData RecipeCost) : IMessage;

/// <param name="ScreenPosition">The position in pixels.</param>
public readonly record struct FarmingSwipeActionDragEvent(Vector2 ScreenPosition) : IMessage;

public readonly record struct FarmingSwipeActionStoppedEvent : IMessage;

/// <summary>Offers seeds, the sickle or feed, and tells the farming mode where the player drags them.</summary>
public sealed partial class FarmingActionPanelView : GameUiView, IResizeObserver
{
    private const int UprightColumns = 4;

    private readonly List<ProductionRecipeView> _spawnedRecipeViews = [];
    private ViewData _viewData;
    /// <summary>
    /// The tool that was last pressed or dragged, or null after ResetView. CurrentRecipeType finds
    /// the recipe through it.
    /// </summary>
    private DraggableView? _currentDragView;
    private Vector2 _lastSwipePosition;

    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ICinematicCompanionService CinematicCompanionService = null!;

    [UiRef] public HelpPanelComponent SeedingHelpPanelComponent = null!;
    [UiRef] public HelpPanelComponent HarvestingHelpPanelComponent = null!;
    [UiRef] public HelpPanelComponent FeedingHelpPanelComponent = null!;
    [UiRef] public Label HintText = null!;
    [UiRef] public UiPooledItemsHandler PanelContent = null!;
    [UiRef] public SceneObject HarvestViewItem = null!;
    [UiRef] public DraggableView HarvestViewDraggable = null!;
    [UiRef] public UiDynamicReferenceComponent HarvestViewReference = null!;

    /// <summary>The animators of the tools' panel and of the helpers'. Both panels make way while "IsDragging" holds.</summary>
    [UiRef] public Animator[] PanelAnimators = [];

    /// <summary>The parent of what is being dragged, so that it doesn't move away with the panel.</summary>
    [UiRef] public SceneObject DragTargetPanel = null!;
    [UiRef] public BoostSlotsView NpcGachaAssignmentPanel = null!;
    [UiRef] public CropInfoPanelView CropInfoPanel = null!;
    [UiRef] public AnimalFeedInfoPanel AnimalFeedInfoPanel = null!;

    /// <param name="ZoneType">The type of the plot or the trough that was clicked.</param>
    public readonly record struct ViewData(CropFarmingMode Mode, Key ZoneType) : IUiData;

    /// <summary>The selected seed or feed, or None for the sickle.</summary>
    private Key CurrentRecipeType =>
        _spawnedRecipeViews.Find(item => item.Draggable == _currentDragView)?.CurrentRecipe ?? Key.None;

    /// <summary>
    /// Seeding costs the first ingredient of the recipe, feeding costs one unit of the feed itself,
    /// and harvesting costs nothing.
    /// </summary>
    private ZoneIntData CurrentRecipeCost => _viewData.Mode switch
    {
        CropFarmingMode.Seeding => PriceOfSeed(CurrentRecipeType),
        CropFarmingMode.Feeding => new ZoneIntData(CurrentRecipeType, 1),
        _ => ZoneIntData.None,
    };

    private ZoneIntData PriceOfSeed(Key crop) => InfoService.GameDesign.Recipes.Get(crop, _viewData.ZoneType).Ingredients[0];

    private bool IsFeeding => _viewData.Mode == CropFarmingMode.Feeding;

    public void OnResized()
    {
        // An empty list, as in the harvesting mode, leaves the grid alone. With 6 recipes a wide
        // window gets 6 columns and an upright or square one gets Min(6, 4) = 4; with 3 recipes
        // both get 3.
        if (_spawnedRecipeViews.Count is > 0 and var count)
            PanelContent.Get<GridLayout>()!.Columns = Window.Size.X > Window.Size.Y ? count : Math.Min(count, UprightColumns);
    }

    private void UpdateAssignedNpc()
    {
        var stage = InfoService.Stage;
        // A trough is translated in two steps, from slot to feed and from feed to animal, and the
        // boosts are set up for that animal. Other types are passed on as they are.
        var building = ZoneKeyLookUp.HasArchetypeType(_viewData.ZoneType, ZoneArchetype.FeedingSlot)
            ? stage.Animal.GetAnimalFromFeed(stage.AnimalFeed.GetFeedTypeFromSlotType(_viewData.ZoneType))
            : _viewData.ZoneType;
        NpcGachaAssignmentPanel.InitNpcGachaBoosts(building);
    }

    private void SetupSeedingView() => SetupRecipesViews(InfoService.Stage.Production.GetRecipes(_viewData.ZoneType));

    /// <summary>
    /// The first ingredient of each of the trough's recipes is taken as the feed. That type is
    /// looked up among the design recipes, and OfType drops null results, so a feed without a
    /// recipe isn't offered.
    /// </summary>
    private void SetupAnimalFeedingView() => SetupRecipesViews(
    [
        .. InfoService.Stage.Production.GetRecipes(_viewData.ZoneType)
            .Select(portions => InfoService.GameDesign.Recipes.TryGetFirst(portions.Ingredients[0].ZoneType)).OfType<ZoneRecipeConfig>(),
    ]);

    private void SetupRecipesViews(IReadOnlyList<ZoneRecipeConfig> recipes)
    {
        var offered = InfoService.Player.Unlocks.ConvertToRecipeUnlockList(
            recipes, excludeLocked: true, excludeUnlockedNextLevel: false, TimeService.GetDateTimeNow(), Key.None);
        PanelContent.SceneObject.ActiveSelf = true;
        foreach (var (index, info) in offered.Index())
        {
            var item = PanelContent.Spawn<ProductionRecipeView>();
            item.Init(info, IsFeeding ? Key.None : _viewData.ZoneType, showZeroAmount: IsFeeding);
            item.ShowPrice(IsFeeding ? ZoneIntData.None : PriceOfSeed(info.Recipe));
            item.SceneObject.SiblingIndex = index;
            // The sickle has no such subscription. It never enters PointerDownState, so it opens
            // no info panel and goes straight from waiting to dragging.
            item.Draggable.OnPointerDownCallback += OnItemPointerDown;
            Connect(item.Draggable);
            _spawnedRecipeViews.Add(item);
        }

        // Comes last because the number of columns depends on the number of spawned views.
        OnResized();
    }

    private void SetupHarvestView()
    {
        HarvestViewItem.ActiveSelf = true;
        HarvestViewReference.Reference =
            new UiReferenceKey(Key.UIProductionRecipe, EntityReference.Invalid, Key.Scythe);
        Connect(HarvestViewDraggable);
    }

    private void SetupHelpPanel(HelpPanelComponent help, string hint)
    {
        foreach (var other in new[] { SeedingHelpPanelComponent, HarvestingHelpPanelComponent, FeedingHelpPanelComponent })
            other.SceneObject.ActiveSelf = other == help;
        help.Init();
        HintText.Text = Loca.GetText(hint);
    }

    /// <summary>Subscribes to a tool. A tool loses its listeners when it is switched off, which every reset does.</summary>
    private void Connect(DraggableView draggable)
    {
        draggable.OptionalParent = DragTargetPanel;
        draggable.OnDragStartCallback += OnItemDragStarted;
        draggable.OnDragCallback += OnItemDragging;
        draggable.OnDragStopCallback += _ => _stateMachine.TriggerDelayed(_evItemDragEnded);
        draggable.OnPointerUpCallback += _ => _stateMachine.Trigger(_onPointerUp);
    }

    private void ResetView()
    {
        // Must run before _currentDragView is cleared and the views are despawned, or the dragged
        // tool would not be reset.
        ResetDraggables();
        _currentDragView = null;
        _spawnedRecipeViews.Clear();
        PanelContent.DespawnAll();
        PanelContent.SceneObject.ActiveSelf = false;
        HarvestViewItem.ActiveSelf = false;
    }

    private void ResetDraggables() => _currentDragView?.ResetDrag();

    private void UpdateRecipeViews()
    {
        foreach (var item in _spawnedRecipeViews)
            item.SetAmount(InfoService.Player.Storage.GetAmount(item.CurrentRecipe), showZeroAmount: IsFeeding);
    }

    private void UpdateInfoPanel()
    {
        // The check is needed because the offered list does not exclude recipes of the next level.
        // Pressing a locked one closes a panel left open by an earlier press.
        if (!InfoService.Player.Unlocks.IsTypeUnlocked(CurrentRecipeType))
            CloseInfoPanels();
        else if (IsFeeding)
            AnimalFeedInfoPanel.Open(CurrentRecipeType, _viewData.ZoneType, _currentDragView!.RectTransform);
        else
            CropInfoPanel.Open(CurrentRecipeType, _viewData.ZoneType, _currentDragView!.RectTransform);
    }

    private void CloseInfoPanels()
    {
        CropInfoPanel.Close();
        AnimalFeedInfoPanel.Close();
    }

    private void EnableRecipes() => _spawnedRecipeViews.ForEach(static item => item.UpdateInteractableState());

    private void DisableRecipes()
    {
        // The pressed tool stays enabled so that its drag can still begin. EnableRecipes undoes
        // this by letting each item work out its own state again.
        foreach (var item in _spawnedRecipeViews.Where(item => item.Draggable != _currentDragView))
            item.Draggable.Disable(true);
    }

    /// <summary>Whether the panel needs other tools. The sickle stays if only the kind of plot has changed.</summary>
    private bool RequiresContentReload(CropFarmingStateModeChangedEvent message)
    {
        var old = _viewData;
        // Stored even if the result is false, so that a kept sickle still works with the new plot
        // type. Seeding to Seeding on another type gives true, Harvesting to Harvesting on another
        // type gives false, and identical data returns early.
        _viewData = new ViewData(message.Mode, message.ZoneType);
        if (_viewData == old)
            return false;
        UpdateAssignedNpc();
        return message.Mode != old.Mode || message.Mode != CropFarmingMode.Harvesting;
    }

    private void PublishSwipeActionStarted()
    {
        if (_viewData.Mode == CropFarmingMode.Harvesting)
            CinematicCompanionService.SetHarvestToolActive(true);
        else
            CinematicCompanionService.SetSeedToolActive(true);
        MessageHub.Publish(new FarmingSwipeActionStartedEvent(CurrentRecipeType, CurrentRecipeCost));
    }

    private void PublishSwipeActionStopped()
    {
        if (!CinematicCompanionService.IsActive)
            return;
        // Both flags are cleared without looking at the mode, because RequiresContentReload may
        // already have stored a new one when a mode change ends the drag.
        CinematicCompanionService.SetHarvestToolActive(false);
        CinematicCompanionService.SetSeedToolActive(false);
        MessageHub.Publish(new FarmingSwipeActionStoppedEvent());
    }

    private void OnItemPointerDown(DraggableView view)
    {
        _currentDragView = view;
        _stateMachine.Trigger(_onPointerDown);
    }

    private void OnItemDragStarted(DraggableView view)
    {
        _currentDragView = view;
        _stateMachine.Trigger(_evItemDragStarted);
        // Handles the start position as the first drag step, so an object under it can be reported
        // without waiting for the next movement.
        OnItemDragging(view, view.LastPointerEventData!);
    }

    private void OnItemDragging(DraggableView view, PointerData pointer)
    {
        // Kept even if no event follows. The chart handles _evItemDragging only in
        // DragStartedState, so movement after a loss of focus publishes nothing.
        _lastSwipePosition = pointer.Position;
        if (view == _currentDragView && pointer.MayDrop && !IsBehindPanel(pointer.Position))
            _stateMachine.Trigger(_evItemDragging);
    }

    private void MakeWay(bool isDragging) => Array.ForEach(PanelAnimators, panel => panel.SetBool("IsDragging", isDragging));

    /// <summary>
    /// Returns whether a panel covers the position. The player can't see what the tool would touch there until the panel has moved away.
    /// </summary>
    private bool IsBehindPanel(Vector2 position) => Array.Exists(
        PanelAnimators, animator => animator.Transform is Rectangle panel && panel.Rect.Contains(panel.ToElement(position)));
}
