/*
 * Selects the rules for a vertex, such as recording sources for Fork and Join.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

internal enum VertexType : byte
{
    State,
    Initial,
    Final,
    DeepHistory,
    ShallowHistory,
    Terminate,
    Choice,
    Fork,
    Join,
    Junction,
}
