/*
 * Creates a chart when the component starts and runs it until the subclass's nested chart ends or
 * the component is destroyed. Both ways leave the same state, so the exit hook runs in either
 * case, after the nested states have been left.
 */
namespace Pallmere.Game.World;

/// <summary>A view in a scene that runs its own chart as long as it exists.</summary>
public abstract class GameObjectStateChart : Component
{
    private readonly IStateChartEvent _destroyEvent = StateChartFactory.CreateEvent("DestroyEvent");

    public IStateChart? StateChart { get; private set; }

    protected virtual void OnEnterGameObjectStateChart() { }

    protected abstract void SetupStateChart(IStateChartEditor editor);

    protected virtual void OnExitGameObjectStateChart() { }

    protected override void OnStarted()
    {
        StateChart = StateChartFactory.Create(SetupGameObjectStateChart);
        StateChart.Start();
    }

    /// <summary>
    /// The chart is still null if the component is destroyed before it has started, and then there
    /// is nothing to end.
    /// </summary>
    protected override void OnDestroyed() => StateChart?.Trigger(_destroyEvent);

    private void SetupGameObjectStateChart(IStateChartEditor editor)
    {
        var running = editor.State("GameObjectStateChart");
        var final = editor.Final("Final");
        editor.Initial("InitialState").Transition().Target(running);
        running.Entry(OnEnterGameObjectStateChart);
        running.Nest(SetupStateChart);
        running.Exit(OnExitGameObjectStateChart);
        running.Event(_destroyEvent).Target(final);
        running.Transition().Target(final);
    }
}
