/*
 * Places the gifts of the milestone track along a bar and fills the bar to the player's progress.
 * Show subscribes to progress changes and draws at once; each change runs Refresh, which reads the
 * track again, until OnDisabled forgets the subscription.
 */
namespace Pallmere.Game.Shop;

/// <summary>Shows the gifts for a certain number of claimed days, each at its position along a bar.</summary>
public sealed class LoginRewardMilestonesView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;

    [UiRef] public ProgressBarSizeDeltaView RewardProgress = null!;
    [UiRef] public UiPooledItemsHandler Items = null!;

    /// <summary>Shows the milestones and updates them until the view is disabled.</summary>
    public void Show()
    {
        // Without this, a second Show would leave two subscriptions and refresh twice for each
        // event.
        MessageHub.UnsubscribeAll(this);
        MessageHub.Subscribe<ZoneLoginRewardMilestoneProgressChangedEvent>(_ => Refresh(), this);
        Refresh();
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }

    private void Refresh()
    {
        var track = InfoService.Player.LoginRewardMilestones;
        var milestones = track.GetAllMilestones();
        var unclaimed = track.GetUnclaimedMilestones();
        var progress = track.GetCurrentProgress();
        // The last entry sets the full length of the bar, so the list must end with the highest
        // requirement.
        var last = milestones.LastOrDefault().ProgressRequirement;
        Items.Show(milestones, (LoginRewardMilestoneItemView item, ZoneLoginRewardMilestoneEntryConfig milestone) =>
        {
            var place = (Rectangle)item.Transform;
            place.AnchorMin = place.AnchorMax = new Vector2(ShareOf(milestone.ProgressRequirement), 0.5f);
            item.Refresh(milestone, !unclaimed.Contains(milestone.EntityId) && progress >= milestone.ProgressRequirement, progress);
        });
        RewardProgress.SetPercentageInstantly(ShareOf(progress));

        // With a last requirement of 14, day 7 gives 0.5 and day 20 is clamped to 1. A last
        // requirement of 0 gives 1 without dividing.
        float ShareOf(int days) => last > 0 ? Math.Clamp((float)days / last, 0, 1) : 1;
    }
}
