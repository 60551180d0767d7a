namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>The immutable description of a chart. The vertices of all levels lie in one table; nesting only sets their parent.</summary>
internal sealed class StateChartConfig
{
    public required string Name { get; init; }
    public required VertexId MainInitial { get; init; }

    public required VertexRecord[] Vertices { private get; init; }
    public required TransitionRecord[] Transitions { private get; init; }

    public required TransitionId[] OutgoingTransitions { private get; init; }
    public required VertexId[] SyncStates { private get; init; }
    public required StateChartAction[] Actions { private get; init; }
    public required StateChartDoActivityDelegate[] DoActivities { private get; init; }
    public required IStateChartEvent[] Events { private get; init; }
    public required StateChartConditionDelegate[] Conditions { private get; init; }
    public required StateChartEffectDelegate[] Effects { private get; init; }

    public int VertexCount => Vertices.Length;

    public VertexType GetVertexType(VertexId vertex) => Vertices[vertex.Id].VertexType;
    public VertexId GetInitialState(VertexId vertex) => Vertices[vertex.Id].InitialState;
    public VertexId GetParent(VertexId vertex) => Vertices[vertex.Id].Parent;
    public VertexId GetDefaultHistory(VertexId vertex) => Vertices[vertex.Id].DefaultHistory;
    public StateChartAction? GetOnChildAbort(VertexId vertex) => Vertices[vertex.Id].OnChildAbort;

    public ReadOnlySpan<TransitionId> GetTransitions(VertexId vertex) => Vertices[vertex.Id].Transitions.In(OutgoingTransitions);
    public ReadOnlySpan<VertexId> GetSyncStates(VertexId vertex) => Vertices[vertex.Id].SyncStates.In(SyncStates);
    public ReadOnlySpan<StateChartAction> GetEntryActions(VertexId vertex) => Vertices[vertex.Id].EntryActions.In(Actions);
    public ReadOnlySpan<StateChartAction> GetExitActions(VertexId vertex) => Vertices[vertex.Id].ExitActions.In(Actions);
    public ReadOnlySpan<StateChartDoActivityDelegate> GetDoActivities(VertexId vertex) => Vertices[vertex.Id].DoActivities.In(DoActivities);

    public ReadOnlySpan<VertexId> GetChildren(VertexId vertex) => GetDescendants(vertex)[..Vertices[vertex.Id].ChildrenCount];

    /// <summary>Every vertex comes after the one that contains it.</summary>
    public ReadOnlySpan<VertexId> GetDescendants(VertexId vertex) => Vertices[vertex.Id].Descendants;

    public VertexId GetTargetVertex(TransitionId transition) => Transitions[transition.Id].TargetVertex;

    public ReadOnlySpan<IStateChartEvent> GetEvents(TransitionId transition) => Transitions[transition.Id].Events.In(Events);
    public ReadOnlySpan<StateChartConditionDelegate> GetConditions(TransitionId transition) => Transitions[transition.Id].Conditions.In(Conditions);
    public ReadOnlySpan<StateChartEffectDelegate> GetEffects(TransitionId transition) => Transitions[transition.Id].Effects.In(Effects);

    public bool ContainsTransitionEvent(TransitionId transition, IStateChartEvent stateChartEvent)
    {
        foreach (var candidate in GetEvents(transition))
        {
            if (ReferenceEquals(candidate, stateChartEvent)) return true;
        }
        return false;
    }

    public bool ContainsAncestor(VertexId vertex, VertexId ancestor)
    {
        for (var parent = GetParent(vertex); parent.IsValid; parent = GetParent(parent))
        {
            if (parent == ancestor) return true;
        }
        return false;
    }

    /// <summary>The vertex for people: the chart, who described the sub-chart, and the vertex's own name.</summary>
    public string GetLabel(VertexId vertex)
    {
        var record = Vertices[vertex.Id];
        string?[] parts = [Name, record.NestingName, record.Name ?? $"Vertex_{vertex.Id}"];
        return string.Join('~', parts.Where(part => !string.IsNullOrEmpty(part)));
    }
}
