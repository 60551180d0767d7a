/*
 * Collects vertices, transitions and what belongs to them while a chart is described, then packs
 * them into a StateChartConfig. Ids are handed out in order of creation and equal the index in
 * _vertices or _targets, so entries are only appended. Connect fills in the targets later and
 * records the sources of forks and joins. ToRuntimeData copies everything into new arrays, so
 * later additions don't reach a config that is already built.
 */
using System.Runtime.InteropServices;
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

/// <summary>The chart while it is being described.</summary>
internal sealed class StateChartEditData
{
    // Ids have 16 bits, and the highest number stands for "none".
    private const int MaximumCount = ushort.MaxValue;

    private readonly List<VertexRecord> _vertices = [];
    /// <summary>
    /// Gets one entry per transition, invalid until Connect sets it, so its count is also the
    /// number of transitions.
    /// </summary>
    private readonly List<VertexId> _targets = [];
    private readonly SharedListsDraft<VertexId> _children = new();
    private readonly SharedListsDraft<TransitionId> _transitions = new();
    private readonly SharedListsDraft<VertexId> _syncStates = new();

    public VertexId MainInitial { get; set; } = VertexId.Invalid;

    public SharedListsDraft<StateChartAction> EntryActions { get; } = new();
    public SharedListsDraft<StateChartDoActivityDelegate> DoActivities { get; } = new();
    public SharedListsDraft<StateChartAction> ExitActions { get; } = new();

    public SharedListsDraft<IStateChartEvent> Events { get; } = new();
    public SharedListsDraft<StateChartConditionDelegate> Conditions { get; } = new();
    public SharedListsDraft<StateChartEffectDelegate> Effects { get; } = new();

    /// <summary>
    /// Returns a reference into the list's storage, so a record can be changed in place. Adding a
    /// vertex can move that storage, so don't keep the reference across AddVertex.
    /// </summary>
    public ref VertexRecord this[VertexId vertex] => ref CollectionsMarshal.AsSpan(_vertices)[vertex.Id];

    /// <summary>
    /// Callers pass the count as it will be after adding. A count of 65535 still passes: the
    /// highest id is then 65534, and 65535 stays free for "none".
    /// </summary>
    public static void CheckCount(int count, string items)
    {
        if (count > MaximumCount) throw new InvalidOperationException($"A state chart holds at most {MaximumCount} {items}");
    }

    public VertexId AddVertex(VertexRecord vertex)
    {
        CheckCount(_vertices.Count + 1, "vertices");
        var id = new VertexId(_vertices.Count);
        _vertices.Add(vertex);
        if (vertex.Parent.IsValid) _children.Add(vertex.Parent.Id, id);
        return id;
    }

    public Transition AddTransition(VertexId source)
    {
        CheckCount(_targets.Count + 1, "transitions");
        var id = new TransitionId(_targets.Count);
        _targets.Add(VertexId.Invalid);
        _transitions.Add(source.Id, id);
        return new Transition(this, id, source);
    }

    public void Connect(VertexId source, TransitionId transition, VertexId target)
    {
        _targets[transition.Id] = target;
        if (IsSync(this[target])) _syncStates.Add(target.Id, source);
    }

    public StateChartConfig ToRuntimeData(string name)
    {
        var syncStates = _syncStates.Build(_vertices.Count);
        for (var id = 0; id < _vertices.Count; id++)
        {
            // Only forks and joins must have a source; vertices of other types may stay
            // unconnected.
            if (IsSync(_vertices[id]) && syncStates.Of(id).IsEmpty)
                throw new InvalidOperationException($"No transition leads to the {_vertices[id].VertexType} '{_vertices[id].Name}'");
        }

        // Each list needs the count of its own kind of owner, vertices or transitions, because
        // SharedLists also reads the start that follows the owner's.
        return new StateChartConfig
        {
            Name = name,
            MainInitial = MainInitial,
            Vertices = [.. _vertices],
            Children = _children.Build(_vertices.Count),
            Transitions = _transitions.Build(_vertices.Count),
            SyncStates = syncStates,
            EntryActions = EntryActions.Build(_vertices.Count),
            DoActivities = DoActivities.Build(_vertices.Count),
            ExitActions = ExitActions.Build(_vertices.Count),
            Targets = [.. _targets],
            Events = Events.Build(_targets.Count),
            Conditions = Conditions.Build(_targets.Count),
            Effects = Effects.Build(_targets.Count),
        };
    }

    private static bool IsSync(in VertexRecord vertex) => vertex.VertexType is VertexType.Fork or VertexType.Join;
}
