namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Creates charts and the events that they react to.</summary>
public static class StateChartFactory
{
    /// <summary>A hook for tools that follow every chart. The game sets none of these hooks.</summary>
    public static Action<StateChartEditDelegate>? OnBeforeCreateStateChart { get; set; }

    /// <inheritdoc cref="OnBeforeCreateStateChart"/>
    public static Action<IStateChart>? OnStateChartCreated { get; set; }

    /// <summary>Called for events without a name only.</summary>
    public static Action<IStateChartEvent>? OnStateChartEventCreated { get; set; }

    /// <summary>Builds a chart that is ready to start.</summary>
    public static IStateChart Create(StateChartEditDelegate definition)
    {
        OnBeforeCreateStateChart?.Invoke(definition);
        var stateChart = new StateChart(definition);
        OnStateChartCreated?.Invoke(stateChart);
        return stateChart;
    }

    public static IStateChartEvent CreateEvent(string name) => new StateChartEvent(name);

    public static IStateChartEvent CreateEvent()
    {
        var stateChartEvent = new StateChartEvent(null);
        OnStateChartEventCreated?.Invoke(stateChartEvent);
        return stateChartEvent;
    }
}
