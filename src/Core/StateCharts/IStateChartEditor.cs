namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Describes one level of a chart: its vertices, from which the transitions start.</summary>
/// <remarks>Names are for people: they show up in diagnostics and need not be unique.</remarks>
public interface IStateChartEditor
{
    /// <summary>A vertex in which the chart rests until an event arrives or its activities have completed.</summary>
    IStateChartStateEditor State(string? name = null);

    /// <summary>The vertex at which the level begins.</summary>
    IStateChartVertexEditor Initial(string? name = null);

    /// <summary>A vertex that completes the state around it. At the top level, it ends the chart.</summary>
    IStateChartVertexEditor Final(string? name = null);

    /// <summary>A vertex that behaves like <see cref="Choice"/>.</summary>
    IStateChartVertexEditor Junction(string? name = null);

    /// <summary>A vertex that enters all of its targets at once.</summary>
    IStateChartVertexEditor Fork(string? name = null);

    /// <summary>A vertex that waits until every state with a transition to it has taken that transition.</summary>
    IStateChartVertexEditor Join(string? name = null);

    /// <summary>
    /// A vertex that takes the first of its transitions, in the order of definition, whose conditions hold. There must always be one.
    /// </summary>
    IStateChartVertexEditor Choice(string? name = null);

    /// <summary>A vertex that ends the whole chart at once, without exit actions.</summary>
    IStateChartVertexEditor Terminate(string? name = null);

    /// <summary>
    /// A vertex that returns to the state of this level that was entered last, or goes to its own target if there is none.
    /// </summary>
    IStateChartVertexEditor ShallowHistory(string? name = null);

    /// <summary>A vertex that can be described but not entered.</summary>
    IStateChartVertexEditor DeepHistory(string? name = null);

    /// <summary>Adds an action that runs when an event makes the state around this level leave while the level is still running.</summary>
    void OnAbort(StateChartAction onAbort);

    /// <summary>The chart that is being described, for actions that send it events later.</summary>
    IStateChart StateChart { get; }
}
