/*
 * Builds a chart from a definition and exposes it through the public interface. The constructor
 * runs the definition against the edit data, converts the result into the runtime configuration
 * and hands that to a StateChartHandler. From then on the chart can't be edited, and calls and
 * events are only passed on between the handler and the outside.
 */
using Com.Tarvosk.Core.Frontend.StateChart.Editing;
using Com.Tarvosk.Core.Frontend.StateChart.Logic;

namespace Com.Tarvosk.Core.Frontend.StateChart;

internal sealed class StateChart : IStateChart
{
    private readonly StateChartHandler _handler;
    /// <summary>
    /// Holds a value only while the constructor runs. EditData throws once it is null.
    /// </summary>
    private StateChartEditData? _editData = new();

    public StateChart(StateChartEditDelegate definition)
    {
        // Set first, because the runtime data and the error message of EditData use it.
        Name = GetDefiningClass(definition).Name;
        // Runs the definition synchronously, so everything it describes is in the edit data before
        // the conversion below.
        definition(new StateChartEditor(this, VertexId.Invalid, null));
        _handler = new StateChartHandler(EditData.ToRuntimeData(Name));
        _editData = null;

        // Relays the handler's events with this chart as the sender. Nothing is missed, because
        // the chart can't have been started yet.
        _handler.OnStateEntryEvent += state => StateEntryEvent?.Invoke(this, state);
        _handler.OnStateExitEvent += state => StateExitEvent?.Invoke(this, state);
        _handler.OnFinishEvent += () => FinishEvent?.Invoke(this, new StateChartEventArgs(this));
        _handler.OnStopEvent += () => StopEvent?.Invoke(this, new StateChartEventArgs(this));
        _handler.OnTerminateEvent += () => TerminateEvent?.Invoke(this, new StateChartEventArgs(this));
        _handler.OnActivityAborted += activity => OnDoActivityAborted?.Invoke(activity);
    }

    public event EventHandler<VertexId>? StateEntryEvent;
    public event EventHandler<VertexId>? StateExitEvent;
    public event EventHandler<StateChartEventArgs>? FinishEvent;
    public event EventHandler<StateChartEventArgs>? StopEvent;
    public event EventHandler<StateChartEventArgs>? TerminateEvent;
    public event Action<IStateChartDoActivity>? OnDoActivityAborted;

    public string Name { get; }
    public int LogLevel { get; set; }
    public string? LogCategory { get; set; }
    public IStateChartHandler Handler => _handler;

    public StateChartEditData EditData =>
        _editData ?? throw new InvalidOperationException($"The state chart '{Name}' is built and can't be changed any more");

    public void Start() => _handler.Start();
    public void Trigger(IStateChartEvent? stateChartEvent) => _handler.Trigger(stateChartEvent);
    public void Stop() => _handler.Stop();

    public override string ToString() => Name;

    private static Type GetDefiningClass(StateChartEditDelegate definition)
    {
        // A definition bound to an object takes that object's run-time type, so a method inherited
        // from a base class names the chart after the derived class. A static method has no target
        // and uses its declaring class.
        var type = definition.Target?.GetType() ?? definition.Method.DeclaringType!;
        // The compiler puts lambdas into classes inside the one that contains them.
        while (type.Name.StartsWith('<') && type.DeclaringType is { } outer) type = outer;
        return type;
    }
}
