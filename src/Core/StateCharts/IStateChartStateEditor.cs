using System.Runtime.CompilerServices;

namespace Com.Tarvosk.Core.Frontend.StateChart;

public interface IStateChartStateEditor : IStateChartVertexEditor
{
    /// <summary>Adds a transition that waits for the event.</summary>
    IStateChartTransitionEditor Event(IStateChartEvent stateChartEvent);

    /// <summary>Adds one transition that waits for any of the events.</summary>
    IStateChartTransitionEditor Events(params IReadOnlyList<IStateChartEvent> stateChartEvents);

    void Entry(StateChartAction action);

    /// <summary>Adds an activity that must complete before the state does. States with a sub-chart don't start activities.</summary>
    void Do(StateChartDoActivityDelegate activity);

    void Exit(StateChartAction action);

    /// <summary>Opens the sub-chart that runs while the state is active. Every call returns the same one.</summary>
    /// <param name="nestingName">Tells in diagnostics who described the sub-chart: a file name, of which directories and extension are dropped.</param>
    IStateChartEditor Nest([CallerFilePath] string nestingName = "");

    IStateChart StateChart { get; }

    /// <summary>The editor that created the state.</summary>
    IStateChartEditor StateChartEditor { get; }

    VertexId VertexId { get; }
}
