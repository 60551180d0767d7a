namespace Pallmere.Game.Story;

/// <summary>Shows how much of the stage is completed, and for a moment what has just progressed.</summary>
public sealed class StageProgressButton : Component
{
    [Install] public HudDock HudDock = null!;

    [UiRef] public SceneObject RewardNotification = null!;
    [UiRef] public SceneObject ClaimedCheckmark = null!;
    [UiRef] public Label Progress = null!;
    [UiRef] public Animator NotificationAnimation = null!;
    [UiRef] public ProgressBarSizeDeltaView NotificationProgress = null!;

    public void ShowCount(int done, int total, bool isFinalClaimed, bool notifies)
    {
        ClaimedCheckmark.ActiveSelf = isFinalClaimed;
        Progress.SceneObject.ActiveSelf = !isFinalClaimed;
        Progress.Text = $"{done}/{total}";
        RewardNotification.ActiveSelf = notifies;
    }

    public void ShowAdvance(Key icon, int current, int total)
    {
        NotificationProgress.SetItemType(icon);
        NotificationProgress.ShowCount(current, total, animated: true);
        // A second column of buttons, for which a small window or many events are enough, would be under the bar.
        var bar = (Rectangle)NotificationAnimation.Transform;
        bar.Nudge = new Vector2(-HudDock.GetWidthBeside(Get<HudSlot>()!, bar.Size.Y), 0);
        NotificationAnimation.SetTrigger("Show");
    }
}
