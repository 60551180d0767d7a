namespace Pallmere.Game.World;

/// <summary>Runs an object's tree of nodes from its start until it is destroyed.</summary>
public class StateChartComponent : Component, IStateChartSetup
{
    private const int FullLogLevel = 3;

    private readonly IStateChartEvent _triggerDestructionEvent = StateChartFactory.CreateEvent("TriggerDestructionEvent");
    private readonly IStateChartEvent _destroyEvent = StateChartFactory.CreateEvent("DestroyEvent");

    public BaseStateChart RootStateChart { get; set; } = null!;

    /// <summary>
    /// Whether the object is destroyed when its root node ends. Otherwise the root node runs again, so it has to wait somewhere.
    /// </summary>
    public bool DestroyOnExit { get; set; }

    /// <summary>The chart, or null before the component has started.</summary>
    public IStateChart? StateChart { get; private set; }

    public virtual void SetupStateChart(IStateChartEditor editor)
    {
        var running = editor.State("StateChartComponent");
        var final = editor.Final("Final");
        editor.Initial("InitialState").Transition().Target(running);
        running.Nest(SetupComponentStateChart);
        running.Event(_destroyEvent).Target(final);
        running.Transition().Target(final);
    }

    public void TriggerDestruction()
    {
        // Without this, an object that is removed in the frame in which it was created would stay for ever.
        if (StateChart == null)
            SceneObject.Destroy();
        else
            StateChart.Trigger(_triggerDestructionEvent);
    }

    public void TriggerDestructionDelayed() => StateChartExtension.TickProvider.TriggerDelayed(TriggerDestruction);

    public void SetLogging(bool isActive) => StateChart?.LogLevel = isActive ? FullLogLevel : 0;

    protected override void OnStarted()
    {
        StateChart = StateChartFactory.Create(SetupStateChart);
        StateChart.Start();
    }

    protected override void OnDestroyed() => StateChart?.Trigger(_destroyEvent);

    private void SetupComponentStateChart(IStateChartEditor editor)
    {
        var running = editor.State("RunningState");
        var destroyOnExit = editor.Choice("DestroyOnExitChoice");
        var destroy = editor.State("Destroy");

        editor.Initial("InitialState").Transition().Target(running);
        running.Nest(RootStateChart.CreateStateChart);
        running.Event(_triggerDestructionEvent).Target(destroy);
        running.Transition().Target(destroyOnExit);
        destroyOnExit.Transition().Condition(ShouldObjectBeDestroyed).Target(destroy);
        destroyOnExit.Transition().NotCondition(ShouldObjectBeDestroyed).Target(running);
        destroy.Entry(SceneObject.Destroy);
        destroy.Transition().Target(editor.Final("Final"));
    }

    private bool ShouldObjectBeDestroyed() => DestroyOnExit;
}
