/*
 * Keeps the standing of Market Days current while the panel is open, and animates milestones as
 * they are reached. OnOpening draws the state and then subscribes, but does nothing if no event is
 * active or the event is over. A reached milestone sends one icon for each reward to the grand
 * prize, and their arrival updates the notification.
 */
using static Modules.ZoneSimulation.Logic.ZoneMarketChallengeLogic;

namespace Pallmere.Game.Events;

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
        // The progress gives way to the checkmark only once the prize is claimed, so a claimable
        // prize still shows its progress here.
        GrandPrizeProgress.SceneObject.ActiveSelf = status != GrandPrizeRewardStatus.Claimed;
        if (status == GrandPrizeRewardStatus.Claimable)
            GrandPrizeHighlight.Play(backwards: false);
    }

    private void RefreshRewardNotification()
    {
        RewardNotification.ActiveSelf = HasUnclaimedMilestones;
        if (HasUnclaimedMilestones && IsRunning)
            IntermediateRewardHighlight.Play(backwards: false);
    }

    private void OnMilestoneAchieved(ZoneMarketChallengeMilestoneAchievedEvent achieved)
    {
        IntermediateRewardHighlightAchieved.Play(backwards: false);
        // Start, end and bend are measured once, so all icons of this milestone follow the same
        // path, even if the layout changes meanwhile.
        var from = ScreenSpaceUtil.GetRectTransformBounds((Rectangle)UpcomingMilestone.Transform);
        var to = GrandPrize.Transform.Position;
        // The bend lies behind the start, away from the prize, and below it. From (0, 0) to (4,
        // 0), with a height of 1 and a radius of 3, it is (-2, -3), so the icons swing back and
        // down first.
        var control = from.Center + (from.Center - to) / 2 - Vector3.UnitY * IntermediateRewardMoveRadius * from.Size.Y;
        foreach (var reward in Challenge.GetMilestoneRewards(achieved.MilestoneId))
        {
            var icon = FlyingRewards.Spawn<ImageWithNumber>();
            icon.Set(reward);
            // Puts the icon at the start at once, so that it isn't seen where its last flight
            // ended before the tween begins.
            Fly(0);
            Tween.Value(0f, 1f, IntermediateRewardMoveDuration, Fly).With(Eases.Linear).For(this).Then(Arrive).Play();

            // This is a quadratic Bézier curve. With the numbers above, the icon is at (0, 0) for
            // t = 0, at (0, -1.5) for t = 0.5 and at (4, 0) for t = 1.
            void Fly(float t) =>
                icon.Transform.Position = Vector3.Lerp(Vector3.Lerp(from.Center, control, t), Vector3.Lerp(control, to, t), t);

            void Arrive()
            {
                // Each pass of the loop has its own icon, so every flight returns just the one
                // that it moved.
                FlyingRewards.Despawn(icon);
                // RefreshView leaves the notification alone, so a new milestone is only announced
                // when its rewards have arrived.
                RefreshRewardNotification();
            }
        }
    }
}
