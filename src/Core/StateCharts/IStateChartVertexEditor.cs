namespace Com.Tarvosk.Core.Frontend.StateChart;

public interface IStateChartVertexEditor
{
    /// <summary>Adds a transition that needs no event. A state takes it as soon as the state has completed.</summary>
    IStateChartTransitionEditor Transition();
}
