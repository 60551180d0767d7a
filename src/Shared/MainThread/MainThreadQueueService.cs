namespace Com.Tarvosk.Core.Frontend.MainThreadQueue;

/// <summary>Takes work from any thread and runs it on the main thread, in the next frame or after a delay.</summary>
public sealed class MainThreadQueueService : Component, IUpdate
{
    private static volatile Thread? _engineMainThread;
    private static volatile MainThreadQueueService? _instance;

    private readonly List<Action> _actions = new(4);
    private readonly List<DelayedQueueItem> _delayed = new(4);

    // The work that the main thread is running. Anything that is queued meanwhile waits for the next frame.
    private readonly List<Action> _actionsCopy = new(4);
    private readonly List<DelayedQueueItem> _delayedCopy = new(4);

    public static MainThreadQueueService? Instance => _instance;

    /// <summary>Starts the service. This must be called on the main thread; work that was queued earlier is dropped.</summary>
    public static void Initialize()
    {
        if (_instance != null)
            return;
        var queue = new SceneObject("MainThreadQueue");
        queue.MoveTo(LoadedScenes.Persistent);
        _instance = queue.Add<MainThreadQueueService>();
        _engineMainThread = Thread.CurrentThread;
    }

    public static bool IsOnEngineMainThread() => _engineMainThread == Thread.CurrentThread;

    public static void QueueOnMainThread(Action action, float delaySec = 0)
    {
        if (_instance is not { } queue)
            return;
        if (delaySec == 0)
        {
            lock (queue._actions)
                queue._actions.Add(action);
            return;
        }
        lock (queue._delayed)
            queue._delayed.Add(new DelayedQueueItem(Time.Now + delaySec, action));
    }

    public void Update()
    {
        RunActions();
        RunDelayed();
    }

    protected override void OnDestroyed()
    {
        if (_instance == this)
            _instance = null;
    }

    private void RunActions()
    {
        lock (_actions)
        {
            _actionsCopy.AddRange(_actions);
            _actions.Clear();
        }
        foreach (var action in _actionsCopy)
            Run(action);
        _actionsCopy.Clear();
    }

    private void RunDelayed()
    {
        lock (_delayed)
            _delayedCopy.AddRange(_delayed);
        foreach (var item in _delayedCopy)
        {
            if (Time.Now < item.Time)
                continue;
            lock (_delayed)
                _delayed.Remove(item);
            Run(item.Action);
        }
        _delayedCopy.Clear();
    }

    private static void Run(Action action)
    {
        try
        {
            action();
        }
        catch (Exception exception)
        {
            CoreLogger.Exception(LoggerMainThreadQueue.MainThreadQueue_Service, exception);
        }
    }

    private sealed class DelayedQueueItem(double time, Action action)
    {
        public double Time { get; } = time;
        public Action Action { get; } = action;
    }
}
