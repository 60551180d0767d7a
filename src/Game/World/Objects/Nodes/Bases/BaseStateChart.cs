namespace Pallmere.Game.World;

/// <summary>
/// A part of a world object's behaviour. Each node adds its states between "InitState" and one of two results. Nodes are nested, and
/// together they form the object's one chart.
/// </summary>
public abstract class BaseStateChart : Component
{
    private bool _wasSuccessful;
    private bool _isInitialized;

    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IInfoService InfoService = null!;

    /// <summary>The world object of this node. Its id can be set late or change, so it must be read when it is needed.</summary>
    public WorldObjectComponent WorldObject { get; set; } = null!;

    public bool IsActive { get; private set; }

    /// <summary>The chart of the whole object. During one of its own steps it must be triggered with a delay.</summary>
    public IStateChart StateChart { get; private set; } = null!;

    protected EntityId EntityId => WorldObject.EntityId;

    public bool WasSuccessful() => _wasSuccessful;

    public bool WasNotSuccessful() => !_wasSuccessful;

    public void CreateStateChart(IStateChartEditor editor)
    {
        StateChart = editor.StateChart;
        editor.OnAbort(OnParentAbort);
        StateChart.StopEvent += OnStop;

        var initial = editor.Initial("Initial");
        var init = editor.State("InitState");
        var success = editor.State("SuccessState");
        var fail = editor.State("FailState");
        var final = editor.Final("Final");

        initial.Transition().Target(init);
        init.Entry(Initialize);
        CreateNestedStateChart(editor, init, success, fail);
        success.Transition().Target(final);
        success.Exit(ExecutionSucceeded);
        fail.Transition().Target(final);
        fail.Exit(ExecutionFailed);
    }

    /// <summary>
    /// Called while the template is being assembled and is still inactive. Nodes add colliders and other components here.
    /// </summary>
    public virtual void OnSerializedObjectChanged() { }

    /// <summary>
    /// Adds the states of the node. This happens for every node when the object starts, even if the node is never entered, so the
    /// simulation must not be asked here.
    /// </summary>
    protected abstract void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail);

    /// <summary>Called once, before the first run.</summary>
    protected virtual void CreateResources() { }

    protected virtual void OnInitializeNestingLevel() { }

    /// <summary>Called at the end of every run, and again when the whole chart stops.</summary>
    protected virtual void OnCleanupNestingLevel(bool isTerminating) { }

    /// <summary>Called when the surrounding state is left before the node has a result.</summary>
    protected virtual void OnAbort() { }

    /// <summary>Returns whether the message is about this object.</summary>
    protected bool IsCorrectEntity(WorldObjectRemovedEvent message) => message.EntityId == EntityId;

    private void Initialize()
    {
        if (!_isInitialized)
        {
            _isInitialized = true;
            CreateResources();
        }

        IsActive = true;
        OnInitializeNestingLevel();
    }

    private void ExecutionSucceeded()
    {
        _wasSuccessful = true;
        Cleanup(isTerminating: false);
    }

    private void ExecutionFailed()
    {
        _wasSuccessful = false;
        Cleanup(isTerminating: false);
    }

    private void OnParentAbort()
    {
        OnAbort();
        Cleanup(isTerminating: false);
    }

    private void OnStop(object? sender, StateChartEventArgs stateChartEventArgs)
    {
        if (_isInitialized)
            Cleanup(isTerminating: true);
    }

    private void Cleanup(bool isTerminating)
    {
        IsActive = false;
        OnCleanupNestingLevel(isTerminating);
    }
}
