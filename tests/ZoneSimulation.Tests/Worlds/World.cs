using System.Text;
using Pallmere.Core.Json;

namespace Pallmere.ZoneSimulation.Tests.Worlds;

using ZoneSimulation = Modules.ZoneSimulation.ZoneSimulation;

/// <summary>
/// A small farm to test features on: the types of <see cref="SampleTypes"/>, the design of <see cref="SampleDesign"/>, the home stage
/// and a player at level 1. Change its design and state as the test needs, then execute actions.
/// <code>
/// var world = new World();
/// world.Player.StorageContent.Add(new(Key.Wheat, 5));
/// world.Execute(new ZoneSellItemAction { ... });
/// world.Refuses(new ZoneSellItemAction { ... }, "...");
/// </code>
/// </summary>
public sealed class World
{
    private readonly List<IMessage> _published = [];
    private ZoneSimulation? _simulation;

    public World()
    {
        Hub.WatchAll(_published.Add);
        Config = SampleDesign.Create();
        State = SampleState.Create();
    }

    /// <summary>The time of actions without a time of their own.</summary>
    public DateTime Now { get; set; } = new(2026, 5, 1, 12, 0, 0, DateTimeKind.Utc);

    public MessageHubService Hub { get; } = new(new CoreMessageHubMainChannel());

    public ZoneConfigContainer Config { get; }

    public ZoneStateContainer State { get; private set; }

    public Dictionary<string, bool> FeatureFlags { get; } = [];

    /// <summary>The events whose times the server has changed.</summary>
    public Dictionary<int, EventTimesEntry> EventTimes { get; } = [];

    public ZonePlayerConfig Design => Config.Player;

    public ZonePlayerState Player => State.Player;

    public ZoneStageState Home => State.Stages[0];

    /// <summary>The simulation, which is created when it is first used. Everything that it reads must be set before.</summary>
    public ZoneSimulation Simulation =>
        _simulation ??= new ZoneSimulation(State, Hub, new ZoneGameDesignAccess(Config), FeatureFlags, EventTimes, clientVersion: null);

    public IEnumerable<T> Published<T>() => _published.OfType<T>();

    public void Execute<T>(T action)
        where T : IZoneAction
    {
        if (action.ExecutionTime == default)
            action.ExecutionTime = Now;

        Now = action.ExecutionTime;
        Simulation.ExecuteZoneAction(action);
    }

    /// <summary>Checks that the action fails with the message, changes nothing and publishes nothing.</summary>
    public void Refuses<T>(T action, string message)
        where T : IZoneAction
    {
        var random = Simulation.Random.GetInternalState();
        var state = Snapshot();
        var published = _published.Count;

        var refusal = Assert.Throws<ZoneSimulationException>(() => Execute(action));

        Assert.Equal(message, refusal.Message);
        Assert.Equal(state, Snapshot());
        Assert.Equal(random, Simulation.Random.GetInternalState());
        Assert.Empty(_published.Skip(published));
    }

    /// <summary>
    /// Carries out recorded actions twice, once without interruption and once with a saved game before each action. All states must be
    /// equal.
    /// </summary>
    public static void Replays(Func<World> create, params IEnumerable<IZoneAction> actions)
    {
        var played = create();
        var reloaded = create();
        foreach (var action in actions)
        {
            played.Execute(action);
            reloaded.Reload();
            reloaded.Execute(action);
            Assert.Equal(played.Snapshot(), reloaded.Snapshot());
        }
    }

    /// <summary>Continues with the contents of a saved game.</summary>
    public void Reload()
    {
        State = StreamingJson.Deserialize<ZoneStateContainer>(Snapshot());
        _simulation = null;
    }

    public string Snapshot() => Encoding.UTF8.GetString(StreamingJson.Serialize(State));
}
