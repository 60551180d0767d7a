namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Makes charts and the events that they react to.</summary>
public static class StateChartFactory
{
    /// <summary>For tools that follow every chart; the game sets none of these hooks.</summary>
    public static Action<StateChartEditDelegate>? OnBeforeCreateStateChart { get; set; }

    /// <inheritdoc cref="OnBeforeCreateStateChart"/>
    public static Action<IStateChart>? OnStateChartCreated { get; set; }

    /// <summary>Told of the nameless events only.</summary>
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
