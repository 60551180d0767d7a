/*
 * Adapts the general order board to the rift orders of the current stage. SetInitialData builds
 * the model on which the slot states depend, and the overrides send the rift versions of the
 * complete and delete actions. Guidance starts from the last deep link search, which is matched
 * against the rewards on the board.
 */
using static Pallmere.Game.Farm.TaskboardOrderView;

namespace Pallmere.Game.Events;

/// <summary>The order board whose rewards are keys to rifts.</summary>
public sealed class RiftBuildingOrderBoardScreenView : AOrderBoardView
{
    [UiRef] public DropTargetProgress RiftKeyAmount = null!;

    private IZoneOrderBoardInfo Board => ZoneInfoService.Stage.RiftOrderBoard;

    /// <summary>
    /// The slot is looked up anew on every read and depends on LastSearch. A negative index means
    /// that no slot matches.
    /// </summary>
    private int GuidedSlot => Board.GetOrderIndexWithItemTypeAsReward(DeepLinkGuidanceService.LastSearch);

    public override void SetInitialData(IUiData? data)
    {
        // The building id must be updated before the model takes it, and the model must exist
        // before the base class sets up the view.
        UpdateCachedbuildingId(data);
        Model = new TaskboardViewModel(ZoneInfoService, TimeService, BuildingId, Board, isVideoAdOrderSlotEnabled: false);
        RiftKeyAmount.Init<ZoneItemAddedOrRemovedEvent>(
            default, Key.IT_RiftKey, () => ZoneInfoService.Player.Items.GetAmount(Key.IT_RiftKey, Now));
        base.SetInitialData(data);
    }

    protected override TaskStates GetSlotState(int slotIndex)
    {
        if (slotIndex < 0)
            Log.Error($"{slotIndex} : Invalid slotIndex passed");
        // The first match wins: a running timer hides the selection, and a selected order isn't
        // shown as new. An invalid negative index is logged and treated as idle, so it doesn't
        // reach the model.
        return slotIndex < 0 ? TaskStates.IsIdle
            : Model.IsTimerActive(slotIndex, Now) ? TaskStates.IsTimer
            : slotIndex == SelectedSlotIndex ? TaskStates.IsSelected
            : CurrentOrders.Contains(Model.GetSlotData(slotIndex)) ? TaskStates.IsIdle
            : TaskStates.IsNew;
    }

    protected override bool HasActiveOrderGuidance() =>
        ZoneKeyLookUp.IsInGroup(DeepLinkGuidanceService.LastSearch, ZoneTypeNames.Group.RareMaterials) && GuidedSlot >= 0;

    protected override void SelectGuidedOrderSlot()
    {
        // Selecting comes first, because GuidedSlot reads the search that the next line resets.
        SelectOrderAtSlotIndex(GuidedSlot);
        DeepLinkGuidanceService.ResetLastSearch();
    }

    protected override void PublishOrderCompleteAction(int slotIndex) =>
        MessageHub.Publish(new ZoneRiftOrderCompleteAction { SlotIndex = slotIndex, ForHardCurrency = CompleteForHardCurrency });

    protected override void DeleteOrder()
    {
        CardOf(SelectedSlotIndex).SetState(TaskStates.TimerFadeIn);
        MessageHub.Publish(new ZoneRiftOrderDeleteAction { SlotIndex = SelectedSlotIndex });
    }
}
