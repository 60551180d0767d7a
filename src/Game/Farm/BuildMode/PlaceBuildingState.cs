/*
 * Takes a building from the first offer to the finished purchase. One of two loading methods picks
 * a centre, FindPlace moves the area to a usable spot, and the preview loads there;
 * StartConstructionMode then makes that object and area the selection. DeductRequiredCurrency ends
 * in a success or an abort event, and StartConstruction creates the entity and gives the preview
 * away to it. _lastBuildingLocation links the rounds: while it is null the search looks for open
 * ground, afterwards it continues a row.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// Lets the player choose a place for a new building and pay for it. For some types, the next one is offered at once, so that the player
/// can build a row.
/// </summary>
public sealed partial class PlaceBuildingState : AbstractGridModeState
{
    private const int StartConstructionSnappingDistance = 8;

    private readonly IStateChartEvent _currencyDeductionSuccessEvent = StateChartFactory.CreateEvent("evCurrencyDeductionSuccess");
    private readonly IStateChartEvent _currencyDeductionAbortEvent = StateChartFactory.CreateEvent("evCurrencyDeductionAbort");
    private readonly PlacementPreview _preview = new();

    private Key _buildingToBuild;
    /// <summary>
    /// Set before the asset loads and later used as SelectedArea itself, so both then refer to one
    /// object and moving the selection changes this too.
    /// </summary>
    private ZoneGridAreaInfo? _offeredArea;
    /// <summary>
    /// Null until a building has been placed since StartPlacing. Snap, MoveOverObstacles and
    /// StartConstruction all branch on that.
    /// </summary>
    private ZoneGridAreaInfo? _lastBuildingLocation;
    /// <summary>
    /// The direction from the building before last to the last one. It stays (0, 0) until two are
    /// placed, so the second offer starts on top of the first building and the search has to move
    /// it off.
    /// </summary>
    private (int X, int Y) _consecutiveBuildingDirection;
    private int _lastAmountInInventory;
    private bool _useHardCurrency;
    private bool _blockInputs;
    private NextWorkshops? _nextWorkshops;
    private List<EntityId> _obstaclesInTheWay = [];

    /// <summary>The last position of the mouse, or null once the player has dragged the building.</summary>
    private Vector2? _followedMouse;

    [Install] public IWorldAssetService WorldAssetService = null!;
    [Install] public IItemDeductionService ItemDeductionService = null!;
    [Install] public IPlainSight PlainSight = null!;
    [Install] public IDeepLinkGuidanceService GuidanceService = null!;

    /// <summary>Sets the building. Call this before the chart is entered.</summary>
    public void Init(Key buildingToBuild, bool placeFromRewards)
    {
        _buildingToBuild = buildingToBuild;
        PlaceFromRewards = placeFromRewards;
    }

    protected override void HandleActionPointerDown(PointerEvent pointerEvent)
    {
        // Returns before _followedMouse is cleared, so a blocked click doesn't stop the building
        // from following the mouse.
        if (_blockInputs)
            return;
        _followedMouse = null;
        base.HandleActionPointerDown(pointerEvent);
    }

    private void StartPlacing()
    {
        _useHardCurrency = false;
        _lastBuildingLocation = null;
        _consecutiveBuildingDirection = (0, 0);
        // Starting from the current position means the building stays at the place that was found
        // until the mouse really moves.
        _followedMouse = InputQueue.PointerPosition;
    }

    private void StopPlacing()
    {
        // A building that was bought has already left the preview through Keep, so this removes
        // only an unbought one.
        _preview.Discard();
        _buildingToBuild = default;
        PlaceFromRewards = false;
        _blockInputs = false;
    }

    private void StartBlockInput() => _blockInputs = true;

    private void StopBlockInput() => _blockInputs = false;

    private int GetAvailableAmount() => PlaceFromRewards
        ? InfoService.Player.RewardOverview.GetAmount(_buildingToBuild)
        : InfoService.Stage.BuildMode.GetFreeAmount(_buildingToBuild);

    private void LoadGridObjectAssetAtScreenCenter(IStateChartDoActivity activity)
    {
        // If no cell lies under the middle of the window, nothing will be loaded, so the activity
        // has to be completed here or the chart would go on waiting for it.
        if (!FindNextGridCellAtScreenPoint(Window.Size / 2, GridViews, out var view, out var position))
        {
            activity.Complete();
            return;
        }

        var center = CellAt(view!.GridId, position);
        LoadGridObjectAsset(center.X, center.Y, 0, view.GridId, activity);
    }

    private void LoadGridObjectAssetAtLastConstruction(IStateChartDoActivity activity)
    {
        // Needs a building placed earlier in this run; _lastBuildingLocation must not be null
        // here.
        var last = _lastBuildingLocation!;
        var direction = _consecutiveBuildingDirection;
        // Steps on by one whole footprint in the direction of the row. With a last centre of (10,
        // 10), a size of 3 by 2 and the direction (1, 0), the next centre is (13, 10), directly
        // beside it.
        LoadGridObjectAsset(
            last.Center.X + direction.X * last.Size.Width, last.Center.Y + direction.Y * last.Size.Height, last.RotationStep, last.StageId,
            activity);
    }

    private void LoadGridObjectAsset(int centerX, int centerY, int rotationStep, EntityId gridId, IStateChartDoActivity activity)
    {
        // The area is created at (0, 0) first because the snapping below needs its footprint and
        // rotation to turn a centre into the cell of its corner.
        var area = _offeredArea = LocalGridModifier.CreateAreaFor(_buildingToBuild, 0, 0, rotationStep, gridId);
        (area.CellX, area.CellY) = GridPlacement.SnapCellAreaCenterToGridBounds(centerX, centerY, area, GridOf(area));
        // Must exist before FindPlace, which asks it for room. JudgePlace uses the same instance
        // later while the mouse is followed.
        _nextWorkshops = new NextWorkshops(InfoService, LocalGridModifier, gridId, _buildingToBuild);
        FindPlace(area);
        LookAt(PlaceOf(area));
        _preview.Load(AssetService, GameWorldReferenceService, _buildingToBuild, activity, subject =>
        {
            AlignTransformInGrid(subject.Transform, area);
            subject.EntityLevel = InfoService.Stage.BuildMode.GetEntityLevel(PlaceFromRewards, _buildingToBuild);
            InteractionObject = subject.Get<GridObjectComponent>()!;
            InteractionObject.ActivateFootPrint(true);
        });
    }

    /// <summary>
    /// Finds the nearest place that leaves enough space for the next workshops. If there is none, it uses the nearest free place.
    /// </summary>
    private void FindPlace(ZoneGridAreaInfo area)
    {
        // Kept so that the second search can begin at the wished place again and not at the result
        // of the first.
        var start = (area.CellX, area.CellY);
        Snap(area, GridOf(area));
        if (!ZoneGridModifier.IsValidTargetArea(area, GridOf(area), onlyAllowPlacementOnPreferredCells: false))
        {
            MoveOverObstacles(area);
            return;
        }

        if (_nextWorkshops!.FitBeside(area))
            return;
        // The nearest free place is the fallback. The second search runs on a grid that includes
        // the next workshops, and if it ends on an invalid area, this place is restored.
        var nearest = (area.CellX, area.CellY);
        var grid = _nextWorkshops.GridWithThem();
        (area.CellX, area.CellY) = start;
        Snap(area, grid);
        if (!ZoneGridModifier.IsValidTargetArea(area, grid, onlyAllowPlacementOnPreferredCells: false))
            (area.CellX, area.CellY) = nearest;
    }

    /// <summary>Shows the player, who has no free place, which ground to clear for one.</summary>
    private void MoveOverObstacles(ZoneGridAreaInfo area)
    {
        // Works on a copy, so taking the collectables off leaves the real grid as it is, and the
        // place found may still be blocked there.
        var cleared = GridOf(area).Copy();
        var obstacles = InfoService.Stage.EntityQuery.GetAll(Has.LocationState, area.StageId, ZoneArchetype.Collectable)
            .ToDictionary(static obstacle => obstacle, obstacle => LocalGridModifier.GetAreaForWorldObject(obstacle, area.StageId)!);
        foreach (var taken in obstacles.Values)
            ZoneGridModifier.ApplyToZoneGrid(taken, cleared, temporary: false, onlyAllowPlacementOnPreferredCells: false, add: false);

        GridPlacement.SnapOnValidPosition(
            area, cleared, Math.Max(cleared.CellCountX, cleared.CellCountY), onlyPreferredCells: false);
        // Only the first building of a run records obstacles, namely those that overlap the place
        // found. LeadToObstaclesInTheWay uses them later.
        if (_lastBuildingLocation == null)
            _obstaclesInTheWay = [.. obstacles.Keys.Where(obstacle => GridPlacement.Overlap(obstacles[obstacle], area))];
    }

    private void LeadToObstaclesInTheWay()
    {
        if (_obstaclesInTheWay.Count > 0)
            GuidanceService.LeadOnToClear(_obstaclesInTheWay);
        // Emptied after use, so a later call doesn't lead the player to the same obstacles again.
        _obstaclesInTheWay = [];
    }

    private void Snap(ZoneGridAreaInfo area, GridData grid)
    {
        // The longer side of the grid is the search distance, so a free place far from the start
        // can still be found.
        var reach = Math.Max(grid.CellCountX, grid.CellCountY);
        if (_lastBuildingLocation == null)
            SnapOnOpenGround(area, grid, reach);
        else
            GridPlacement.SnapOnValidPosition(area, grid, reach, onlyPreferredCells: false);
    }

    /// <summary>
    /// Moves the building to a place where it can be seen and hides as little as possible. A field is flat and hides nothing.
    /// </summary>
    private void SnapOnOpenGround(ZoneGridAreaInfo area, GridData grid, int reach)
    {
        var stage = area.StageId;
        var things = InfoService.Stage.EntityQuery;
        var height = InfoService.ViewGameDesign.GetHighlight(_buildingToBuild).Height;
        if (_buildingToBuild == Key.FarmPlot)
        {
            GridPlacement.SnapOnOpenGround(area, grid, reach, height, [], [], IsInSight);
            return;
        }

        GridPlacement.SnapOnOpenGround(
            area, grid, reach, height, MiddlesOf(things.GetAll(Has.LocationState, stage, Key.FarmPlot)),
            MiddlesOf(things.GetAll(Has.LocationState, stage, ZoneArchetype.Collectable)).Concat(LanesOf(stage)), IsInSight);

        // Each candidate cell becomes the corner of a new area with the same rotation and
        // footprint, so testing it doesn't move the area being placed.
        bool IsInSight(Cell cell) => this.IsInSight(new ZoneGridAreaInfo
        {
            StageId = stage, CellX = cell.X, CellY = cell.Y, RotationStep = area.RotationStep, Config = area.Config,
        });
    }

    /// <summary>Returns whether the player will see a building there after the mode, when the camera no longer looks from above.</summary>
    private bool IsInSight(ZoneGridAreaInfo area)
    {
        var place = PlaceOf(area);
        var size = InfoService.ViewGameDesign.GetHighlightSize(_buildingToBuild).ToVector3();
        // The box is raised by half its height so that it stands on the place instead of being
        // centred on it. At a height of 4 its centre is 2 above the place.
        return !PlainSight.WouldBeCovered(GameCamera.FindEyeOver(place), new Bounds(place + VectorMaths.Up * size.Y / 2, size));
    }

    private IEnumerable<Cell> MiddlesOf(IEnumerable<EntityId> things) => things.Select(thing =>
    {
        // Adds half the footprint to the corner cell. A thing 3 cells wide that starts at X = 10
        // has its middle at 11.
        var lowest = InfoService.Stage.Location.GetCellFromEntity(thing);
        var size = InfoService.GameDesign.Footprints.Get(InfoService.Stage.ZoneType.Get(thing));
        return new Cell(lowest.X + size.GridSizeX / 2, lowest.Y + size.GridSizeY / 2);
    });

    /// <summary>Returns the cells on which nothing may be built.</summary>
    private IEnumerable<Cell> LanesOf(EntityId stage)
    {
        var width = InfoService.GameDesign.StageConfigs.Get(stage).Width;
        // The groups store a cell as one number, counted row by row. With a width of 50, cell 123
        // is X = 23, Y = 2.
        return InfoService.GameDesign.StageUnveilGroups
            .Where(area => area.StageId == stage && area.Flags.IsSet(ZoneStageUnveilGroupFlags.BlockBuilding))
            .SelectMany(static area => area.Cells).Select(cell => new Cell(cell % width, cell / width));
    }

    private void StartConstructionMode()
    {
        // InteractionObject is set when the preview has loaded, so this may only run after that.
        SelectedObject = InteractionObject!;
        SelectedArea = _offeredArea!;
        ShowSelectionArrows();
        // FindPlace ignored the preferred cells. This second, short search of at most 8 cells
        // respects them if OnlyPreferredCells is set.
        GridPlacement.SnapOnValidPosition(SelectedArea, GridOf(SelectedArea), StartConstructionSnappingDistance, OnlyPreferredCells);
        Lift(SelectedObject, up: true, duration: 0);
        MarkSelectedArea();
        AlignTransformInGrid(SelectedObject.Transform, SelectedArea);
        ResetDragOffset();
        MessageHub.Publish(new MoveModeSelectionChangedEvent(true, SelectedObject.EntityId));
        UpdateConfirmationPanel();
        if (!IsSelectedAreaValid())
            ShowText("ui.buildMode.noRoom");
    }

    /// <summary>
    /// Lets the building follow the mouse over the world until the first click, but never to a worse place. So it is still at a good one
    /// when the mouse reaches the panel. During a tutorial the building must be dragged.
    /// </summary>
    private void FollowMouse(float delta)
    {
        var mouse = InputQueue.PointerPosition;
        // Null means that a click or the start of the payment has ended the following. An unmoved
        // mouse is ignored too, which saves judging the place again.
        if (_followedMouse is not { } last || last == mouse)
            return;
        // Stored even if the checks below fail, so a movement over a panel isn't made up for
        // later.
        _followedMouse = mouse;
        if (!InputQueue.HasTouch && !OnlyPreferredCells && !InputRestrictionService.IsPlayerMovementDisabled()
            && HitTest.Find(mouse)?.GetInParents<PlayerControlsHudView>() != null)
        {
            var x = SelectedArea!.CellX;
            var y = SelectedArea.CellY;
            var merits = JudgePlace();
            MoveGridObjectTo(mouse);
            // Goes back if any merit the old place had is lost, even if another is gained. From
            // IsFree and LeavesRoom (3) to IsFree and IsInSight (5), 3 & ~5 leaves 2, so the
            // building returns. An invalid old place has no merits, so any move from it is
            // accepted.
            if ((merits & ~JudgePlace()) != 0)
                HangAt(x, y);
        }
    }

    private Merits JudgePlace() => !IsSelectedAreaValid()
        ? Merits.None
        : Merits.IsFree
            | (_nextWorkshops!.FitBeside(SelectedArea!) ? Merits.LeavesRoom : 0)
            | (IsInSight(SelectedArea!) ? Merits.IsInSight : 0);

    private void ExplainRefusal()
    {
        // Tells a grid without any room from a bad choice of place, for which moving the building
        // is enough.
        if (GridPlacement.FindRoom(SelectedArea!, GridOf(SelectedArea!)) == null)
            ShowText("ui.buildMode.noRoom");
        else
            ShowInvalidBuildingSpaceError();
    }

    private bool ShouldLock() => ShouldLockOnValidPosition && IsSelectedAreaValid();

    private void DeductRequiredCurrency()
    {
        // Stops the building from following the mouse, so it stays put while the player decides
        // about the payment.
        _followedMouse = null;
        // Read before the purchase, because CheckLastInventoryItemUsedWarning compares it with the
        // amount afterwards.
        _lastAmountInInventory = GetAvailableAmount();
        // A building in stock or among the rewards costs nothing, so the deduction is skipped and
        // approved at once without hard currency.
        if (_lastAmountInInventory >= 1)
        {
            ApprovedDeduction(false);
            return;
        }

        ItemDeductionService.Deduct(new ItemDeductionService.DeductionData
        {
            Costs = InfoService.Stage.Pricing.GetPrice(_buildingToBuild).Costs,
            OnPlayerExecuteDeductionAction = ApprovedDeduction,
            OnPlayerAbortDeductionAction = () => StateMachine.TriggerDelayed(_currencyDeductionAbortEvent),
            DeductionFeedbackPosition = SelectedObject!.Transform,
            PremiumButton = PremiumConfirmButton,
        });
    }

    private void ApprovedDeduction(bool useHardCurrency)
    {
        _useHardCurrency = useHardCurrency;
        StateMachine.TriggerDelayed(_currencyDeductionSuccessEvent);
    }

    private void StartConstruction()
    {
        var subject = SelectedObject!;
        var area = SelectedArea!;
        Lift(subject, up: false, duration: 0);
        MessageHub.Publish(new ZoneCreateBuildingAction
        {
            ZoneType = subject.ZoneType, X = area.CellX, Y = area.CellY, FootprintRotation = area.RotationStep,
            UseHardCurrency = _useHardCurrency, PlaceFromRewards = PlaceFromRewards, StageId = area.StageId,
        });
        // The preview has the id of the new entity by now, unless the simulation has refused. In that case it is removed with the mode.
        if (subject.EntityId.IsInvalid)
            return;

        // After a refusal none of this happens: the row doesn't advance, and the preview still
        // exists, which makes IsConsecutiveBuildingPossible return false.
        UnmarkSelectedArea();
        Settle(area);
        // Must come before _lastBuildingLocation is overwritten. From cell (4, 7) to (7, 7) the
        // difference is (3, 0), which gives the direction for the next offer.
        if (_lastBuildingLocation is { } last)
            _consecutiveBuildingDirection = GridPlacement.DirectionOf(area.CellX - last.CellX, area.CellY - last.CellY);
        _lastBuildingLocation = area;
        HideSelectionArrows();
        // Registers the object under its new entity and lets go of it, so that StopPlacing no
        // longer destroys it.
        _preview.Keep(WorldAssetService);
        PlayPlaceEffect(area.Config);
    }

    /// <summary>
    /// One in stock is enough; otherwise the type must be affordable by CanBeBought, unlocked and
    /// unrestricted. The preview must have been handed over first.
    /// </summary>
    private bool IsConsecutiveBuildingPossible() =>
        !_preview.Exists() && InfoService.GameDesign.Footprints.Get(_buildingToBuild).ConsecutiveConstruction
        && (GetAvailableAmount() > 0 || InfoService.Stage.Building.CanBeBought(_buildingToBuild)
            && InfoService.Player.Unlocks.IsTypeUnlocked(_buildingToBuild)
                && !InfoService.Player.Restrictions.IsRestricted(_buildingToBuild));

    private void CheckLastInventoryItemUsedWarning()
    {
        // Warns when the amount falls from 1 to 0. A building paid for with currency began at 0
        // and gives no warning.
        if (_lastAmountInInventory > 0 && GetAvailableAmount() == 0)
            ShowText("ui.buildMode.lastInventoryItemUsed");
    }

    /// <summary>
    /// Only announces the end of the selection. SelectedObject and SelectedArea stay set until
    /// StartConstructionMode replaces them, unlike in StopConstructionMode.
    /// </summary>
    private void ContinueConstructionMode() => MessageHub.Publish(new MoveModeSelectionChangedEvent(false, EntityId.Invalid));

    private void StopConstructionMode()
    {
        SelectedObject = null;
        SelectedArea = null;
        MessageHub.Publish(new MoveModeSelectionChangedEvent(false, EntityId.Invalid));
    }

    /// <summary>
    /// Each merit needs its own bit, since JudgePlace combines them and FollowMouse looks for lost
    /// bits.
    /// </summary>
    [Flags]
    private enum Merits
    {
        None = 0,
        IsFree = 1,

        /// <summary>The next workshops have enough space as well.</summary>
        LeavesRoom = 2,
        IsInSight = 4,
    }
}
