/*
 * Adapts the shared order board screen to the farm's board and its extra video order.
 * SetInitialData builds the model, and the overrides then add the video order's card and panel to
 * what the base class does. Slot indexes below Model.GetSlotsAmount() are ordinary orders, and the
 * index equal to it is used for the video. Completing or deleting an order only publishes an
 * action; the board's data is not changed here.
 */
using static Pallmere.Game.Farm.TaskboardOrderView;

namespace Pallmere.Game.Farm;

/// <summary>The farm's own order board. After its slots, it has an order that the player delivers by watching a video.</summary>
public sealed class TaskboardView : AOrderBoardView
{
    private IZoneOrderBoardInfo Board => ZoneInfoService.Stage.OrderBoard;

    /// <summary>
    /// Looked up on each use and null if the screen has no such panel, in which case the calls on
    /// it are skipped.
    /// </summary>
    private TaskBoardVideoAdView? VideoPanel => TryGetSubView<TaskBoardVideoAdView>(out var panel) ? panel : null;

    private int GuidedSlot => Board.GetOrderIndexWithItemTypeAsReward(DeepLinkGuidanceService.LastSearch);

    public override void SetInitialData(IUiData? data)
    {
        UpdateCachedbuildingId(data);
        // Built after the building id is cached, because it takes that id, and before the base
        // call, because the overrides below read Model.
        Model = new TaskboardViewModel(ZoneInfoService, TimeService, BuildingId, Board, isVideoAdOrderSlotEnabled: true);
        base.SetInitialData(data);
        MessageHub.Subscribe<ZoneVideoAdWatchedAction>(OnZoneVideoAdWatchedAction, this);
    }

    protected override TaskStates GetSlotState(int slotIndex)
    {
        if (slotIndex < 0)
        {
            Log.Error($"{slotIndex} : Invalid slotIndex passed");
            return TaskStates.IsIdle;
        }

        // The timer is tested before the selection, so a selected slot that is waiting becomes
        // IsTimerSelected and not IsSelected.
        if (Model.IsTimerActive(slotIndex, Now))
            return slotIndex == SelectedSlotIndex ? TaskStates.IsTimerSelected : TaskStates.IsTimer;

        if (slotIndex == SelectedSlotIndex)
            return TaskStates.IsSelected;

        // An ordinary order is new when CurrentOrders does not contain its slot data. The video
        // slot is never new, as its data is built again on each read.
        return Board.IsVideoAdOrderSlot(slotIndex) || CurrentOrders.Contains(Model.GetSlotData(slotIndex))
            ? TaskStates.IsIdle
            : TaskStates.IsNew;
    }

    protected override bool HasActiveOrderGuidance() =>
        ZoneKeyLookUp.IsInGroup(DeepLinkGuidanceService.LastSearch, ZoneTypeNames.Group.RareMaterials) && GuidedSlot >= 0;

    protected override void SelectGuidedOrderSlot()
    {
        // The search must be reset after the selection, because GuidedSlot is worked out from
        // LastSearch.
        SelectOrderAtSlotIndex(GuidedSlot);
        DeepLinkGuidanceService.ResetLastSearch();
    }

    protected override void PublishOrderCompleteAction(int slotIndex) =>
        MessageHub.Publish(new ZoneOrderCompleteAction { SlotIndex = slotIndex, ForHardCurrency = CompleteForHardCurrency });

    protected override void DeleteOrder()
    {
        CardOf(SelectedSlotIndex).SetState(TaskStates.TimerFadeIn);
        MessageHub.Publish(new ZoneOrderDeleteAction { SlotIndex = SelectedSlotIndex });
    }

    protected override void UpdateOrderBoard()
    {
        base.UpdateOrderBoard();
        // The last card is reserved for the video, so Orders must not be empty. With 9 ordinary
        // slots, it is shown with index 9.
        if (ZoneInfoService.Player.VideoAdsPlacementInfo.IsVideoAdsFeatureUnlockedAndEnabled(Key.OrderBoardVideoAdsFeature))
            ShowCard(Orders[^1], Model.GetSlotsAmount());
    }

    protected override void ResetOrderDetails()
    {
        base.ResetOrderDetails();
        // Hidden whatever the order type, because the order selected before may have been the
        // video.
        VideoPanel?.Hide();
    }

    protected override void ShowOrderDetails()
    {
        base.ShowOrderDetails();
        if (SelectedOrder.OrderType == ZoneOrderType.VideoAd)
            VideoPanel?.ShowOrderDetails();
    }

    protected override void ShowSkipTimerPanel()
    {
        base.ShowSkipTimerPanel();
        if (SelectedOrder.OrderType == ZoneOrderType.VideoAd)
            VideoPanel?.ShowSkipTimerPanel();
    }

    protected override void HideSkipTimerPanel()
    {
        base.HideSkipTimerPanel();
        VideoPanel?.Hide();
    }

    private void OnZoneVideoAdWatchedAction(ZoneVideoAdWatchedAction watched) => ReloadView();
}
