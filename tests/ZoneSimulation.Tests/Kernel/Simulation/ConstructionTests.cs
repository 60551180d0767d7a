/*
 * Checks how a simulation is set up around a player and its stages, and that recorded actions can
 * be replayed. Tests change the player or the state through World and then read its Simulation,
 * where an unusable player is refused.
 */
namespace Pallmere.ZoneSimulation.Tests.Simulation;

public class ConstructionTests
{
    private readonly World _world = new();

    [Fact]
    public void A_removed_stage_takes_its_records_along()
    {
        var rift = new EntityId(77);
        // A generated stage has a state and a config of its own, and removal has to take both.
        _world.State.Stages.Add(new ZoneStageState { EntityId = rift });
        _world.Simulation.AddProceduralStageConfig(new ZoneStageConfig { StageId = rift });
        Assert.True(_world.Simulation.IsStageContainerLoaded(rift));

        _world.Simulation.RemoveStageContainer(rift);
        // The repeated call shows that removing a stage that is already gone does nothing and does
        // not throw.
        _world.Simulation.RemoveStageContainer(rift);
        Assert.False(_world.Simulation.IsStageContainerLoaded(rift));
        Assert.Empty(_world.State.ProceduralStageConfigs);
        Assert.True(_world.Simulation.IsStageContainerLoaded(EntityIdConstants.HomeStage));
    }

    [Fact]
    public void A_player_without_random_state_is_refused()
    {
        // The state is cleared before this test first reads Simulation, since the refusal is
        // expected from that read.
        _world.Player.RngState = default;
        Assert.Throws<ZoneSimulationException>(() => _world.Simulation);
    }

    [Fact]
    public void A_new_player_gets_the_time_before_the_first_action()
    {
        _world.Simulation.InitializeNewPlayerState("Robin", _world.Now);

        // Initializing a player makes the time available although no action is running. Main type
        // and subtype are empty, which leaves the bare hyphen.
        Assert.Equal(_world.Now, _world.Simulation.GetCurrentActionExecutionTime());
        Assert.Equal("-", _world.Simulation.GetCurrentZoneActionFeature());
    }

    /// <summary>
    /// World gets a factory and not an instance, so it can create further worlds. Rolls suit the
    /// test because each one moves the random state.
    /// </summary>
    [Fact]
    public void Recorded_actions_replay_from_a_saved_game() =>
        World.Replays(() => new World(), [new Roll(), new Roll(), new Roll()]);

    private struct Roll : ISinglePlayerAction
    {
        public DateTime ExecutionTime { get; set; }
        public ZoneRandomState RngStateBefore { get; set; }
        public ZoneRandomState RngStateAfter { get; set; }

        public readonly MainFeature FeatureMainType => MainFeature.Rewards;
        public readonly string FeatureSubType => "roll";

        public readonly void ExecuteOn(IZoneLocator locator) => locator.RandomLogic.Roll(100);
    }
}
