namespace Pallmere.Game.Events;

/// <summary>
/// Sells the pass of an event and shows its best rewards and how much time is left. It closes when the pass can no longer be bought.
/// </summary>
public class BuyEventPassPopupView : BuySingleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [UiRef] public EventPassOfferView Contents = null!;
    [UiRef] public TimerWithColor TimerText = null!;

    protected EntityId EventPassId { get; private set; }

    protected IZoneEventPassEventInfo Passes => InfoService.Player.EventPassEvents;

    protected TimeSpan TimeLeft => Passes.GetActiveEventEndTime(EventPassId, TimeService.GetDateTimeNow()) - TimeService.GetDateTimeNow();

    public override void SetInitialData(IUiData? data)
    {
        EventPassId =
            Passes.FindActiveEventPassIdByOffer(offerId => data is ISingleShopOfferUiData offer && offer.IsMatchingOffer(offerId));
        base.SetInitialData(data);
        if (!IsOfferAvailable())
        {
            CloseView();
            return;
        }

        Contents.Show(Passes, EventPassId);
        TimerText.StartTimerUpdate(() => TimeLeft);
        TickProvider.Subscribe(CloseIfUnavailable, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    protected override bool IsOfferAvailable() =>
        EventPassId.IsValid && Passes.IsPassPurchaseAllowed(EventPassId, TimeService.GetDateTimeNow());

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TimerText.StopTimerUpdate();
        TickProvider.Unsubscribe(CloseIfUnavailable, TriggerType.OncePerSecondRealTime);
    }

    private void CloseIfUnavailable(float deltaTime)
    {
        if (!IsOfferAvailable())
            CloseView();
    }
}

/// <summary>Reminds the player of the pass. It opens by itself.</summary>
public sealed class EventPassReminderPopupView : BuyEventPassPopupView
{
    [Install] public ITimedReminderService TimedReminderService = null!;
    [UiRef] public LocalizedMeshText Headline = null!;

    public override void SetInitialData(IUiData? data)
    {
        if (data == null && TimedReminderService.GetNextEventPassReminderId() is { IsValid: true } due)
            data = new SingleShopOfferUiData(Passes.GetEventPassOfferId(due));
        base.SetInitialData(data);
        if (!EventPassId.IsValid)
            return;
        TimedReminderService.MarkEventPassReminderPopupAsShown(EventPassId);
        if (!IsOpen)
            return;

        var (days, hours) = (TimeLeft.Days, TimeLeft.Hours);
        var (count, unit) = days >= 1 ? (days, "ui.DateTime.daysLong") : (hours, "ui.DateTime.hoursLong");
        Headline.SetParameters(count, Loca.GetPluralText(unit, count));
    }
}

/// <summary>Shows the last milestones of a pass. Rewards of the same kind from its ordinary steps are added to them.</summary>
public sealed class EventPassOfferView : Component
{
    [UiRef] public RewardImageWithTooltip[] MilestoneRewards = [];
    [UiRef] public LocalizedMeshText RewardsDescription = null!;

    public void Show(IZoneEventPassEventInfo passes, EntityId passId)
    {
        var steps = Enumerable.Range(0, passes.GetRewardCount(passId)).Select(index => passes.GetRewardInfo(passId, index)).ToList();
        var milestones =
            passes.GetLastMilestones(passId, Math.Min(MilestoneRewards.Length, steps.Count(static step => step.IsMilestoneReward)));
        RewardsDescription.SetParameters(steps.Count);
        MilestoneRewards.ShowEach(milestones, (image, milestone) =>
            image.Set(milestone.PassReward.ZoneType, milestone.PassReward.Value + InPlainSteps(milestone.PassReward.ZoneType)));

        int InPlainSteps(Key type) =>
            steps.Where(step => !step.IsMilestoneReward && step.PassReward.ZoneType == type).Sum(static step => step.PassReward.Value);
    }
}
