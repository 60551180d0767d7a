using System.Runtime.CompilerServices;

namespace Com.Tarvosk.Core.Frontend.StateChart;

/// <summary>Describes one level of a chart: its vertices, from which the transitions start.</summary>
/// <remarks>Names are for people: they show up in diagnostics and need not be unique.</remarks>
public interface IStateChartEditor
{
    /// <summary>A place where the chart rests until an event arrives or its work is done.</summary>
    IStateChartStateEditor State(string? name = null);

    /// <summary>Where the level begins.</summary>
    IStateChartVertexEditor Initial(string? name = null);

    /// <summary>Completes the state around it; at the top level it finishes the chart.</summary>
    IStateChartVertexEditor Final(string? name = null);

    /// <summary>Behaves like <see cref="Choice"/>.</summary>
    IStateChartVertexEditor Junction(string? name = null);

    /// <summary>Enters all of its targets side by side.</summary>
    IStateChartVertexEditor Fork(string? name = null);

    /// <summary>Waits until every state with a transition to it has taken that transition.</summary>
    IStateChartVertexEditor Join(string? name = null);

    /// <summary>Takes the first of its transitions, in the order of definition, whose conditions hold. One of them must.</summary>
    IStateChartVertexEditor Choice(string? name = null);

    /// <summary>Ends the whole chart at once, without exit actions.</summary>
    IStateChartVertexEditor Terminate(string? name = null);

    /// <summary>Returns to the state of this level that was entered last, or to its own target when there is none.</summary>
    IStateChartVertexEditor ShallowHistory(string? name = null);

    /// <summary>Can be described but not entered.</summary>
    IStateChartVertexEditor DeepHistory(string? name = null);

    /// <summary>Runs when the state around this level takes an event's transition away while the level is still running.</summary>
    void OnAbort(StateChartAction onAbort);

    /// <summary>The chart being described, for actions that trigger its events later.</summary>
    IStateChart StateChart { get; }
}

public interface IStateChartVertexEditor
{
    /// <summary>A transition that is taken without an event: from a state, as soon as the state is done.</summary>
    IStateChartTransitionEditor Transition();
}

public interface IStateChartStateEditor : IStateChartVertexEditor
{
    /// <summary>A transition that waits for the event.</summary>
    IStateChartTransitionEditor Event(IStateChartEvent stateChartEvent);

    /// <summary>One transition that waits for any of the events.</summary>
    IStateChartTransitionEditor Events(params IReadOnlyList<IStateChartEvent> stateChartEvents);

    void Entry(StateChartAction action);

    /// <summary>Adds work that must complete before the state is done. A state with a sub-chart starts none.</summary>
    void Do(StateChartDoActivityDelegate activity);

    void Exit(StateChartAction action);

    /// <summary>Opens the sub-chart that runs while the state is active; the same one at every call.</summary>
    /// <param name="nestingName">Tells in diagnostics who described the sub-chart: a file name, of which directories and extension are dropped.</param>
    IStateChartEditor Nest([CallerFilePath] string nestingName = "");

    IStateChart StateChart { get; }

    /// <summary>The editor that created the state.</summary>
    IStateChartEditor StateChartEditor { get; }

    VertexId VertexId { get; }
}

public interface IStateChartTransitionEditor
{
    /// <summary>All conditions of a transition must hold.</summary>
    IStateChartTransitionEditor Condition(StateChartConditionDelegate condition);

    IStateChartTransitionEditor Effect(StateChartEffectDelegate effect);

    /// <summary>A transition without target runs its effects and leaves every state as it is.</summary>
    IStateChartTransitionEditor Target(IStateChartVertexEditor target);
}
