using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

/// <summary>The chart while it is being described.</summary>
internal sealed class StateChartEditData
{
    // Ids have 16 bits, and the highest number stands for "none".
    private const int MaximumCount = ushort.MaxValue;

    private readonly List<VertexDraft> _vertices = [];
    private readonly List<Transition> _transitions = [];

    public VertexId MainInitial { get; set; } = VertexId.Invalid;

    public VertexDraft this[VertexId vertex] => _vertices[vertex.Id];

    public VertexId AddVertex(VertexDraft vertex)
    {
        CheckCount(_vertices.Count + 1, "vertices");
        var id = new VertexId(_vertices.Count);
        _vertices.Add(vertex);
        if (vertex.Parent.IsValid) this[vertex.Parent].Children.Add(id);
        return id;
    }

    public Transition AddTransition(VertexId source)
    {
        CheckCount(_transitions.Count + 1, "transitions");
        var transition = new Transition(this, source);
        this[source].Transitions.Add(new TransitionId(_transitions.Count));
        _transitions.Add(transition);
        return transition;
    }

    public StateChartConfig ToRuntimeData(string name)
    {
        List<TransitionId> outgoing = [];
        List<VertexId> syncStates = [];
        List<StateChartAction> actions = [];
        List<StateChartDoActivityDelegate> activities = [];
        List<IStateChartEvent> events = [];
        List<StateChartConditionDelegate> conditions = [];
        List<StateChartEffectDelegate> effects = [];

        var vertices = _vertices.ConvertAll(vertex => new VertexRecord
        {
            VertexType = vertex.Type,
            InitialState = vertex.InitialState,
            Parent = vertex.Parent,
            DefaultHistory = GetDefaultHistory(vertex),
            ChildrenCount = (ushort)vertex.Children.Count,
            Transitions = Share(vertex.Transitions, outgoing),
            SyncStates = Share(GetSyncStates(vertex), syncStates),
            EntryActions = Share(vertex.EntryActions, actions),
            DoActivities = Share(vertex.DoActivities, activities),
            ExitActions = Share(vertex.ExitActions, actions),
            Descendants = GetDescendants(vertex),
            OnChildAbort = vertex.OnChildAbort,
            Name = vertex.Name,
            NestingName = vertex.NestingName,
        });
        var transitions = _transitions.ConvertAll(transition => new TransitionRecord
        {
            TargetVertex = transition.TargetVertex,
            Events = Share(transition.Events is [] ? [StateChartCompletionTrigger.CompletionTrigger] : transition.Events, events),
            Conditions = Share(transition.Conditions, conditions),
            Effects = Share(transition.Effects, effects),
        });

        return new StateChartConfig
        {
            Name = name,
            MainInitial = MainInitial,
            Vertices = [.. vertices],
            Transitions = [.. transitions],
            OutgoingTransitions = [.. outgoing],
            SyncStates = [.. syncStates],
            Actions = [.. actions],
            DoActivities = [.. activities],
            Events = [.. events],
            Conditions = [.. conditions],
            Effects = [.. effects],
        };
    }

    private static SharedList Share<T>(List<T> items, List<T> shared)
    {
        CheckCount(shared.Count + items.Count, "actions, conditions or events");
        var start = (ushort)shared.Count;
        shared.AddRange(items);
        return new SharedList(start, (ushort)items.Count);
    }

    private VertexId GetDefaultHistory(VertexDraft vertex) =>
        vertex is { Type: VertexType.ShallowHistory, Transitions: [.., var last] } ? _transitions[last.Id].TargetVertex : VertexId.Invalid;

    private static List<VertexId> GetSyncStates(VertexDraft vertex)
    {
        if (vertex.Type is not (VertexType.Fork or VertexType.Join)) return [];
        if (vertex.Sources is []) throw new InvalidOperationException($"No transition leads to the {vertex.Type} '{vertex.Name}'");
        return vertex.Sources;
    }

    private VertexId[] GetDescendants(VertexDraft vertex)
    {
        List<VertexId> descendants = [.. vertex.Children];
        var unvisited = new Stack<VertexId>(vertex.Children);
        while (unvisited.TryPop(out var next))
        {
            foreach (var child in this[next].Children)
            {
                unvisited.Push(child);
                descendants.Add(child);
            }
        }
        return [.. descendants];
    }

    private static void CheckCount(int count, string items)
    {
        if (count > MaximumCount) throw new InvalidOperationException($"A state chart holds at most {MaximumCount} {items}");
    }
}
