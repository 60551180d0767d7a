using System.Diagnostics;
using System.Runtime.CompilerServices;

namespace Pallmere.Backend.Tests;

/// <summary>
/// The base class of tests with a server on this machine, and with frames but no window. A logged error fails the test, unless the test
/// removes it.
/// </summary>
public abstract class OnlineTest : IDisposable
{
    private readonly LogRecorder _log = new();
    private readonly Engine.Testing.TestFolder _folder = new();
    private readonly SceneObject _runner = new();

    protected OnlineTest()
    {
        MainThreadQueueService.Initialize();
        Routines = _runner.Add<CoroutineService>();
        SecureStore.Initialize(new MemoryStore(Secrets));
        Frame.Step();
    }

    protected LoopbackServer Server { get; } = new();

    protected ICoroutineService Routines { get; }

    protected Dictionary<string, string> Secrets { get; } = [];

    protected ObfuscateDataService SecureStore { get; } = new();

    public void Dispose()
    {
        _runner.DestroyNow();
        MainThreadQueueService.Instance!.SceneObject.DestroyNow();
        _log.Dispose();
        Server.Dispose();
        _folder.Dispose();
        Assert.Empty(_log.Lines);
        GC.SuppressFinalize(this);
    }

    /// <summary>
    /// Waits for the condition. The game's clock stands still in the meantime and is only moved by <see cref="Pass"/>, so that a slow
    /// machine doesn't lose a heartbeat.
    /// </summary>
    protected static void Until(Func<bool> condition, [CallerArgumentExpression(nameof(condition))] string what = "")
    {
        Time.FixedDelta = 0;
        for (var waiting = Stopwatch.StartNew(); !condition(); Thread.Sleep(1))
        {
            Assert.True(waiting.Elapsed.TotalSeconds < 60, $"Still waiting for {what}");
            Frame.Step();
        }
    }

    protected static void Pass(double seconds)
    {
        Time.FixedDelta = 0;
        Time.Skip(TimeSpan.FromSeconds(seconds));
        Frame.Step();
        Until(() => !BackgroundWork.IsBusy);
        Frame.Step();
    }

    protected List<string> TakeErrors()
    {
        var lines = _log.Lines.ConvertAll(line => $"{line.Message}");
        _log.Lines.Clear();
        return lines;
    }

    private sealed class MemoryStore(Dictionary<string, string> secrets) : INativeWrapper
    {
        public bool Save(string key, string value) => (secrets[key] = value) == value;

        public string? Load(string key) => secrets.GetValueOrDefault(key);

        public bool Delete(string key) => secrets.Remove(key);

        public bool Contains(string key) => secrets.ContainsKey(key);

        public bool IsUnreadable(string key) => false;
    }
}
