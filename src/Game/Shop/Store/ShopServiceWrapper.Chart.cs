/*
 * Runs the store's life as a state chart: it initialises the service, connects, gets offers and
 * products, and then either rests closed or holds a visit open. The store's callbacks reach it as
 * chart events and hub messages. Flags in State remember work that the current state can't do, and
 * ShopConnectedChoice reads them to pick the next step. Failures lead to a pause and another
 * attempt, or back to the closed state.
 */
namespace Pallmere.Game.Shop;

public sealed partial class ShopServiceWrapper
{
    protected override void SetupStateChart(IStateChartEditor editor)
    {
        var choice = editor.Choice("IsShopInitializedChoice");
        var initializing = editor.State("InitializingShop");
        var initialize = editor.State("InitializeShop");
        var retry = editor.State("InitializeShopRetry");
        var connection = editor.State("ShopConnectionState");

        editor.Initial().Transition().Target(choice);
        // A service that is already initialised skips InitializeShop, so the callbacks are
        // attached on this path. A null service fails this test and the next one, and ends in
        // InitializeShop.
        choice.Transition()
            .Condition(() => _shopService is { IsInitialized: true })
            .Effect(() => Store.Callbacks = this)
            .Target(connection);
        // If initialisation is already running, the chart only attaches itself and waits, so that
        // it isn't started twice.
        choice.Transition().Condition(() => _shopService is { CurrentState: ShopStates.Initializing }).Target(initializing);
        choice.Transition().Target(initialize);

        initializing.Entry(() => Store.Callbacks = this);
        initializing.Event(_initializeFailed).Target(retry);
        initialize.Entry(InitializeShop);
        initialize.Event(_initializeFailed).Target(retry);
        retry.TransitionDelayed(initialize, ReconnectDuration);
        // The retry pause listens too, so a success that comes late leads on to the connection
        // without another attempt.
        foreach (var waiting in new[] { initializing, initialize, retry })
            waiting.On<PaymentShopInitializedEvent>().Target(connection);
        connection.Nest(SetupConnection);
    }

    private void SetupConnection(IStateChartEditor editor)
    {
        var connect = editor.State("ConnectShopState");
        var choice = editor.Choice("ShopConnectedChoice");
        var waitForOffers = NotedState(editor, "waitForBackendOffers", "Waiting for backend offers");
        var update = editor.State("ShopUpdateProducts");
        var updateFailed = editor.Choice("ShopProductUpdateFailedChoice");
        var delayed = NotedState(editor, "ShopConnectedChoiceDelayed", "Retry shop operation after delay");
        var closed = NotedState(editor, "shopClosedState", "Shop is closed");
        var openPayments = editor.State("OpenPayments");
        var opened = editor.State("shopOpened");
        var disconnected = NotedState(editor, "ShopDisconnectedState", "Shop disconnected");

        editor.Initial().Transition().Target(connect);
        connect.Entry(ConnectToShop);
        connect.Event(_connectFailed).Effect(() => Breadcrumb("Connect Failed")).Target(disconnected);
        connect.EventDelayed<CashShopConnectedEvent>().Effect(() => Breadcrumb("Connected")).Target(choice);
        connect.EventDelayed<CashShopDisconnectedEvent>().Target(disconnected);

        // The order of these tests matters: connection first, then offers, then products, and only
        // then the visit. If a visit is requested while products are missing, the chart goes to
        // ShopUpdateProducts, returns here when they arrive, and then opens.
        choice.Transition().Condition(() => !Store.IsConnected).Target(disconnected);
        choice.Transition().Condition(() => State.WaitForShopOfferResponse).Target(waitForOffers);
        // The test above has already caught a request that is still unanswered, so an empty model
        // doesn't ask twice.
        choice.Transition().Condition(() => _shopModel.ShopOffers.Count == 0).Effect(AskForOffers).Target(waitForOffers);
        choice.Transition().Condition(() => State.FetchProductsAfterOffers || LacksProducts()).Target(update);
        choice.Transition().Condition(() => State.ShopOpenRequested).Target(opened);
        choice.Transition().Target(closed);

        waitForOffers.On<ShopReceivedBackendOffers>().Target(choice);
        // This also runs when the connection is lost, so an old request can't hold up the choice
        // after reconnecting.
        waitForOffers.Exit(() => State.WaitForShopOfferResponse = false);

        update.On<CashShopPaymentProductsUpdatedEvent>().Effect(() => State.FetchProductsAfterOffers = false).Target(choice);
        update.Entry(UpdateProducts);
        update.Event(_fetchProductsFailed).Target(updateFailed);
        // The store also requests the products when a visit begins, and if that fails, the whole visit fails.
        update.Event(_openFailed).Target(updateFailed);
        // A requested visit is tried again after the pause. Without one the chart rests in the
        // closed state, where new offers or a request to open start the next attempt.
        updateFailed.Transition().Condition(() => State.ShopOpenRequested).Target(delayed);
        updateFailed.Transition().Target(closed);
        delayed.TransitionDelayed(choice, ReconnectDuration);

        closed.Event(_open).Target(choice);
        closed.On<ShopReceivedBackendOffers>().Target(update);
        closed.Nest(SetupPauseBetweenQuestions);
        // Taken when the nested pause reaches its final state, which happens only if payments were
        // open on entry.
        closed.Transition().Target(openPayments);
        openPayments.Entry(() => Store.ResolvePendingPurchases());
        openPayments.Event(_openPaymentsAnswered).Target(choice);
        // Goes on without an answer, so a silent store can't hold the chart here. The constant is
        // in milliseconds and the delay in seconds.
        openPayments.TransitionDelayed(choice, DefaultTimeoutInMS / 1000f);
        SetupVisit(opened, closed, delayed);

        disconnected.TransitionDelayed(connect, ReconnectDuration);
        // If the store connects by itself during the pause, ConnectToShop isn't called again.
        disconnected.On<CashShopConnectedEvent>().Target(closed);
        foreach (var state in new[] { waitForOffers, update, delayed, closed, openPayments, opened })
            state.On<CashShopDisconnectedEvent>().Target(disconnected);
        // These states don't act on new offers by fetching products, so they leave a note for the
        // next pass through ShopConnectedChoice.
        foreach (var state in new[] { connect, delayed, openPayments, opened, disconnected })
            state.EventEffect<ShopReceivedBackendOffers>(_ => State.FetchProductsAfterOffers = true);
    }

    /// <summary>
    /// Waits until the store is asked again about payments that it hasn't completed. Without any, the pause never ends.
    /// </summary>
    private void SetupPauseBetweenQuestions(IStateChartEditor editor)
    {
        var pause = editor.State("OpenPaymentsPause");
        editor.Initial().Transition().Target(
            editor.Choice("HasOpenPaymentsChoice", () => State.HasOpenPayments, ifSo: pause, ifNot: editor.State("NoOpenPayments")));
        pause.TransitionDelayed(editor.Final(), OpenPaymentsPause);
    }

    /// <summary>Asks the same during a visit, where each question is answered beside what the player does.</summary>
    private void SetupQuestionsInVisit(IStateChartEditor editor)
    {
        var pause = editor.State("OpenPaymentsPauseInVisit");
        var ask = editor.State("OpenPaymentsInVisit");
        editor.Initial().Transition().Target(pause);
        // This pause repeats, unlike the one in the closed state. The flag is tested again each
        // time, so a payment that becomes open during the visit is noticed too.
        pause.TransitionDelayed(
            editor.Choice("HasOpenPaymentsInVisitChoice", MayAskInVisit, ifSo: ask, ifNot: pause), OpenPaymentsPause);
        ask.Entry(() => Store.ResolvePendingPurchases());
        ask.Event(_openPaymentsAnswered).Target(pause);
        ask.TransitionDelayed(pause, DefaultTimeoutInMS / 1000f);

        // The chart enters its own opened state before the store reports that it is open. While
        // the store is in another state, the question waits for another pause.
        bool MayAskInVisit() => State.HasOpenPayments && Store.CurrentState == ShopStates.Opened;
    }

    private void SetupVisit(IStateChartStateEditor opened, IStateChartVertexEditor closed, IStateChartVertexEditor retry)
    {
        opened.Entry(() => Store.OpenShop());
        opened.Entry(() => Breadcrumb("Shop opening"));
        opened.EventEffect<CashShopOpenedEvent>(_ => Breadcrumb("Shop opened"));
        // Tells an open screen to visit again. The message carries the result of the last
        // comparison in UpdateShopOffers.
        opened.EventEffect<ShopReceivedBackendOffers>(_ => MessageHub.Publish(new CashShopNeedUpdateEvent(_hasNewOffers)));
        opened.Nest(SetupQuestionsInVisit);
        // After the pause the choice opens the shop again if the visit is still requested.
        opened.Event(_openFailed).Effect(() => Breadcrumb("Shop open failed")).Target(retry);
        opened.Event(_close).Effect(() => Store.CloseShop()).Target(closed);
        // Runs however the visit ends, whether by closing, a failed opening or a lost connection,
        // so listeners hear of its end in each case.
        opened.Exit(() => MessageHub.Publish(new CashShopClosedEvent()));
    }

    private IStateChartStateEditor NotedState(IStateChartEditor editor, string name, string breadcrumb)
    {
        var state = editor.State(name);
        state.Entry(() => Breadcrumb(breadcrumb));
        return state;
    }

    private void AskForOffers()
    {
        Breadcrumb("Shop model is empty");
        MessageHub.Publish(new RequestShopOffersAction(IsBlockingShopUiUntilResponse: false));
    }
}
