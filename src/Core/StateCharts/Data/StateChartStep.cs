namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>
/// What one processing step has yet to do. An action can start another step inside the running one;
/// that step works on lists of its own.
/// </summary>
internal sealed class StateChartStep(StateChartStep? outer)
{
    private StateChartStep? _inner;

    public StateChartStep? Outer => outer;
    public StateChartStep Inner => _inner ??= new StateChartStep(this);

    public List<VertexId> VerticesToBeOffered { get; } = [];
    public List<TransitionId> TransitionEventEffectsToBePerformed { get; } = [];
    public List<VertexId> StatesToBeExited { get; } = [];
    public List<TransitionId> TransitionsToBePerformed { get; } = [];
    public List<VertexId> StatesToBeEntered { get; } = [];
    public List<VertexId> StatesToBeExecutedWithDoActivity { get; } = [];

    /// <summary>States whose activities were completed while the step was still starting activities.</summary>
    public List<VertexId> DoneStates { get; } = [];
    public bool CollectsDoneStates { get; set; }

    /// <summary>A completion transition was taken or work was completed, so the chart may move on.</summary>
    public bool CompletionDone { get; set; }

    public void Clear()
    {
        VerticesToBeOffered.Clear();
        TransitionEventEffectsToBePerformed.Clear();
        StatesToBeExited.Clear();
        TransitionsToBePerformed.Clear();
        StatesToBeEntered.Clear();
        StatesToBeExecutedWithDoActivity.Clear();
        DoneStates.Clear();
        CollectsDoneStates = false;
        CompletionDone = false;
    }
}
