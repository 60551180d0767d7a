namespace Pallmere.Game.Shop;

public sealed class ShopZoneServiceState : IServiceData
{
    /// <summary>The offers that were paid for but not granted, beginning with the oldest. There is one entry for each purchase.</summary>
    public readonly List<string> WaitingShopOfferIds = [];

    /// <summary>The offers that the player has bought since the farm was loaded.</summary>
    public readonly HashSet<string> BoughtShopOfferIds = [];

    /// <summary>The offers that were granted before the store had finished.</summary>
    public readonly List<string> UnconsumedShopOfferIds = [];

    /// <summary>The offers that were paid for, but for which the service no longer waits. They can still be granted.</summary>
    public readonly List<string> GivenUpShopOfferIds = [];

    public bool IsWaitingForZoneConfirmation;
    public int ZoneConfirmationPollingRetryCount;
    public DateTime LastGetZoneActionRequestTime;
}

/// <inheritdoc cref="IShopZoneService"/>
public sealed class ShopZoneService : ChartService<ShopZoneServiceState>, IShopZoneService
{
    private const int PaymentConfirmationRequestPollingRetryCount = 10;
    private const int PollingRetryCountForEarlierPurchase = 2;
    private const float PaymentConfirmationRequestPollingSeconds = 3;

    [Install] public ICrashtrackingLogService CrashtrackingLogService = null!;
    [Install] public IServerRequestService ServerRequestService = null!;
    [Install] public ITimeProvider TimeProvider = null!;

    public bool IsWaitingForZoneConfirmation => IsActive && State.IsWaitingForZoneConfirmation;

    private List<string> Waiting => State.WaitingShopOfferIds;

    public bool HasWaitingOfferZoneConfirmations(string offerId) => HasWaitingOfferZoneConfirmations(id => id == offerId);

    public bool HasWaitingOfferZoneConfirmations(Predicate<string> isOffer) => IsActive && Waiting.Exists(isOffer);

    protected override void StartService()
    {
        // This comes before the subscriptions of the chart's states, which need the changed lists.
        MessageHub.Subscribe<CashShopBuyAttemptEvent>(purchase => ForgetEarlierGrants(purchase.OfferName), this);
        // If the offer ends during the payment, the purchase is completed without its name.
        MessageHub.Subscribe<CashShopBuyAttemptEvent>(
            purchase => State.BoughtShopOfferIds.UnionWith([purchase.OfferName, CashShopPurchaseCompleteEvent.EndedOffer]), this);
        MessageHub.Subscribe<CashShopPurchaseCompleteEvent>(purchase => Waiting.Add(purchase.OfferId), this);
        MessageHub.Subscribe<CashShopReceivedServerConfirmationEvent>(grant => RemoveWaitingShopOffers(grant.OfferId), this);
        MessageHub.Subscribe<GoldenPassShopOfferServerConfirmationEvent>(grant => RemoveWaitingShopOffers(grant.OfferIds), this);
        MessageHub.Subscribe<PiggyBankShopOfferPurchaseServerConfirmationEvent>(grant => RemoveWaitingShopOffers(grant.OfferId), this);
        base.StartService();
    }

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var idle = editor.State("WaitingForPurchase");
        var alreadyReceived = editor.Choice("checkAlreadyReceivedPurchases");
        var waiting = editor.State("waitingForZoneConfirmation");
        var additional = editor.Choice("CheckAdditionalProductsChoice");

        editor.Initial().Transition().Target(idle);
        idle.EventDelayed<CashShopPurchaseCompleteEvent>().Target(additional);
        alreadyReceived.Transition().Condition(() => Waiting.Exists(State.UnconsumedShopOfferIds.Contains)).Effect(ConsumeWaitingShopOffers)
            .Target(additional);
        alreadyReceived.Transition().Target(waiting);

        waiting.Entry(() => SetIsWaitingForZoneConfirmation(true));
        waiting.Exit(() => SetIsWaitingForZoneConfirmation(false));
        waiting.On<CashShopReceivedServerConfirmationEvent>().Target(additional);
        waiting.On<GoldenPassShopOfferServerConfirmationEvent>().Target(additional);
        waiting.On<PiggyBankShopOfferPurchaseServerConfirmationEvent>().Target(additional);
        waiting.On<EndlessSaleShopOfferPurchaseServerConfirmationEvent>().Target(additional);
        waiting.Nest(SetupPolling);
        waiting.Transition().Target(additional);

        additional.Transition().Condition(() => Waiting.Count > 0).Target(alreadyReceived);
        additional.Transition().Target(idle);
    }

    private void SetupPolling(IStateChartEditor editor)
    {
        var delay = editor.State("DelayState");
        var poll = editor.State("SendPollingForConfirmation");
        var limit = editor.Choice("checkingRetryLimitChoice");
        var pace = editor.Choice("requestDelayChoice");
        var giveUp = editor.State("LogExceptionAfterRetryLimitReached");

        editor.Initial().Transition().Target(delay);
        delay.TransitionDelayed(poll, PaymentConfirmationRequestPollingSeconds);
        poll.Entry(() => State.ZoneConfirmationPollingRetryCount++);
        poll.Do(Poll);
        poll.Transition().Target(limit);
        limit.Transition().Condition(HasPolledEnough).Target(giveUp);
        limit.Transition().Target(pace);
        pace.Transition().Condition(IsRequestIntervalEnough).Target(poll);
        pace.Transition().Target(delay);
        giveUp.Entry(GiveUpOldest);
        giveUp.TransitionDelayed(editor.Final());
    }

    private void Poll(IStateChartDoActivity activity)
    {
        State.LastGetZoneActionRequestTime = TimeProvider.GetDateTimeNow();
        ServerRequestService.Request(new CollectAwaitedActionsRequest(), () => activity.Complete(), _ => activity.Complete());
    }

    private bool IsRequestIntervalEnough() =>
        State.LastGetZoneActionRequestTime.AddSeconds(PaymentConfirmationRequestPollingSeconds) < TimeProvider.GetDateTimeNow();

    private bool HasPolledEnough() => State.ZoneConfirmationPollingRetryCount
        > (IsOldestFromBeforeLoading() ? PollingRetryCountForEarlierPurchase : PaymentConfirmationRequestPollingRetryCount);

    /// <summary>
    /// Whether the store has only now completed a purchase from before the farm was loaded. If the payment had reached the server earlier,
    /// the goods are already part of the farm, and there is no grant to wait for.
    /// </summary>
    private bool IsOldestFromBeforeLoading() => Waiting is [var oldest, ..] && !State.BoughtShopOfferIds.Contains(oldest);

    private void GiveUpOldest()
    {
        if (IsOldestFromBeforeLoading())
        {
            Waiting.RemoveAt(0);
            return;
        }

        MessageHub.Publish(new CashShopPurchaseZoneConfirmationTimeout());
        CrashtrackingLogService.LogNonFatalException(new TimeoutException("Polling for payment resulted in timeout without result"));
        if (Waiting.Count == 0)
            return;
        State.GivenUpShopOfferIds.Add(Waiting[0]);
        Waiting.RemoveAt(0);
    }

    /// <summary>Removes grants from before the purchase, because they belong to another one.</summary>
    private void ForgetEarlierGrants(string offerId) => State.UnconsumedShopOfferIds.RemoveAll(id => id == offerId);

    private void SetIsWaitingForZoneConfirmation(bool isWaiting)
    {
        State.IsWaitingForZoneConfirmation = isWaiting;
        State.ZoneConfirmationPollingRetryCount = 0;
        MessageHub.Publish(new CashShopIsWaitingForZoneConfirmationChanged());
    }

    /// <summary>
    /// Removes offers that were granted, beginning with the oldest purchase. A pass can contain the same id twice, and a second entry would
    /// be taken for the grant of its next purchase.
    /// </summary>
    private void RemoveWaitingShopOffers(params string[] offerIds)
    {
        foreach (var offerId in offerIds.Distinct())
        {
            if (!State.GivenUpShopOfferIds.Remove(offerId) && !Waiting.Remove(offerId)
                && !Waiting.Remove(CashShopPurchaseCompleteEvent.EndedOffer))
            {
                State.UnconsumedShopOfferIds.Add(offerId);
            }
        }
    }

    private void ConsumeWaitingShopOffers()
    {
        for (var i = Waiting.Count - 1; i >= 0; i--)
        {
            if (State.UnconsumedShopOfferIds.Remove(Waiting[i]))
                Waiting.RemoveAt(i);
        }
    }
}
