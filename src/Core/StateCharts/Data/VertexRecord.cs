/*
 * Holds a vertex's single values; a stored record is changed in place through a reference.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

internal record struct VertexRecord(VertexType VertexType, VertexId Parent, string? Name, string? NestingName)
{
    public VertexId InitialState { get; set; } = VertexId.Invalid;
    public StateChartAction? OnChildAbort { get; set; }
}
