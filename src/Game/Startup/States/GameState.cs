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
