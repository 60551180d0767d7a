/*
 * Switches the video order's panel between a countdown and the button that starts the video.
 * SetData must come first, because the countdown reads the slot through the model and the button
 * uses the building id.
 */
namespace Pallmere.Game.Farm;

/// <summary>
/// Makes the abstract countdown usable as it is, with no price or skip button.
/// </summary>
public sealed class TaskboardVideoAdTimerView : TaskboardTimerView;

/// <summary>Shows the details of the order that the player delivers by watching a video.</summary>
public sealed class TaskBoardVideoAdView : SubPresenter, ITaskBoardSubView
{
    [Install] public IVideoAdsService VideoAdsService = null!;
    [Install] public IInfoService InfoService = null!;

    [UiRef] public Button WatchVideoAdButton = null!;
    [UiRef] public TaskboardVideoAdTimerView VideoAdTimer = null!;

    private EntityId _buildingId;
    private ITaskboardViewModel _model = null!;

    // The slot, which is read each time because every video changes its rewards and its timer.
    private ZoneOrderBoardSlotState SlotData => _model.GetSlotData(_model.GetSlotsAmount());

    public void SetData(EntityId entityId, ITaskboardViewModel taskBoardViewModel)
    {
        _buildingId = entityId;
        _model = taskBoardViewModel;
    }

    public void ShowSkipTimerPanel()
    {
        // Leaves the watch button as it is. The end time is set before the ticks start, so the
        // label is right at once and not only after the first second.
        VideoAdTimer.SceneObject.ActiveSelf = true;
        VideoAdTimer.SetData(InfoService.Stage.Process.GetEndTime(SlotData.CooldownProcessId));
        VideoAdTimer.StartTimer();
    }

    public void ShowOrderDetails()
    {
        VideoAdTimer.SceneObject.ActiveSelf = false;
        WatchVideoAdButton.SceneObject.ActiveSelf = true;
    }

    public void Hide()
    {
        VideoAdTimer.SceneObject.ActiveSelf = false;
        WatchVideoAdButton.SceneObject.ActiveSelf = false;
    }

    /// <summary>
    /// The handler is added once, but it reads _buildingId at the click, so a later SetData takes
    /// effect without adding it again.
    /// </summary>
    protected override void OnLoaded() =>
        WatchVideoAdButton.Clicked.Add(() => VideoAdsService.ShowRewardedVideoAd(
            _buildingId, () => VideoAdsService.ClaimWatchReward(_buildingId)));
}
