/*
 * Ties a vertex id to its level's editor and adds transitions that start there without an event.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

internal class Vertex(StateChartEditor editor, VertexId id) : IStateChartVertexEditor
{
    public VertexId VertexId => id;

    protected StateChartEditor Editor => editor;

    public virtual IStateChartTransitionEditor Transition() => Editor.Data.AddTransition(id);
}
