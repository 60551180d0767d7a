/*
 * Holds what the displays of the standing have in common. A subclass calls ShowStanding whenever
 * the numbers may have changed; it reads the current info, fills the shared widgets and returns
 * the grand prize's status, so that the subclass can set up its own parts without asking again.
 * Nothing is cached between calls.
 */
using static Modules.ZoneSimulation.Logic.ZoneMarketChallengeLogic;

namespace Pallmere.Game.Events;

/// <summary>Shows the progress towards the next milestone, and the milestones on the way to the grand prize.</summary>
public abstract class MarketChallengeStandingView : SubPresenter
{
    [Install] public IInfoService InfoService = null!;
    [Install] public MessageHub MessageHub = null!;
    [UiRef] public RewardImageWithTooltip GrandPrize = null!;
    [UiRef] public Label GrandPrizeProgress = null!;
    [UiRef] public RewardImageWithTooltip UpcomingMilestone = null!;
    [UiRef] public ProgressBarSizeDeltaView Progressbar = null!;

    protected IZoneMarketChallengeInfo Challenge => InfoService.Player.MarketChallengeInfo;

    protected bool HasUnclaimedMilestones => Challenge.GetMilestonesInfo().UnclaimedMilestones is [_, ..];

    protected GrandPrizeRewardStatus ShowStanding()
    {
        var ((prize, status, needed), milestones) = (Challenge.GetGrandPrizeInfo(), Challenge.GetMilestonesInfo());
        GrandPrize.Set(prize);
        // A claimable prize counts as full whatever the looped index is: with 8 needed it shows
        // 8/8, while an index of 3 shows 3/8 otherwise.
        GrandPrizeProgress.Text =
            $"{(status == GrandPrizeRewardStatus.Claimable ? needed : milestones.CurrentLoopedMilestoneIndex)}/{needed}";
        Progressbar.Show((int)milestones.CurrentMilestoneProgress, (int)milestones.CurrentMilestoneRequirement);
        UpcomingMilestone.Set(milestones.UpcomingMilestoneReward);
        return status;
    }

    protected override void OnDisabled()
    {
        MessageHub.Forget(this);
    }
}
