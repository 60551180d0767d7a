namespace Pallmere.Game.Events;

/// <summary>Sells the pass of an event and shows its best rewards. It closes when the pass can no longer be bought.</summary>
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

/// <summary>Reminds the player of the pass. It opens by itself and shows how much time is left.</summary>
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
