namespace Pallmere.Game.Events;

/// <summary>Shows the milestones of a timed stage on the HUD. Its badge also appears when a reward of the pass can be claimed.</summary>
public sealed class TimedStageHudView : StageMilestonesHUD
{
    protected override void UpdateProgress()
    {
        var player = InfoService.Player;
        base.UpdateProgress();
        Widget.RewardNotification.ActiveSelf |= player.TimedStageEvents.HasActiveEvent()
            && player.EventPassEvents.HasUnclaimedEventPassRewards(player.TimedStageEvents.GetActiveEventConfig().PassEventId);
    }
}
