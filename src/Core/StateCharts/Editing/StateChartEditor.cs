/*
 * Creates the vertices of one level of a chart and returns an editor for each. All levels write to
 * the same edit data, and differ only in the parent and nesting name they put on their vertices.
 * Nesting a state makes another such editor with that state as its parent.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

/// <summary>Describes the top level of a chart, or the sub-chart of the state <paramref name="parent"/>.</summary>
internal sealed class StateChartEditor(StateChart chart, VertexId parent, string? nestingName) : IStateChartEditor
{
    public StateChart Chart => chart;
    IStateChart IStateChartEditor.StateChart => chart;
    public StateChartEditData Data => chart.EditData;

    public IStateChartStateEditor State(string? name) => new State(this, AddVertex(VertexType.State, name));
    /// <summary>
    /// Final and Terminate return a FinalVertex, which throws when asked for a transition.
    /// </summary>
    public IStateChartVertexEditor Final(string? name) => new FinalVertex(this, AddVertex(VertexType.Final, name));
    public IStateChartVertexEditor Junction(string? name) => new Vertex(this, AddVertex(VertexType.Junction, name));
    public IStateChartVertexEditor Fork(string? name) => new Vertex(this, AddVertex(VertexType.Fork, name));
    public IStateChartVertexEditor Join(string? name) => new Vertex(this, AddVertex(VertexType.Join, name));
    public IStateChartVertexEditor Choice(string? name) => new Vertex(this, AddVertex(VertexType.Choice, name));
    public IStateChartVertexEditor Terminate(string? name) => new FinalVertex(this, AddVertex(VertexType.Terminate, name));
    public IStateChartVertexEditor ShallowHistory(string? name) => new Vertex(this, AddVertex(VertexType.ShallowHistory, name));
    public IStateChartVertexEditor DeepHistory(string? name) => new Vertex(this, AddVertex(VertexType.DeepHistory, name));

    /// <summary>
    /// Records where the level starts: on the parent's record for a sub-chart, or as MainInitial at
    /// the top level.
    /// </summary>
    public IStateChartVertexEditor Initial(string? name)
    {
        // The vertex must be added before Data[parent] is used, because adding can move the
        // records that it refers to.
        var initial = AddVertex(VertexType.Initial, name);
        if (parent.IsValid) Data[parent].InitialState = initial;
        else if (Data.MainInitial.IsValid) throw new InvalidOperationException("Duplicated inital vertex");
        else Data.MainInitial = initial;
        return new Vertex(this, initial);
    }

    public void OnAbort(StateChartAction onAbort)
    {
        // The top level has no state around it that could be left, so the call has no effect
        // there.
        if (parent.IsValid) Data[parent].OnChildAbort = onAbort;
    }

    private VertexId AddVertex(VertexType type, string? name)
    {
        // These vertices are never active, so they are never left together with the state around them.
        var standsAlone = type is VertexType.DeepHistory or VertexType.Terminate;
        // Without a parent, the vertex is also missing from the children of the surrounding state,
        // as only a valid parent gets a child entry.
        return Data.AddVertex(new VertexRecord(type, standsAlone ? VertexId.Invalid : parent, name, nestingName));
    }
}
