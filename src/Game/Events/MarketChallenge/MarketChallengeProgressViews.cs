/*
 * Draws a player's standing in the challenge in two places that share one base class. ShowStanding
 * reads the grand prize and milestone info afresh, fills the common widgets and returns the
 * prize's status, from which each subclass sets up its own parts. MarketChallengeProgressView is
 * filled by Show and publishes the claiming actions; MarketChallengeInfoPanelView fills itself on
 * opening, redraws on progress events and lets rewards fly to the prize. Neither changes the
 * player's data itself: claims go out as actions, and the views react to the events that follow.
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

    /// <summary>
    /// An empty list gives false. The list is read afresh at each access, so the answer follows the
    /// player's data without a refresh.
    /// </summary>
    protected bool HasUnclaimedMilestones => Challenge.GetMilestonesInfo().UnclaimedMilestones is [_, ..];

    protected GrandPrizeRewardStatus ShowStanding()
    {
        var ((prize, status, needed), milestones) = (Challenge.GetGrandPrizeInfo(), Challenge.GetMilestonesInfo());
        GrandPrize.Set(prize);
        // A claimable prize shows the full count whatever the looped index says: with 5 needed it
        // reads 5/5, while in the other states an index of 2 reads 2/5.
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

/// <summary>
/// The first tab of the main screen. Opening it claims all milestones that were reached; the grand prize has its own button.
/// </summary>
public sealed class MarketChallengeProgressView : MarketChallengeStandingView
{
    /// <summary>
    /// An extra value for the animator's RewardProgress, next to the cast GrandPrizeRewardStatus
    /// values. It must differ from Claimable, or ShowPrizeState would leave the claim button usable
    /// after the claim.
    /// </summary>
    private const int GrandPrizeJustClaimed = 3;

    [UiRef] public Animator GrandPrizeAnimator = null!;
    [UiRef] public SimpleUiAnimation MilestoneProgressAnimation = null!;
    [UiRef] public Button GrandPrizeClaim = null!;

    public void Show()
    {
        var status = ShowStanding();
        GrandPrizeProgress.SceneObject.ActiveSelf = status == GrandPrizeRewardStatus.Default;
        ShowPrizeState((int)status);
        // Both subscriptions come before the claiming action, so that the view can't miss the
        // event if the claim is handled during Publish.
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
        // Uses the constant rather than the stored status, so the moment of the claim gets its own
        // animator state. Show goes back to the stored status when the tab is next filled.
        ShowPrizeState(GrandPrizeJustClaimed);
        FlyingResourceUtilities.Spawn(claimed.Rewards, (Rectangle)GrandPrize.Transform, MessageHub);
        MessageHub.ShowPrizes(InfoService, claimed.Rewards);
    }
}

/// <summary>Shows the progress on the order board. The rewards of a reached milestone fly to the grand prize.</summary>
public sealed class MarketChallengeInfoPanelView : MarketChallengeStandingView
{
    [Install] public ITimeProvider TimeService = null!;
    [UiRef] public TimerWithColor TimerText = null!;
    [UiRef] public SceneObject GrandPrizeCheckmark = null!;
    [UiRef] public SimpleUiAnimation GrandPrizeHighlight = null!;
    [UiRef] public SceneObject RewardNotification = null!;
    [UiRef] public SimpleUiAnimation IntermediateRewardHighlight = null!;
    [UiRef] public SimpleUiAnimation IntermediateRewardHighlightAchieved = null!;
    [UiRef] public UiPooledItemsHandler FlyingRewards = null!;

    /// <summary>How far the path of flying rewards is bent downwards, in heights of the milestone's picture.</summary>
    public float IntermediateRewardMoveRadius = 3;

    public float IntermediateRewardMoveDuration = 1;

    protected override void OnOpening()
    {
        // Without a running event nothing is subscribed and the timer isn't started, so the panel
        // stays as it was.
        if (!Challenge.HasActiveEvent() || Challenge.IsActiveEventOver(TimeService.GetDateTimeNow()))
            return;
        // The panel has to be active for its animations, even if the order board hasn't switched it on yet.
        SceneObject.ActiveSelf = true;
        TimerText.StartTimerUpdate(() => Challenge.GetEventEndTime() - TimeService.GetDateTimeNow());
        RefreshView();
        RefreshRewardNotification();
        MessageHub.Subscribe<ZoneMarketChallengeProgressEvent>(_ => RefreshView(), this);
        MessageHub.Subscribe<ZoneMarketChallengeMilestoneAchievedEvent>(OnMilestoneAchieved, this);
    }

    protected override void OnClosed()
    {
        TimerText.StopTimerUpdate();
        MessageHub.UnsubscribeAll(this);
    }

    private void RefreshView()
    {
        var status = ShowStanding();
        GrandPrizeCheckmark.ActiveSelf = status == GrandPrizeRewardStatus.Claimed;
        GrandPrizeProgress.SceneObject.ActiveSelf = status != GrandPrizeRewardStatus.Claimed;
        if (status == GrandPrizeRewardStatus.Claimable)
            GrandPrizeHighlight.Play(backwards: false);
    }

    /// <summary>
    /// Called on opening and from Arrive, not on progress events, so a milestone reached while the
    /// panel is open marks the badge only once a reward has landed.
    /// </summary>
    private void RefreshRewardNotification()
    {
        RewardNotification.ActiveSelf = HasUnclaimedMilestones;
        if (HasUnclaimedMilestones && IsRunning)
            IntermediateRewardHighlight.Play(backwards: false);
    }

    private void OnMilestoneAchieved(ZoneMarketChallengeMilestoneAchievedEvent achieved)
    {
        IntermediateRewardHighlightAchieved.Play(backwards: false);
        var (from, to) = (ScreenSpaceUtil.GetRectTransformBounds((Rectangle)UpcomingMilestone.Transform), GrandPrize.Transform.Position);
        // Control point of a quadratic curve. It lies beyond the start, away from the prize, and
        // is then lowered. With the start at (0, 0), the prize at (100, 200), a height of 20 and a
        // radius of 3, it is (-50, -100) lowered by 60, so (-50, -160); halfway through, the icon
        // is at (0, -30).
        var control = from.Center + (from.Center - to) / 2 - Vector3.UnitY * IntermediateRewardMoveRadius * from.Size.Y;
        foreach (var reward in Challenge.GetMilestoneRewards(achieved.MilestoneId))
        {
            var icon = FlyingRewards.Spawn<ImageWithNumber>();
            icon.Set(reward);
            // Puts the pooled icon at the start at once; otherwise it could show at its last place
            // until the tween's first step.
            Fly(0);
            Tween.Value(0f, 1f, IntermediateRewardMoveDuration, Fly).With(Eases.Linear).For(this).Then(Arrive).Play();

            void Fly(float t) =>
                icon.Transform.Position = Vector3.Lerp(Vector3.Lerp(from.Center, control, t), Vector3.Lerp(control, to, t), t);

            void Arrive()
            {
                FlyingRewards.Despawn(icon);
                RefreshRewardNotification();
            }
        }
    }
}
