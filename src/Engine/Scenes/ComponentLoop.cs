namespace Pallmere.Engine.Scenes;

/// <summary>Keeps the running components that take part in each frame.</summary>
internal static class ComponentLoop
{
    private static readonly UpdateList<IUpdate> Updates = new(static item => item.Update());
    private static readonly UpdateList<ILateUpdate> LateUpdates = new(static item => item.LateUpdate());
    private static readonly UpdateList<IAfterCameraUpdate> AfterCameraUpdates = new(static item => item.AfterCameraUpdate());
    private static readonly UpdateList<IEndOfFrameUpdate> EndOfFrameUpdates = new(static item => item.EndOfFrameUpdate());

    private static List<Component> _toStart = [];
    private static List<Component> _starting = [];

    public static void Add(Component component)
    {
        if (!component.IsStarted)
            _toStart.Add(component);
        if (component is IUpdate update)
            Updates.Add(update);
        if (component is ILateUpdate lateUpdate)
            LateUpdates.Add(lateUpdate);
        if (component is IAfterCameraUpdate afterCamera)
            AfterCameraUpdates.Add(afterCamera);
        if (component is IEndOfFrameUpdate endOfFrame)
            EndOfFrameUpdates.Add(endOfFrame);
    }

    public static void Remove(Component component)
    {
        if (component is IUpdate update)
            Updates.Remove(update);
        if (component is ILateUpdate lateUpdate)
            LateUpdates.Remove(lateUpdate);
        if (component is IAfterCameraUpdate afterCamera)
            AfterCameraUpdates.Remove(afterCamera);
        if (component is IEndOfFrameUpdate endOfFrame)
            EndOfFrameUpdates.Remove(endOfFrame);
    }

    /// <summary>Starts new components, including those that appear while others start.</summary>
    public static void Start()
    {
        while (_toStart.Count > 0)
        {
            (_toStart, _starting) = (_starting, _toStart);
            foreach (var component in _starting)
                component.Start();
            _starting.Clear();
        }
    }

    public static void Update() => Updates.Run();

    public static void LateUpdate() => LateUpdates.Run();

    public static void AfterCameraUpdate() => AfterCameraUpdates.Run();

    public static void EndOfFrameUpdate() => EndOfFrameUpdates.Run();
}
