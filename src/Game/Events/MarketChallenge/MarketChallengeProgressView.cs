/*
 * Shows the standing of Market Days and handles its claims. Show and the prize button only publish
 * actions; the rewards fly and are presented when the matching events come back with them.
 */
using static Modules.ZoneSimulation.Logic.ZoneMarketChallengeLogic;

namespace Pallmere.Game.Events;

/// <summary>
/// The first tab of the main screen. Opening it claims all milestones that were reached; the grand prize has its own button.
/// </summary>
public sealed class MarketChallengeProgressView : MarketChallengeStandingView
{
    /// <summary>
    /// Given to the animator in place of a status when the prize is claimed while the tab is open.
    /// Show passes the status itself.
    /// </summary>
    private const int GrandPrizeJustClaimed = 3;

    [UiRef] public Animator GrandPrizeAnimator = null!;
    [UiRef] public SimpleUiAnimation MilestoneProgressAnimation = null!;
    [UiRef] public Button GrandPrizeClaim = null!;

    public void Show()
    {
        var status = ShowStanding();
        // The progress is only shown until the prize can be claimed, and not, as on the order
        // board's panel, until it has been claimed.
        GrandPrizeProgress.SceneObject.ActiveSelf = status == GrandPrizeRewardStatus.Default;
        ShowPrizeState((int)status);
        // Both subscriptions come before the action below, so that the event with the rewards
        // isn't missed if it is published at once.
        MessageHub.Subscribe<ZoneMarketChallengeMilestonesClaimedEvent>(OnMilestonesClaimed, this);
        MessageHub.Subscribe<ZoneMarketChallengeGrandPrizeClaimedEvent>(OnGrandPrizeClaimed, this);
        if (HasUnclaimedMilestones)
            MessageHub.Publish(new ZoneMarketChallengeClaimUnclaimedMilestonesAction());
    }

    protected override void OnCreated() =>
        GrandPrizeClaim.Clicked.Add(() => MessageHub.Publish(new ZoneMarketChallengeClaimGrandPrizeAction()));

    private void ShowPrizeState(int state)
    {
        GrandPrizeClaim.Interactable = state == (int)GrandPrizeRewardStatus.Claimable;
        GrandPrizeAnimator.SetInteger("RewardProgress", state);
    }

    private void OnMilestonesClaimed(ZoneMarketChallengeMilestonesClaimedEvent claimed)
    {
        FlyingResourceUtilities.Spawn(claimed.Rewards, (Rectangle)GrandPrize.Transform, MessageHub);
        MilestoneProgressAnimation.Play(backwards: false);
    }

    private void OnGrandPrizeClaimed(ZoneMarketChallengeGrandPrizeClaimedEvent claimed)
    {
        ShowPrizeState(GrandPrizeJustClaimed);
        FlyingResourceUtilities.Spawn(claimed.Rewards, (Rectangle)GrandPrize.Transform, MessageHub);
        MessageHub.ShowPrizes(InfoService, claimed.Rewards);
    }
}
