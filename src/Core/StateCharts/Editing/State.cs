namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

internal sealed class State(StateChartEditor editor, VertexId id) : Vertex(editor, id), IStateChartStateEditor
{
    private StateChartEditor? _nestedEditor;

    public IStateChart StateChart => Editor.Chart;
    public IStateChartEditor StateChartEditor => Editor;

    private VertexDraft Draft => Editor.Data[VertexId];

    public IStateChartTransitionEditor Event(IStateChartEvent stateChartEvent) => Events(stateChartEvent);

    public IStateChartTransitionEditor Events(params IReadOnlyList<IStateChartEvent> stateChartEvents) =>
        Editor.Data.AddTransition(VertexId).OnEvents(stateChartEvents);

    public void Entry(StateChartAction action) => Draft.EntryActions.Add(action);
    public void Do(StateChartDoActivityDelegate activity) => Draft.DoActivities.Add(activity);
    public void Exit(StateChartAction action) => Draft.ExitActions.Add(action);

    public IStateChartEditor Nest(string nestingName) =>
        _nestedEditor ??= new StateChartEditor(Editor.Chart, VertexId, Path.GetFileNameWithoutExtension(nestingName));
}
