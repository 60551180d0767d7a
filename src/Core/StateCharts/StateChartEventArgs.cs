/*
 * Passes the chart to subscribers of its finish, stop and terminate events.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart;

public sealed class StateChartEventArgs(IStateChart target) : EventArgs
{
    public IStateChart Target { get; } = target;
}
