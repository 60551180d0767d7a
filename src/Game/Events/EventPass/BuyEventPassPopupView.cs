namespace Pallmere.Game.Events;

/// <summary>Sells an event's pass, with its best rewards on show. It closes when the pass can no longer be bought.</summary>
public class BuyEventPassPopupView : BuySingleShopOfferPopupView
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [UiRef] public EventPassOfferView Contents = null!;

    protected EntityId EventPassId { get; private set; }

    protected IZoneEventPassEventInfo Passes => InfoService.Player.EventPassEvents;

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
        TickProvider.Subscribe(CloseIfUnavailable, SubscriptionOrigin.Zone, TriggerType.OncePerSecondRealTime);
    }

    protected override bool IsOfferAvailable() =>
        EventPassId.IsValid && Passes.IsPassPurchaseAllowed(EventPassId, TimeService.GetDateTimeNow());

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TickProvider.Unsubscribe(CloseIfUnavailable, TriggerType.OncePerSecondRealTime);
    }

    private void CloseIfUnavailable(float deltaTime)
    {
        if (!IsOfferAvailable())
            CloseView();
    }
}

/// <summary>The same offer when it comes by itself, with the time that is left.</summary>
public sealed class EventPassReminderPopupView : BuyEventPassPopupView
{
    [Install] public ITimedReminderService TimedReminderService = null!;
    [UiRef] public LocalizedMeshText Headline = null!;
    [UiRef] public TimerWithColor TimerText = null!;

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

        var end = Passes.GetActiveEventEndTime(EventPassId, TimeService.GetDateTimeNow());
        var left = end - TimeService.GetDateTimeNow();
        var (count, unit) = left.Days >= 1 ? (left.Days, "ui.DateTime.daysLong") : (left.Hours, "ui.DateTime.hoursLong");
        Headline.SetParameters(count, Loca.GetPluralText(unit, count));
        TimerText.StartTimerUpdate(() => end - TimeService.GetDateTimeNow());
    }

    protected override void OnClosingView()
    {
        base.OnClosingView();
        TimerText.StopTimerUpdate();
    }
}

/// <summary>A pass's last milestones, each with all that its plain steps add of the same kind.</summary>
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
