using Pallmere.Engine.Testing;

namespace Pallmere.Game.Tests;

/// <summary>The base class of tests with the basic services, frames of a tenth of a second, and a separate data folder.</summary>
public abstract class ServiceStage : IDisposable
{
    private readonly float? _delta = Time.FixedDelta;

    protected ServiceStage()
    {
        Time.FixedDelta = 0.1f;
        Hub = new MessageHub { TickProvider = Ticks };
        Hub.Start();
        Clock.Start();
        Tasks = new TimedTaskService { TimeService = Clock, TickProvider = Ticks };
        Tasks.Start();
        var root = new SceneObject("Root");
        root.Add<ApplicationLifecycle>().StartLifecycle(Ticks, Hub);
        StateChartExtension.MessageHub = Hub;
        StateChartExtension.TickProvider = Ticks;
        StateChartExtension.CoroutineService = root.Add<Com.Tarvosk.Core.Frontend.CoroutineProvider.CoroutineService>();
    }

    protected TestFolder Folder { get; } = new();

    protected TickProvider Ticks { get; } = new();

    protected MessageHub Hub { get; }

    protected TimeService Clock { get; } = new();

    protected TimedTaskService Tasks { get; }

    public void Dispose()
    {
        GameHost.Clear();
        TechTracking.Reset();
        ProfilingService.Reset();
        Platform.Current = PlatformKind.Desktop;
        Time.FixedDelta = _delta;
        Folder.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static void Pass(double seconds)
    {
        for (var i = 0; i < Math.Round(seconds * 10); i++)
            Frame.Step();
    }

    /// <summary>Returns a list that receives all messages of the type from now on.</summary>
    protected List<T> Heard<T>() where T : IMessage
    {
        var messages = new List<T>();
        Hub.Subscribe<T>(messages.Add);
        return messages;
    }
}
