/*
 * Keeps the shop offers in step with the server through a state chart that requests, retries after
 * failures and then idles. An answer replaces the offers in the shop, sets a timer for the
 * earliest end and announces the new list before the chart moves on. Purchases, request actions,
 * pushes from the server and the timer lead back to a request. The state object holds the timer,
 * the time of the last request and a flag for pushes that arrive in the meantime.
 */
namespace Pallmere.Game.Shop;

public sealed class ShopOfferSyncServiceState : IServiceData
{
    public DateTime LastGetOffersRequestTime;
    public TimedTask NextShopUpdateTask;

    /// <summary>Whether the server has announced other offers since the last request, whose answer may lack them.</summary>
    public bool HasChangedMeanwhile;
}

/// <summary>Loads the offers on request, when the server has new ones, after each purchase, and when the next offer ends.</summary>
public sealed class ShopOfferSyncService : ChartService<ShopOfferSyncServiceState>, IShopOfferSyncService
{
    /// <summary>
    /// In seconds. It serves as the pause before a retry, the wait after a purchase and the age
    /// from which a failed request is repeated at once.
    /// </summary>
    private const float ReconnectDuration = 3;

    [Install] public ITimeProvider TimeProvider = null!;
    [Install] public ITimedTaskService TimedTaskService = null!;
    [Install] public ITickProvider TickProvider = null!;
    [Install] public INetworkService NetworkService = null!;
    [Install] public IMultiplayerDataChangedService MultiplayerDataChangedService = null!;
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;

    private readonly IStateChartEvent _received = StateChartFactory.CreateEvent("ShopOffersReceivedEvent");
    private readonly IStateChartEvent _failed = StateChartFactory.CreateEvent("ShopOffersRequestFailedEvent");

    protected override void StartService()
    {
        MultiplayerDataChangedService.Register<ShopOffersChangedPush>(_ =>
        {
            // The chart reacts to the request action only in its idle state. The flag preserves a
            // push that arrives during a request, when the action alone would have no effect.
            State.HasChangedMeanwhile = true;
            AskForOffers();
        });
        base.StartService();
    }

    protected override void StopService()
    {
        MultiplayerDataChangedService.Unregister<ShopOffersChangedPush>();
        // Without this the timer could still fire after the service has stopped.
        TimedTaskService.RemoveTask(ref State.NextShopUpdateTask);
        base.StopService();
    }

    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var request = editor.State("RequestShopOffersState");
        var retryChoice = editor.Choice("waitForRetryGetShopOfferChoice");
        var retry = editor.State("waitForRetryGetShopOffer");
        var afterPurchase = editor.State("waitForSocketOfferPush");
        var idle = editor.State("Idle");

        editor.Initial().Transition().Target(request);
        request.Entry(RequestShopOffers);
        // This conditional transition stands before the general one, so a push during the request
        // leads to another request instead of to idle.
        request.Event(_received).Condition(() => State.HasChangedMeanwhile).Target(request);
        request.Event(_received).Target(idle);
        request.Event(_failed).Target(retryChoice);
        // A request that fails after 5 seconds is repeated at once, while one that fails after 1
        // second first waits in the retry state. This keeps quick failures from causing a rapid
        // loop.
        retryChoice.Transition().Condition(IsFetchOffersAlreadyLongAgo).Target(request);
        retryChoice.Transition().Target(retry);
        retry.TransitionDelayed(request, ReconnectDuration);
        afterPurchase.TransitionDelayed(request, ReconnectDuration);
        idle.On<CashShopPurchaseCompleteEvent>().Target(afterPurchase);
        idle.On<RequestShopOffersAction>().Target(request);
    }

    private bool IsFetchOffersAlreadyLongAgo() =>
        State.LastGetOffersRequestTime.AddSeconds(ReconnectDuration) < TimeProvider.GetDateTimeNow();

    private void AskForOffers() => MessageHub.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: false));

    private void RequestShopOffers()
    {
        var asker = State;
        State.LastGetOffersRequestTime = TimeProvider.GetDateTimeNow();
        // The flag is cleared before the request is sent, so a push that arrives from then on
        // counts as newer than this request.
        State.HasChangedMeanwhile = false;
        NetworkService.GetOffers<ShopOfferVO>(records => Finish(records, _received), () => Finish(null, _failed));

        void Finish(List<ShopOfferVO>? records, IStateChartEvent outcome)
        {
            // After a restart the list may belong to another account.
            if (!IsActive || State != asker)
                return;
            // A failure passes null, which leaves the previous offers and their timer in place.
            if (records != null)
                ProcessFetchedOffersFromBackend(records);
            // The outcome is fired after the offers are processed, so the chart doesn't reach idle
            // with the old list.
            TickProvider.TriggerDelayed(() => Fire(outcome));
        }
    }

    private void ProcessFetchedOffersFromBackend(List<ShopOfferVO> records)
    {
        // The server may still list an offer that has ended. It isn't sold any more, and waiting for its end would request the list at once.
        var now = TimeProvider.GetDateTimeNow();
        // Records that give no offer are dropped by OfType. The negated comparison matters: for an
        // offer without an end, ExpireAt <= now is false, so the offer stays, whereas ExpireAt >
        // now would remove it.
        var offers = records.Select(record => record.ToOffer()).OfType<ShopOffer>().Where(offer => !(offer.ExpireAt <= now)).ToList();
        ShopServiceWrapper.UpdateShopOffers(offers);
        // The old timer belongs to the previous list and is removed even if no new one follows. If
        // no offer has an end, the pattern below doesn't match and no timer is set.
        TimedTaskService.RemoveTask(ref State.NextShopUpdateTask);
        if (ShopModel.GetFirstExpiringOffer(offers) is { ExpireAt: { } end } first)
            State.NextShopUpdateTask = TimedTaskService.AddTask(end, _ => OnOfferExpired(first.SaleName));
        MessageHub.Publish(new ShopReceivedBackendOffers());
    }

    /// <summary>
    /// The argument is the sale name of the offer that ended. The shop is told to deactivate by
    /// that name first, without waiting for the new list.
    /// </summary>
    private void OnOfferExpired(string? purchaseGroup)
    {
        ShopServiceWrapper.DeactivateShopOffers(purchaseGroup);
        AskForOffers();
    }
}
