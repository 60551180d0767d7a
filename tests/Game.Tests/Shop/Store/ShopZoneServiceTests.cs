/*
 * Checks how ShopZoneService tracks purchases that are paid but whose goods the farm has not yet
 * confirmed. The tests publish the events of a purchase on the hub (attempt, completion, server
 * confirmation) in varying order and move the clock by hand. Then they look at the waiting state
 * and at the timeout notices.
 */
namespace Pallmere.Game.Tests;

public sealed class ShopZoneServiceTests : ServiceStage
{
    private readonly ShopZoneService _service;

    /// <summary>
    /// The service gets a server that answers at once, and it is started here because it hears the
    /// hub's events only from then on.
    /// </summary>
    public ShopZoneServiceTests()
    {
        _service = new ShopZoneService
        {
            MessageHub = Hub, TimeProvider = Clock, CrashtrackingLogService = Answers.Idle<ICrashtrackingLogService>(),
            ServerRequestService = Answers.Of<IServerRequestService>((nameof(IServerRequestService.Request), Answer)),
        };
        _service.Start();
    }

    /// <summary>
    /// The grant arrives between attempt and completion. It must be remembered, or the completion
    /// would begin a wait that nothing ends.
    /// </summary>
    [Fact]
    public void A_grant_that_comes_before_the_stores_answer_ends_the_wait_before_it_begins()
    {
        var changes = Heard<CashShopIsWaitingForZoneConfirmationChanged>();
        Hub.Publish(new CashShopBuyAttemptEvent("1"));
        Hub.Publish(new CashShopReceivedServerConfirmationEvent("1", []));
        Complete("1");
        Assert.Empty(changes);
        Assert.False(_service.HasWaitingOfferZoneConfirmations("1"));
    }

    /// <summary>
    /// One event that names the id twice ends one wait, so two purchases need two events. A stop
    /// followed by a start forgets the waits that are left.
    /// </summary>
    [Fact]
    public void Each_purchase_waits_for_a_grant_of_its_own_although_a_pass_names_its_id_twice()
    {
        Buy("199");
        Buy("199");
        Hub.Publish(new GoldenPassShopOfferServerConfirmationEvent(["199", "199"]));
        Assert.True(_service.IsWaitingForZoneConfirmation);
        Hub.Publish(new GoldenPassShopOfferServerConfirmationEvent(["199", "199"]));
        Assert.False(_service.IsWaitingForZoneConfirmation);

        Buy("199");
        Assert.True(_service.IsWaitingForZoneConfirmation);
        _service.Stop();
        _service.Start();
        Assert.False(_service.HasWaitingOfferZoneConfirmations("199"));
    }

    /// <summary>
    /// After 40 seconds the first wait is given up, but its grant may still come. That late grant
    /// belongs to the first purchase, whether it arrives before or after the second one is paid, so
    /// the second needs a grant of its own.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void A_grant_whose_wait_was_given_up_ends_no_other_purchase_of_the_offer(bool isNextPaid)
    {
        Buy("1");
        Pass(40);
        Assert.False(_service.IsWaitingForZoneConfirmation);

        if (isNextPaid)
            Buy("1");
        Hub.Publish(new CashShopReceivedServerConfirmationEvent("1", []));
        if (!isNextPaid)
            Buy("1");
        Assert.True(_service.IsWaitingForZoneConfirmation);
        Hub.Publish(new CashShopReceivedServerConfirmationEvent("1", []));
        Assert.False(_service.IsWaitingForZoneConfirmation);
    }

    /// <summary>
    /// A completion without an attempt gets a shorter wait: it still stands after 8.2 seconds and
    /// is gone after 12.2. No timeout notice is published for it, and the ordinary purchase that
    /// follows is not disturbed by what is left of it.
    /// </summary>
    [Fact]
    public void A_purchase_from_before_the_farm_was_loaded_is_awaited_briefly_and_given_up_without_a_word()
    {
        var notices = Heard<CashShopPurchaseZoneConfirmationTimeout>();
        Complete("1");
        Pass(8);
        Assert.True(_service.IsWaitingForZoneConfirmation);
        Pass(4);
        Assert.False(_service.IsWaitingForZoneConfirmation);

        Buy("1");
        Hub.Publish(new CashShopReceivedServerConfirmationEvent("1", []));
        Pass(40);
        Assert.Empty(notices);
    }

    [Fact]
    public void Missing_goods_are_also_announced_if_their_offer_has_ended_during_the_payment()
    {
        var notices = Heard<CashShopPurchaseZoneConfirmationTimeout>();
        Hub.Publish(new CashShopBuyAttemptEvent("1"));
        // The completion carries EndedOffer in place of the offer's id, so the service cannot
        // match the two by id and must still announce the missing goods once.
        Complete(CashShopPurchaseCompleteEvent.EndedOffer);
        Pass(40);
        Assert.Single(notices);
    }

    /// <summary>
    /// Stands in for the server request by calling its second argument, the callback, before it
    /// returns. Requests are therefore finished without any waiting.
    /// </summary>
    private static object? Answer(object?[] request)
    {
        ((Action)request[1]!)();
        return null;
    }

    private void Buy(string offerId)
    {
        Hub.Publish(new CashShopBuyAttemptEvent(offerId));
        Complete(offerId);
    }

    /// <summary>
    /// Lets 0.2 seconds pass after the event, which counts towards the waits that the tests
    /// measure.
    /// </summary>
    private void Complete(string offerId)
    {
        Hub.Publish(new CashShopPurchaseCompleteEvent(offerId));
        Pass(0.2);
    }
}
