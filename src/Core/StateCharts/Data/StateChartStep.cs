namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>
/// What one processing step still has to do. An action can start another step inside the running one, which has its own lists.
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

    /// <summary>Whether a completion transition was taken or an activity has completed, so that the chart may be able to move on.</summary>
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
