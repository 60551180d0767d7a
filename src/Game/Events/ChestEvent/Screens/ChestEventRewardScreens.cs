/*
 * Presents the rewards of the event: the daily gift, the end of the event and two animated
 * reveals. The daily screen checks that the event still runs both on opening and on a click, and
 * also closes when the end is announced. The end screen only supplies event-specific parts to its
 * base class. The reveals start their animation through the Show flag of their animator.
 */
namespace Pallmere.Game.Events;

/// <summary>Shows the gift for the current day of the event.</summary>
public sealed class ChestEventDailyRewardScreenView : EventScreenView
{
    [UiRef] public Button[] ClaimButtons = [];
    [UiRef] public ImageWithNumber[] ItemRewards = [];

    private List<ZoneIntData> Rewards => Player.ChestEvents.GetDailyLoginRewardByDay(Now).Rewards;

    /// <summary>
    /// Each handler keeps its own button, because the flying rewards start from the clicked one.
    /// </summary>
    protected override void OnLoaded() => Array.ForEach(ClaimButtons, button => button.Clicked.Add(() => OnClaim(button)));

    protected override void OnOpeningView()
    {
        // The event may end while the screen is loading.
        if (Player.ChestEvents.IsActiveEventOver(Now))
        {
            CloseView();
            return;
        }

        ItemRewards.ShowEach(Rewards, static (item, reward) => item.Set(reward));
        MessageHub.Subscribe<ChestEventService.EventEndedEvent>(_ => CloseView(), this);
    }

    private void OnClaim(Button button)
    {
        // An ended event skips the collect action and the flying rewards, but the view closes
        // either way.
        if (!Player.ChestEvents.IsActiveEventOver(Now))
        {
            MessageHub.Publish(new ZoneCollectDailyCurrencyRewardAction());
            FlyingResourceUtilities.Spawn(Rewards, (Rectangle)button.Transform, MessageHub);
        }

        CloseView();
    }
}

public sealed class ChestEventEndScreenView : AbstractEventEndScreenView
{
    protected override Key EventType => Key.ChestEvent;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Player.ChestEvents.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishChestEventAction());

    protected override void WaitForEndRanking() => ShowEventEndOn<ZoneChestEventEndRankingDeterminedEvent>();
}

/// <summary>Shows a gift that grows into view.</summary>
[Spare]
public sealed class SpecialRewardScreenView : EventScreenView
{
    [UiRef] public Animator Animator = null!;

    protected override void OnOpeningView() => Animator.SetBool("Show", true);
}

/// <summary>Shows the building that the event gives, growing into view.</summary>
[Spare]
public sealed class ChestEventSpecialRewardScreenView : EventScreenView
{
    [UiRef] public Animator Animator = null!;
    [UiRef] public RewardImageWithTooltip RewardSlot = null!;

    protected override void OnOpeningView()
    {
        // The config is read only while an event is active; the animation starts in both cases.
        if (Player.ChestEvents.HasActiveEvent())
            RewardSlot.Set(Player.ChestEvents.GetActiveEventConfig().UpgradableEventBuilding, 1);
        Animator.SetBool("Show", true);
    }
}
