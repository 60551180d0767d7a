namespace Pallmere.Game.Shop;

/// <summary>A screen that visits the store and buys in it, by a chart that runs from its data to its closing.</summary>
public abstract class StoreScreenView : GameUiView
{
    [Install] public IShopServiceWrapper ShopServiceWrapper = null!;
    [Install] public IShopZoneService ShopZoneService = null!;

    private readonly IStateChartEvent _screenClosed = StateChartFactory.CreateEvent("evScreenClosed");
    private IStateChart? _stateChart;

    protected IStateChartEvent BuyShopOfferRequest { get; } = StateChartFactory.CreateEvent("evBuyShopOfferRequest");

    /// <summary>The inside of "ShopWindowOpen".</summary>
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

    /// <summary>The visit ends before the animation does, so that it can't end the visit of the screen that comes next.</summary>
    protected override void OnClosingView() => Trigger(_screenClosed);

    /// <summary>Waits for the visit, then for the button, then for the store. A purchase that gives nothing now ends in <paramref name="giveUp"/>.</summary>
    protected Visit SetupVisit(IStateChartEditor editor, StateChartAction sendBuyOfferRequest, StateChartAction giveUp)
    {
        var visit = new Visit(
            editor.State("WaitingForShopToOpen"), editor.State("OpenShopIdle"), editor.State("WaitingForServerResponseState"));
        var cancel = editor.State("CancelState");
        var error = editor.State("ErrorState");

        editor.Initial().Transition().Target(visit.Opening);
        visit.Idle.Event(BuyShopOfferRequest).Target(visit.Buying);
        // It listens first: the store may refuse at once.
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
