namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>A chart that can be run. All its work happens inside these calls, so the chart is at rest when they return.</summary>
public interface IStateChart
{
    /// <summary>Raised before the entry actions of a state.</summary>
    event EventHandler<VertexId> StateEntryEvent;

    /// <summary>Raised before the exit actions of a state.</summary>
    event EventHandler<VertexId> StateExitEvent;

    event EventHandler<StateChartEventArgs> FinishEvent;
    event EventHandler<StateChartEventArgs> StopEvent;
    event EventHandler<StateChartEventArgs> TerminateEvent;

    /// <summary>Raised with the activity of a state that was left before the activity had completed.</summary>
    event Action<IStateChartDoActivity> OnDoActivityAborted;

    /// <summary>A setting for the chart's owner. The chart itself doesn't log.</summary>
    int LogLevel { get; set; }

    /// <inheritdoc cref="LogLevel"/>
    string? LogCategory { get; set; }

    /// <summary>Starts the chart at its initial vertex, even after it has ended. It does nothing while the chart is running.</summary>
    void Start();

    /// <summary>Sends an event to the active states. It does nothing if the event is null or the chart isn't running.</summary>
    /// <exception cref="InvalidOperationException">The chart is still processing another trigger.</exception>
    void Trigger(IStateChartEvent? stateChartEvent);

    /// <summary>Ends the chart at once, without exit actions.</summary>
    void Stop();

    IStateChartHandler Handler { get; }
}

public interface IStateChartHandler
{
    bool Started { get; }

    /// <summary>Whether the chart is running its own actions or conditions. It accepts no events meanwhile.</summary>
    bool IsInStep { get; }

    /// <summary>Names the active states that can react to an event.</summary>
    string GetTriggerableStatesAsString();
}
