namespace Pallmere.Game.Shop;

/// <summary>A service with a chart that runs from its start to its stop. What it subscribes to in its own name ends with it.</summary>
public abstract class ChartService<TState> : BaseService<TState>
    where TState : IServiceData, new()
{
    [Install] public IMessageHubService MessageHub = null!;

    private readonly IStateChartEvent _stopService = StateChartFactory.CreateEvent("evStopService");
    private IStateChart? _chart;

    /// <summary>The inside of the chart. It is left through the exit actions of its states.</summary>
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
