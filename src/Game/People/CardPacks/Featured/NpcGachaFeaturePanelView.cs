/*
 * Counts down to the end of an offer and hides itself at that moment through a timed task. SetData
 * replaces both timers, and disabling the panel stops them.
 */
namespace Pallmere.Game.People;

/// <summary>Shows a featured character and opens its pack, until the offer ends.</summary>
public sealed class NpcGachaFeaturePanelView : CharacterWidget
{
    [Install] public ITimedTaskService TimedTaskService = null!;

    [UiRef] public TimerWithColor FeatureTimer = null!;
    [UiRef] public Button GuidanceButton = null!;

    public UiViewType NpcGachaViewType = null!;

    private Key _npcKey;
    private TimedTask _closeTask;

    public void SetData(Key npcKey, DateTime endTime)
    {
        _npcKey = npcKey;
        StopTimers();
        // An offer that has already ended starts no timers, and the panel keeps its current
        // visibility.
        if (endTime <= Now)
            return;

        _closeTask = TimedTaskService.AddTask(endTime, _ => SceneObject.ActiveSelf = false);
        FeatureTimer.StartTimerUpdate(() => endTime - Now);
    }

    protected override void OnCreated() => GuidanceButton.Clicked.Add(
        () => MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(NpcGachaViewType, new NpcGachaPackOpeningScreen.ViewData(_npcKey))));

    protected override void OnDisabled() => StopTimers();

    private void StopTimers()
    {
        FeatureTimer.StopTimerUpdate();
        // Only an existing task is removed, and a service that is no longer active isn't called.
        if (_closeTask.IsValid && TimedTaskService is not IBaseService { IsActive: false })
            TimedTaskService.RemoveTask(ref _closeTask);
    }
}
