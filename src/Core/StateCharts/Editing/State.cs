/*
 * Turns the calls that describe a state into entries of the chart's shared edit data, keyed by the
 * state's id.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

internal sealed class State(StateChartEditor editor, VertexId id) : Vertex(editor, id), IStateChartStateEditor
{
    private StateChartEditor? _nestedEditor;

    public IStateChart StateChart => Editor.Chart;
    public IStateChartEditor StateChartEditor => Editor;

    public IStateChartTransitionEditor Event(IStateChartEvent stateChartEvent) =>
        Editor.Data.AddTransition(VertexId).OnEvent(stateChartEvent);

    /// <summary>
    /// All events go to one transition, so any of them can trigger it. An empty list leaves it
    /// waiting for completion.
    /// </summary>
    public IStateChartTransitionEditor Events(params IReadOnlyList<IStateChartEvent> stateChartEvents)
    {
        var transition = Editor.Data.AddTransition(VertexId);
        foreach (var stateChartEvent in stateChartEvents) transition.OnEvent(stateChartEvent);
        return transition;
    }

    public void Entry(StateChartAction action) => Editor.Data.EntryActions.Add(VertexId.Id, action);
    public void Do(StateChartDoActivityDelegate activity) => Editor.Data.DoActivities.Add(VertexId.Id, activity);
    public void Exit(StateChartAction action) => Editor.Data.ExitActions.Add(VertexId.Id, action);

    /// <summary>
    /// Only the first call's name counts, since later calls return the editor made then. The path
    /// charts/Lock.cs becomes Lock.
    /// </summary>
    public IStateChartEditor Nest(string nestingName) =>
        _nestedEditor ??= new StateChartEditor(Editor.Chart, VertexId, Path.GetFileNameWithoutExtension(nestingName));
}
