/*
 * Keeps a progress bar in step with points that fly in as dropped resources. Init stores the model
 * that the later calls work on and sets up the drop target, so it has to come first. While the
 * component is enabled, each matching arrival is added to the model at once, and the redraw
 * follows in a delayed callback. That callback ends by raising ProgressBarCompleteEvent.
 */
using System.Globalization;

namespace Pallmere.Game.Events;

/// <summary>Shows the progress towards the next column. It fills when the points of completed tasks land on it.</summary>
public sealed class GoldenPassEventProgressBar : Component
{
    [Install] public ITickProvider TickProvider = null!;
    [Install] public MessageHub MessageHub = null!;

    [UiRef] public ProgressBarSizeDeltaView ProgressBar = null!;
    [UiRef] public BrellowResourceDropTarget DropTarget = null!;

    public string ProgressTextFormat = "{0}/{1}";

    private GoldenPassViewModel _model = null!;

    /// <summary>Raised when points have landed, after which another column may be shown.</summary>
    public event Action? ProgressBarCompleteEvent;

    public void Init(GoldenPassViewModel goldenPassViewModel)
    {
        _model = goldenPassViewModel;
        // Category and subtype come from the same progress type, so the drop target and the filter
        // in OnSourceArrived agree on the resource.
        DropTarget.ResourceCategory = ResourceDropsView.GetFlyingResourceGroup(_model.EventProgressType);
        DropTarget.SubType = _model.EventProgressType;
        UpdateView();
    }

    public void UpdateView()
    {
        ProgressBar.SetPercentageInstantly(_model.GetCurrentMilestoneProgress());
        UpdateProgressText();
    }

    protected override void OnEnabled() => MessageHub.Subscribe<ResourceDropArrivedEvent>(OnSourceArrived, this);

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void UpdateProgressText() => ProgressBar.SetText(_model.HasPlayerReachedLastReward
        ? ""
        : string.Format(CultureInfo.InvariantCulture, ProgressTextFormat, _model.CurrentProgressPointsOfMilestone,
            _model.RequiredProgressForNextMileStone));

    private void OnSourceArrived(ResourceDropArrivedEvent arrival)
    {
        if (arrival.Resource != DropTarget.SubType)
            return;
        _model.CurrentProgressPointsOfMilestone += arrival.Amount;
        // Reaching the requirement exactly is enough: with 8 of 10 points, an arrival of 2 makes
        // 10 and advances the milestone.
        if (_model.CurrentProgressPointsOfMilestone >= _model.RequiredProgressForNextMileStone)
            _model.AdvanceCurrentRewardMilestone();
        TickProvider.TriggerDelayed(TriggerUpdateOnNextFrame);
    }

    private void TriggerUpdateOnNextFrame()
    {
        // The component may have been destroyed or stopped between the arrival and this delayed
        // call.
        if (!this.IsAlive() || !IsRunning)
            return;
        // While more drops of this kind are under way, the bar keeps showing the sum counted
        // arrival by arrival.
        if (!ItemManager.HasIncomingResources(DropTarget.ResourceCategory, DropTarget.SubType))
            _model.UpdateProgress();
        ProgressBar.SetPercentage(_model.GetCurrentMilestoneProgress());
        UpdateProgressText();
        ProgressBarCompleteEvent?.Invoke();
    }
}
