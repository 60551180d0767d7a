/*
 * Answers read-only queries about one finished chart, with vertex and transition ids serving as
 * indexes into shared tables. The tables are set at construction and are private to read, so
 * callers go through the getters. A vertex leads to its outgoing transitions, and a transition
 * leads on to its events, conditions, effects and target. Parent links lead from a nested vertex
 * up to the top level, where the parent is invalid.
 */
namespace Com.Tarvosk.Core.Frontend.StateChart.Data;

/// <summary>The immutable description of a chart. One table holds the vertices of all levels; nesting only sets their parent.</summary>
internal sealed class StateChartConfig
{
    /// <summary>
    /// Shared by the transitions that list no events, so GetEvents can return a span without
    /// allocating.
    /// </summary>
    private static readonly IStateChartEvent[] OnCompletion = [StateChartCompletionTrigger.CompletionTrigger];

    public required string Name { get; init; }
    public required VertexId MainInitial { get; init; }

    public required VertexRecord[] Vertices { private get; init; }
    public required SharedLists<VertexId> Children { private get; init; }
    public required SharedLists<TransitionId> Transitions { private get; init; }
    public required SharedLists<VertexId> SyncStates { private get; init; }
    public required SharedLists<StateChartAction> EntryActions { private get; init; }
    public required SharedLists<StateChartDoActivityDelegate> DoActivities { private get; init; }
    public required SharedLists<StateChartAction> ExitActions { private get; init; }

    /// <summary>
    /// Indexed by transition id. A transition without a target holds VertexId.Invalid here.
    /// </summary>
    public required VertexId[] Targets { private get; init; }
    public required SharedLists<IStateChartEvent> Events { private get; init; }
    public required SharedLists<StateChartConditionDelegate> Conditions { private get; init; }
    public required SharedLists<StateChartEffectDelegate> Effects { private get; init; }

    public int VertexCount => Vertices.Length;

    public VertexType GetVertexType(VertexId vertex) => Vertices[vertex.Id].VertexType;
    public VertexId GetInitialState(VertexId vertex) => Vertices[vertex.Id].InitialState;
    public VertexId GetParent(VertexId vertex) => Vertices[vertex.Id].Parent;
    public StateChartAction? GetOnChildAbort(VertexId vertex) => Vertices[vertex.Id].OnChildAbort;

    /// <summary>
    /// The target of the last transition defined on a shallow history: with transitions to A and
    /// then B, the result is B. Other vertex types, and a history without transitions, give
    /// VertexId.Invalid.
    /// </summary>
    public VertexId GetDefaultHistory(VertexId vertex) =>
        GetVertexType(vertex) == VertexType.ShallowHistory && GetTransitions(vertex) is [.., var last]
            ? GetTargetVertex(last)
            : VertexId.Invalid;

    public ReadOnlySpan<VertexId> GetChildren(VertexId vertex) => Children.Of(vertex.Id);
    public ReadOnlySpan<TransitionId> GetTransitions(VertexId vertex) => Transitions.Of(vertex.Id);
    public ReadOnlySpan<VertexId> GetSyncStates(VertexId vertex) => SyncStates.Of(vertex.Id);
    public ReadOnlySpan<StateChartAction> GetEntryActions(VertexId vertex) => EntryActions.Of(vertex.Id);
    public ReadOnlySpan<StateChartAction> GetExitActions(VertexId vertex) => ExitActions.Of(vertex.Id);
    public ReadOnlySpan<StateChartDoActivityDelegate> GetDoActivities(VertexId vertex) => DoActivities.Of(vertex.Id);

    public VertexId GetTargetVertex(TransitionId transition) => Targets[transition.Id];

    /// <summary>
    /// The result is never empty: a transition defined without events waits for the completion
    /// trigger instead.
    /// </summary>
    public ReadOnlySpan<IStateChartEvent> GetEvents(TransitionId transition) =>
        Events.Of(transition.Id) is { IsEmpty: false } events ? events : OnCompletion;

    public ReadOnlySpan<StateChartConditionDelegate> GetConditions(TransitionId transition) => Conditions.Of(transition.Id);
    public ReadOnlySpan<StateChartEffectDelegate> GetEffects(TransitionId transition) => Effects.Of(transition.Id);

    /// <summary>
    /// Compares by reference, so another event with the same name doesn't match. A transition
    /// without events matches only the completion trigger.
    /// </summary>
    public bool ContainsTransitionEvent(TransitionId transition, IStateChartEvent stateChartEvent)
    {
        foreach (var candidate in GetEvents(transition))
        {
            if (ReferenceEquals(candidate, stateChartEvent)) return true;
        }
        return false;
    }

    /// <summary>
    /// The climb starts at the parent, so a vertex doesn't count as its own ancestor. If C lies in
    /// B and B lies in A, asking for A above C compares B first, then finds A.
    /// </summary>
    public bool ContainsAncestor(VertexId vertex, VertexId ancestor)
    {
        for (var parent = GetParent(vertex); parent.IsValid; parent = GetParent(parent))
        {
            if (parent == ancestor) return true;
        }
        return false;
    }

    /// <summary>A readable name for the vertex: the chart, the file that described the sub-chart, and the vertex's own name.</summary>
    public string GetLabel(VertexId vertex)
    {
        var record = Vertices[vertex.Id];
        // Chart Door, nesting name Lock and an unnamed vertex 7 give Door~Lock~Vertex_7. Null or
        // empty parts are dropped, so at the top level it is Door~Vertex_7.
        string?[] parts = [Name, record.NestingName, record.Name ?? $"Vertex_{vertex.Id}"];
        return string.Join('~', parts.Where(part => !string.IsNullOrEmpty(part)));
    }
}
