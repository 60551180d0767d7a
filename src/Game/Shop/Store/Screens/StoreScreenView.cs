namespace Pallmere.Game.Shop;

/// <summary>
/// A screen that visits the store and sells something. Its chart runs from the time when its data are set until it closes.
/// </summary>
public abstract class StoreScreenView : GameUiView
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopZoneService ShopZoneService = null!;

    private readonly IStateChartEvent _screenClosed = StateChartFactory.CreateEvent("evScreenClosed");
    private IStateChart? _stateChart;

    protected IStateChartEvent BuyShopOfferRequest { get; } = StateChartFactory.CreateEvent("evBuyShopOfferRequest");

    /// <summary>Creates the states inside "ShopWindowOpen".</summary>
    protected abstract void SetupStateChart(IStateChartEditor editor);

    protected void StartStateChart()
    {
        Trigger(_screenClosed);
        _stateChart = StateChartFactory.Create(editor =>
        {
            var window = editor.StateUntil("ShopWindowOpen", _screenClosed);
            window.Nest(SetupStateChart);
            window.Exit(ShopServiceWrapper.CloseShop);
        });
        _stateChart.Start();
    }

    protected void Trigger(IStateChartEvent chartEvent) => _stateChart?.TriggerWhenAtRest(chartEvent);

    /// <summary>The visit to the store ends before the closing animation, so that it can't end the visit of the next screen.</summary>
    protected override void OnClosingView() => Trigger(_screenClosed);

    /// <summary>
    /// Creates the states that wait for the visit, then for the button, and then for the store. <paramref name="giveUp"/> is called after a
    /// purchase that gives nothing at once.
    /// </summary>
    protected Visit SetupVisit(IStateChartEditor editor, StateChartAction sendBuyOfferRequest, StateChartAction giveUp)
    {
        var visit = new Visit(
            editor.State("WaitingForShopToOpen"), editor.State("OpenShopIdle"), editor.State("WaitingForServerResponseState"));
        var cancel = editor.State("CancelState");
        var error = editor.State("ErrorState");

        editor.Initial().Transition().Target(visit.Opening);
        visit.Idle.Event(BuyShopOfferRequest).Target(visit.Buying);
        // The screen subscribes before it sends the request, because the store can refuse at once.
        visit.Buying.On<CashShopPurchaseCancelledEvent>().Target(cancel);
        visit.Buying.On<CashShopPurchasePendingEvent>().Target(cancel);
        visit.Buying.On<CashShopPurchaseErrorEvent>().Target(error);
        foreach (var state in new[] { visit.Opening, visit.Idle, visit.Buying })
            state.On<PaymentLibraryErrorEvent>().Target(error);
        visit.Buying.Entry(sendBuyOfferRequest);
        cancel.Entry(giveUp);
        error.Entry(giveUp);
        return visit;
    }

    protected readonly record struct Visit(IStateChartStateEditor Opening, IStateChartStateEditor Idle, IStateChartStateEditor Buying);
}
