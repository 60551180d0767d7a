/*
 * Shows and hides an arrow, with at most one pending hide task, kept in _hideArrowTask, which
 * showing, hiding and destruction all cancel.
 */
namespace Pallmere.Game.Ui;

/// <summary>An arrow that shows the player for a while where to click.</summary>
public sealed class UiGuidancePointer : Component
{
    [Install] private readonly ITimedTaskService _timedTaskService = null!;
    [UiRef] private readonly SceneObject _guidanceArrow = null!;
    private TimedTask _hideArrowTask;

    /// <summary>Shows the arrow until it is hidden.</summary>
    public void ShowGuidanceArrow()
    {
        CancelTask();
        _guidanceArrow.ActiveSelf = true;
    }

    public void ShowGuidanceArrow(float durationInSeconds)
    {
        // This also cancels an earlier task, which would otherwise cut the new duration short.
        ShowGuidanceArrow();
        _hideArrowTask = _timedTaskService.AddTask(durationInSeconds, _ => HideGuidanceArrow(), null);
    }

    public void HideGuidanceArrow()
    {
        _guidanceArrow.ActiveSelf = false;
        CancelTask();
    }

    protected override void OnDestroyed() => CancelTask();

    private void CancelTask()
    {
        // Without an active service, as can happen during destruction, the task is left alone.
        if (_timedTaskService is IBaseService { IsActive: true })
            _timedTaskService.RemoveTask(ref _hideArrowTask);
    }
}
