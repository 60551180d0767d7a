namespace Pallmere.Engine.Tests.Scenes;

/// <summary>A scene of its own for each test, and frames without a window.</summary>
public abstract class Stage : IDisposable
{
    private readonly Scene _scene = LoadedScenes.Active = LoadedScenes.Open("Test");

    private readonly Action<LogLevel, string, Exception?> _log = Log.Written;

    protected Stage() => Log.Written = (_, text, _) => Logged.Add(text);

    protected List<string> Logged { get; } = [];

    public void Dispose()
    {
        LoadedScenes.Close(_scene);
        Log.Written = _log;
        Time.FixedDelta = null;
        GC.SuppressFinalize(this);
    }

    protected static void PassFrame() => Frame.Step();
}

public class Witness : Component, IUpdate, ILateUpdate
{
    public List<string> Story { get; init; } = [];

    public Action<string>? Reaction { get; set; }

    public void Update() => Tell("update");

    public void LateUpdate() => Tell("late update");

    protected override void OnCreated() => Tell("created");

    protected override void OnEnabled() => Tell("enabled");

    protected override void OnStarted() => Tell("started");

    protected override void OnDisabled() => Tell("disabled");

    protected override void OnDestroyed() => Tell("destroyed");

    private void Tell(string what)
    {
        Story.Add(SceneObject.Name + " " + what);
        Reaction?.Invoke(what);
    }
}
