namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>A chart that can be run. Everything happens inside the calls: when they return, the chart is at rest.</summary>
public interface IStateChart
{
    /// <summary>Raised before the entry actions of a state.</summary>
    event EventHandler<VertexId> StateEntryEvent;

    /// <summary>Raised before the exit actions of a state.</summary>
    event EventHandler<VertexId> StateExitEvent;

    event EventHandler<StateChartEventArgs> FinishEvent;
    event EventHandler<StateChartEventArgs> StopEvent;
    event EventHandler<StateChartEventArgs> TerminateEvent;

    /// <summary>Raised with the activity of a state that was left before its work was done.</summary>
    event Action<IStateChartDoActivity> OnDoActivityAborted;

    /// <summary>For the chart's owner; the chart itself doesn't log.</summary>
    int LogLevel { get; set; }

    /// <inheritdoc cref="LogLevel"/>
    string? LogCategory { get; set; }

    /// <summary>Runs the chart from its initial vertex, also after it has ended. Does nothing while it runs.</summary>
    void Start();

    /// <summary>Offers the event to the active states. Does nothing for a missing event or a chart that doesn't run.</summary>
    /// <exception cref="InvalidOperationException">The chart is still processing another trigger.</exception>
    void Trigger(IStateChartEvent? stateChartEvent);

    /// <summary>Ends the chart where it stands, without exit actions.</summary>
    void Stop();

    IStateChartHandler Handler { get; }
}

public interface IStateChartHandler
{
    bool Started { get; }

    /// <summary>True within the chart's own actions and guards, where it takes no trigger.</summary>
    bool IsInStep { get; }

    /// <summary>Names the active states that can react to an event.</summary>
    string GetTriggerableStatesAsString();
}

public sealed class StateChartEventArgs(IStateChart target) : EventArgs
{
    public IStateChart Target { get; } = target;
}
