namespace Pallmere.Game.Shop;

/// <summary>
/// The base class of services with a chart that runs as long as the service. Subscriptions made in the service's name end with it.
/// </summary>
public abstract class ChartService<TState> : BaseService<TState>
    where TState : IServiceData, new()
{
    [Install] public IMessageHubService MessageHub = null!;

    private readonly IStateChartEvent _stopService = StateChartFactory.CreateEvent("evStopService");
    private IStateChart? _chart;

    /// <summary>Creates the states of the chart. When the service stops, their exit actions are called.</summary>
    protected abstract void SetupStateChart(IStateChartEditor editor);

    protected override void StartService()
    {
        _chart = StateChartFactory.Create(editor => editor.StateUntil("MainState", _stopService).Nest(SetupStateChart));
        _chart.Start();
    }

    protected override void StopService()
    {
        MessageHub.UnsubscribeAll(this);
        Fire(_stopService);
    }

    protected void Fire(IStateChartEvent chartEvent) => _chart?.TriggerWhenAtRest(chartEvent);
}
