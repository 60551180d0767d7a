namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

/// <summary>Nothing follows a final vertex or the end of the chart.</summary>
internal sealed class FinalVertex(StateChartEditor editor, VertexId id) : Vertex(editor, id)
{
    public override IStateChartTransitionEditor Transition() => throw new InvalidOperationException("Error, can't have transition");
}
