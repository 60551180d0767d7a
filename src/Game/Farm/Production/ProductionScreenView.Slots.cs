namespace Pallmere.Game.Farm;

public sealed partial class ProductionScreenView
{
    [UiRef] public ProductionMainSlotView MainSlot = null!;
    [UiRef] public ProductionSlotView[] QueuedSlots = [];

    /// <summary>Catches pointers only while a recipe is being dragged.</summary>
    [UiRef] public Graphic DragTargetRaycastTarget = null!;

    private IProductionSlot? _previewSlot;

    public enum SlotState
    {
        Disabled = 0,
        Locked = 1,
        Empty = 2,

        /// <summary>The slot is free and would take the recipe that is being dragged.</summary>
        Waiting = 3,
        Filled = 4,
        EnergyFinish = 5,
        GoldenPassLocked = 6,
        GoldenPassUnlocked = 7,
    }

    private static bool IsGoldenPassSlot(int index, ZoneProductionInfo info) =>
        info.GoldenPassSlotState == GoldenPassSlotState.Unlocked && info.SlotsUnlocked == index + 2;

    private void UpdateSlots()
    {
        var info = Building;
        UpdateMainSlot(info.GoodInProduction);
        UpdateQueuedSlots(info);
    }

    private void UpdateMainSlot(ProcessId goodInProduction)
    {
        MainSlot.SetState(goodInProduction.IsValid ? SlotState.Filled : SlotState.Empty);
        if (!goodInProduction.IsValid)
            return;
        MainSlot.SetGoodInSlot(InfoService.Stage.Production.Data.Get(goodInProduction).ProducedType);
        MainSlot.BoostOverlay.SetupProductionBoosts(goodInProduction);
        MainSlot.UpdateProductionTimeAndPrice(BuildingId);
    }

    private void UpdateQueuedSlots(ZoneProductionInfo info)
    {
        var buildings = InfoService.Stage.ProductionBuilding;
        var isPassOnSale = ShopServiceWrapper.IsActive && InfoService.Player.GoldenPassEvents.IsEventFeatureFlagEnabled();
        if (info.GoldenPassSlotState == GoldenPassSlotState.Locked && !isPassOnSale)
            info.GoldenPassSlotState = GoldenPassSlotState.Disable;
        var queue = new ProductionQueueLayout(info, buildings.GetMaxSlotAmount(BuildingType));
        foreach (var (index, slot) in QueuedSlots.Index())
        {
            var (state, isGoldenPass) = queue.At(index);
            slot.BoostOverlay.HideBoosts();
            slot.SetState(state, isGoldenPass);
            if (state == SlotState.Locked)
                slot.BuyButton.PremiumPrice = buildings.GetSlotUnlockCost(BuildingType, queue.PlaceForSale);
            if (state != SlotState.Filled)
                continue;
            slot.RecipeTooltip.ReferenceId = BuildingId;
            slot.SetGoodInSlot(info.QueuedGoods[index].ZoneType);
            slot.BoostOverlay.SetupProductionBoosts(info.QueuedGoods[index].ProductionProcessId);
        }
    }

    private IProductionSlot? GetNextFreeSlot()
    {
        if (MainSlot.IsEmptyState() || MainSlot.IsWaitingState())
            return MainSlot;
        var info = Building;
        return info.QueuedGoods.Count + 1 >= info.SlotsUnlocked
            ? null
            : Array.Find(QueuedSlots, slot => slot.IsEmptyState() || slot.IsWaitingState());
    }

    private void EnableDropTarget() => DragTargetRaycastTarget.RaycastTarget = true;

    private void DisableDropTarget() => DragTargetRaycastTarget.RaycastTarget = false;

    // Shows which slot would take the recipe while it is being dragged over the drop area.
    private void ShowNextSlotPreview()
    {
        _previewSlot = GetNextFreeSlot();
        _previewSlot?.SetGoodInSlot(SelectedRecipe);
        SelectedTile!.Draggable.OnDragCallback += FollowCarriedRecipe;
    }

    private void FollowCarriedRecipe(DraggableView draggable, PointerData pointer)
    {
        var isOver = pointer.Hovered.Contains(DragTarget.SceneObject);
        if (isOver != _previewSlot?.IsWaitingState())
            SetPreview(isOver ? SlotState.Waiting : SlotState.Empty);
    }

    private void HideNextSlotPreview()
    {
        SelectedTile!.Draggable.OnDragCallback -= FollowCarriedRecipe;
        SetPreview(SlotState.Empty);
    }

    private void SetPreview(SlotState state)
    {
        // The queue may have moved on meanwhile.
        if (_previewSlot is { } slot && (slot.IsEmptyState() || slot.IsWaitingState()))
            slot.SetState(state, IsGoldenPassSlot(slot.SlotIndex, Building));
    }

    private void BuySlotAction()
    {
        MessageHub.Publish(new ZoneProductionUnlockSlotAction { Id = BuildingId });
        UpdateQueuedSlots(Building);
    }

    private void UnlockGoldenPassSlot()
    {
        CloseByItself();
        GuidanceService.GuideMeTo(Key.GoldenPassRewardProductionSlot, null);
    }
}
