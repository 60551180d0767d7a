namespace Pallmere.Game.Startup;

/// <summary>
/// One level of the game's chart. Other levels include it by passing <see cref="SetupStateChart"/> to one of their states.
/// </summary>
public abstract class GameState : ConfiguredAsset
{
    public abstract void SetupStateChart(IStateChartEditor editor);
}

/// <summary>Triggers events of the chart that contains the whole game.</summary>
public interface IGameStateMachine
{
    void Trigger(IStateChartEvent stateChartEvent);

    /// <summary>Triggers the event in the next late update.</summary>
    void TriggerDelayed(IStateChartEvent stateChartEvent);

    void Stop();
}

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
