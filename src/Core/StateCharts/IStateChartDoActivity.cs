namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>The running work of a state, shared by all of the state's activities.</summary>
public interface IStateChartDoActivity
{
    /// <summary>Reports one piece of work as completed. The last one completes the state.</summary>
    /// <returns>False when the work was already complete or its state has been left.</returns>
    bool Complete();

    /// <summary>Adds a piece of work, which needs its own call of <see cref="Complete"/>.</summary>
    /// <returns>The activity itself, or null when it is no longer running.</returns>
    IStateChartDoActivity? Split();
}
