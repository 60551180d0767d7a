namespace Pallmere.Engine.Tests.Scenes;

/// <summary>The base class of tests with an empty scene and frames without a window.</summary>
public abstract class Stage : IDisposable
{
    private readonly Action<LogLevel, string, Exception?> _log = Log.Written;

    protected Stage()
    {
        LoadedScenes.Active = LoadedScenes.Open("Test");
        Log.Written = (_, text, _) => Logged.Add(text);
    }

    protected List<string> Logged { get; } = [];

    public void Dispose()
    {
        GameHost.Clear(); // The fields of test classes are made before the test's scene, so closing that isn't enough.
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
