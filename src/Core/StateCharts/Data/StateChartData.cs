namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>One run of a chart.</summary>
internal sealed class StateChartData
{
    private readonly InnerStates[] _innerStates;
    private readonly VertexId[] _history;
    private readonly VertexId[] _currentSync;
    private readonly Dictionary<VertexId, DoActivity> _doActivities = [];

    public StateChartData(StateChartConfig config)
    {
        Config = config;
        var vertexCount = config.VertexCount;
        _innerStates = new InnerStates[vertexCount];
        _history = new VertexId[vertexCount];
        _currentSync = new VertexId[vertexCount];
        Array.Fill(_history, VertexId.Invalid);
        Array.Fill(_currentSync, VertexId.Invalid);
    }

    public StateChartConfig Config { get; }

    public event Action<VertexId>? ActivityCompleted;
    public event Action<IStateChartDoActivity>? ActivityAborted;

    public bool Started { get; set; }
    public bool Terminated { get; set; }
    public bool Finished { get; set; }

    /// <summary>Whether the end of the chart has been announced.</summary>
    public bool Ended { get; set; }

    /// <summary>The value of <see cref="StateChartStep.CompletionDone"/> at the end of the last step.</summary>
    public bool CompletionDone { get; private set; }

    public IStateChartEvent? CurrentlyRunningTrigger { get; set; }

    /// <summary>The active vertices, in the order in which they were entered.</summary>
    public List<VertexId> CurrentlyActiveVertexes { get; } = [];

    /// <summary>The innermost running step, or an empty one if none is running.</summary>
    public StateChartStep CurrentStep { get; private set; } = new(null);

    public StateChartStep BeginStep()
    {
        CurrentStep = CurrentStep.Inner;
        CurrentStep.Clear();
        return CurrentStep;
    }

    public void EndStep()
    {
        CompletionDone = CurrentStep.CompletionDone;
        CurrentStep = CurrentStep.Outer!;
    }

    public InnerStates GetInnerState(VertexId vertex) => _innerStates[vertex.Id];

    public void SetInnerState(VertexId vertex, InnerStates state)
    {
        var previous = _innerStates[vertex.Id];
        _innerStates[vertex.Id] = state;
        if (state == InnerStates.Inactive) CurrentlyActiveVertexes.Remove(vertex);
        else if (previous == InnerStates.Inactive) CurrentlyActiveVertexes.Add(vertex);
    }

    /// <summary>The sub-state of <paramref name="state"/> that was entered last.</summary>
    public VertexId GetHistory(VertexId state) => _history[state.Id];
    public void SetHistory(VertexId state, VertexId subState) => _history[state.Id] = subState;

    /// <summary>The fork or join at which <paramref name="state"/> is waiting.</summary>
    public VertexId GetCurrentSync(VertexId state) => _currentSync[state.Id];
    public void SetCurrentSync(VertexId state, VertexId sync) => _currentSync[state.Id] = sync;

    public DoActivity? GetDoActivity(VertexId state) => _doActivities.GetValueOrDefault(state);
    public void SetDoActivity(VertexId state, DoActivity activity) => _doActivities[state] = activity;
    public DoActivity? RemoveDoActivity(VertexId state) => _doActivities.Remove(state, out var activity) ? activity : null;

    public void OnActivityCompleted(VertexId state) => ActivityCompleted?.Invoke(state);
    public void OnActivityAborted(DoActivity activity) => ActivityAborted?.Invoke(activity);
}
