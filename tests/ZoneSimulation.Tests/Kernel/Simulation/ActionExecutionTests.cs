/*
 * Checks what surrounds the execution of an action: the time and random state left on the player,
 * the feature information available meanwhile, and what remains after a refusal. Probe runs a
 * delegate given by the test, so assertions and nested actions can happen in the middle of an
 * execution. ServerProbe covers multiplayer actions and a main feature that is determined at run
 * time.
 */
namespace Pallmere.ZoneSimulation.Tests.Simulation;

public class ActionExecutionTests
{
    private readonly World _world = new();

    [Fact]
    public void A_successful_action_leaves_its_time_and_the_random_state()
    {
        // The roll moves the simulation's generator, so the equality below shows that its new
        // state was copied to the player.
        _world.Execute(new Probe(locator => locator.RandomLogic.Roll(6)));

        Assert.Equal(_world.Simulation.RandomLogic.GetInternalState(), _world.Player.RngState);
        Assert.NotEqual(RngHelper.GetStateFromSeed(1), _world.Player.RngState);
        Assert.Equal(_world.Now, _world.Player.LastActionExecutionTimeStamp);
    }

    [Fact]
    public void Features_know_the_action_that_is_executing()
    {
        _world.Execute(new Probe(locator =>
        {
            Assert.Equal(_world.Now, locator.GetCurrentActionExecutionTime());
            // The feature is the main type and the subtype joined by a hyphen.
            Assert.Equal("Crop-probe", locator.GetCurrentZoneActionFeature());
        }));

        // The probe has finished by now, so its time and feature must have been cleared again.
        Refused("No ZoneAction is currently being executed. ExecutionTime is null.", () => _world.Simulation.GetCurrentActionExecutionTime());
        Refused("No ZoneAction is currently being executed.", () => _world.Simulation.GetCurrentZoneActionFeature());
        Refused("No ZoneAction is currently being executed.", () => _world.Simulation.GetCurrentFeatureSubType());
    }

    [Fact]
    public void An_action_inside_another_is_refused_and_the_outer_one_goes_on()
    {
        // The refusal is checked inside the outer probe. If it escaped, the outer action would
        // fail too and the time below would not be set.
        _world.Execute(new Probe(_ => _world.Refuses(
            new ServerProbe(),
            "Detected ZoneAction (ServerProbe) execution within the callstack of ZoneAction (Probe). "
            + "Did you send the ZoneAction in the callback of another ZoneEvent? Try to defer it one frame.")));

        Assert.Equal(_world.Now, _world.Player.LastActionExecutionTimeStamp);
    }

    [Fact]
    public void The_next_action_runs_after_a_refused_one()
    {
        var before = _world.Player.RngState;
        // Roll(1) is a remainder by 1, so the message is fixed at 0, yet a number has been drawn.
        // The unchanged player state shows that this draw was not kept.
        _world.Refuses(new Probe(locator => throw new ZoneSimulationException($"No luck: {locator.RandomLogic.Roll(1)}")), "No luck: 0");
        Assert.Equal(before, _world.Player.RngState);

        _world.Execute(new Probe(_ => { }));
        Assert.Equal(_world.Now, _world.Player.LastActionExecutionTimeStamp);
    }

    [Fact]
    public void The_servers_actions_may_be_late()
    {
        _world.Execute(new ServerProbe());
        // A multiplayer action leaves the player's last action time untouched, here still at its
        // default.
        Assert.Equal(default, _world.Player.LastActionExecutionTimeStamp);
    }

    /// <summary>
    /// Assert.Throws wants exactly this exception type, so a derived one would fail as well.
    /// </summary>
    private static void Refused(string message, Func<object?> operation) =>
        Assert.Equal(message, Assert.Throws<ZoneSimulationException>(operation).Message);

    private struct Probe(Action<IZoneLocator> execute) : ISinglePlayerAction
    {
        public DateTime ExecutionTime { get; set; }
        public ZoneRandomState RngStateBefore { get; set; }
        public ZoneRandomState RngStateAfter { get; set; }

        public readonly MainFeature FeatureMainType => MainFeature.Crop;
        public readonly string FeatureSubType => "probe";

        public readonly void ExecuteOn(IZoneLocator locator) => execute(locator);
    }

    private struct ServerProbe : IMultiplayerAction, IZoneDynamicFeatureMainType
    {
        public DateTime ExecutionTime { get; set; }
        public ZoneRandomState RngStateBefore { get; set; }
        public ZoneRandomState RngStateAfter { get; set; }

        public readonly MainFeature FeatureMainType => MainFeature.Cheat;
        public readonly string? FeatureSubType => null;

        /// <summary>
        /// The answer depends on the static type Cheat being current while the dynamic one is
        /// determined. If it were not, the result would stay Cheat and ExecuteOn would fail.
        /// </summary>
        public readonly MainFeature GetDynamicFeatureMainType(IZoneLocator locator) =>
            locator.GetCurrentFeatureMainType() == "Cheat" ? MainFeature.Rifts : MainFeature.Cheat;

        /// <summary>
        /// The subtype is null, so nothing follows the hyphen.
        /// </summary>
        public readonly void ExecuteOn(IZoneLocator locator) => Assert.Equal("Rifts-", locator.GetCurrentZoneActionFeature());
    }
}
