/*
 * Gathers the description of one vertex in a single object, with separate lists for its relations
 * and its actions.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Data;

namespace Com.Tarvosk.Core.Frontend.StateChart.Editing;

/// <summary>
/// Type, parent and names are fixed at construction, while the initial state and the abort action
/// can be set later.
/// </summary>
internal sealed class VertexDraft(VertexType type, VertexId parent, string? name, string? nestingName)
{
    public VertexType Type => type;
    public VertexId Parent => parent;
    public string? Name => name;
    public string? NestingName => nestingName;

    /// <summary>
    /// Stays invalid until set, which tells a vertex without a sub-chart start from one that starts
    /// at vertex 0.
    /// </summary>
    public VertexId InitialState { get; set; } = VertexId.Invalid;
    public StateChartAction? OnChildAbort { get; set; }

    public List<VertexId> Children { get; } = [];
    public List<TransitionId> Transitions { get; } = [];

    /// <summary>Where the transitions to this vertex come from.</summary>
    public List<VertexId> Sources { get; } = [];

    public List<StateChartAction> EntryActions { get; } = [];
    public List<StateChartDoActivityDelegate> DoActivities { get; } = [];
    public List<StateChartAction> ExitActions { get; } = [];
}
