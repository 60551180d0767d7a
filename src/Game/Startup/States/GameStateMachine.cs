namespace Pallmere.Game.Startup;

public sealed class GameStateMachine : ConfiguredAsset, IGameStateMachine
{
    private IStateChart? _stateChart;

    [Install] public ITickProvider TickProvider = null!;

    public int LogLevel { get; init; }

    private IStateChart StateChart => _stateChart ?? throw new InvalidOperationException("The game's chart isn't built yet.");

    public void Initialize(IStateChart stateChart)
    {
        _stateChart = stateChart;
        stateChart.LogLevel = LogLevel;
    }

    public void Start() => StateChart.Start();

    public void Stop() => StateChart.Stop();

    public void Trigger(IStateChartEvent stateChartEvent) => StateChart.Trigger(stateChartEvent);

    public void TriggerDelayed(IStateChartEvent stateChartEvent) => TickProvider.TriggerDelayed(() => Trigger(stateChartEvent));
}
