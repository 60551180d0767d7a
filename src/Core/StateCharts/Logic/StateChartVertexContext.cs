/*
 * Pairs a vertex number with the data of one run, so that the shared handlers can work on it. It
 * caches nothing: InnerState reads the data at each access, so contexts of the same vertex see
 * each other's changes.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Logic;

/// <summary>A vertex of a running chart.</summary>
internal readonly struct StateChartVertexContext(VertexId subject, StateChartData data)
{
    public VertexId Subject => subject;
    public StateChartData Data => data;
    public StateChartConfig Config => data.Config;

    public VertexHandler Handler => VertexProcessor.GetVertexHandler(Config.GetVertexType(subject));
    public InnerStates InnerState => data.GetInnerState(subject);

    public StateChartVertexContext Of(VertexId vertex) => new(vertex, data);

    public void Set(InnerStates state) => data.SetInnerState(subject, state);
}
