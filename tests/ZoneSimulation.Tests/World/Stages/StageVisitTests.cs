/*
 * Follows a player through a chain of stages and checks when a stage may be entered, when it
 * closes, and what is left of it. The constructor links five stages, the first to Home and each
 * other one to the stage before it. Visit goes through the player's action with its requirements,
 * whereas Close and the other Change actions call the stage logic directly. Time moves only when a
 * test sets the clock, so closing times are exact.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Stages;

public class StageVisitTests
{
    private readonly World _world = new();
    private readonly List<EntityId> _chain = [];

    public StageVisitTests()
    {
        _world.Player.IdSequence = 1; // Process 0 would be the invalid one.
        for (var key = 51; key <= 55; key++)
            _chain.Add(_world.AddStage(key, previous: _chain.LastOrDefault(Home)));
    }

    private IZoneStageInfo Stages => _world.Simulation.Stage;

    [Fact]
    public void Moving_on_leaves_a_day_to_return_to_the_stage_before()
    {
        _world.Execute(Visit(_chain[0]));
        _world.Execute(Visit(_chain[1]));
        // The first stage was left 23 hours ago, so it is still open. Going back and leaving again
        // doesn't restart its day: one more hour below is enough to close it.
        _world.Now = _world.Now.AddHours(23);
        _world.Execute(Visit(_chain[0]));
        _world.Execute(Visit(_chain[1]));

        // The flag is true on the first visit to a stage and false on a return.
        Assert.Equal(
            [
                new(_chain[0], Home, true), new(_chain[1], _chain[0], true),
                new(_chain[0], _chain[1], false), new(_chain[1], _chain[0], false),
            ],
            _world.Published<ZoneStageSwitchedEvent>());
        Assert.Equal((_chain[1], _world.Now), (Stages.MaxProgressionStage, Stages.GetLastVisited(_chain[1])));
        Assert.False(Stages.HasClosedStages(_world.Now));

        _world.Now = _world.Now.AddHours(1);
        Assert.True(Stages.HasClosedStages(_world.Now));
        _world.Execute(new ZoneCleanupClosedStagesAction());

        // Cleaning up unloads the stage but doesn't open it again, so the visit is still refused.
        Assert.False(_world.Simulation.IsStageContainerLoaded(_chain[0]));
        Assert.False(Stages.HasClosedStages(_world.Now));
        _world.Refuses(Visit(_chain[0]), "Cannot visit a closed stage");
    }

    [Fact]
    public void A_fourth_closing_stage_closes_the_oldest_at_once()
    {
        foreach (var stage in _chain)
        {
            _world.Now = _world.Now.AddHours(1);
            _world.Execute(Visit(stage));
        }

        // Four stages have been left, the first of them just three hours ago. Leaving the fourth
        // closes the first long before its day is over, and the second becomes the oldest that is
        // still closing.
        Assert.Equal([true, false, false, false, false], _chain.Select(stage => Stages.IsStageClosed(stage, _world.Now)));
        Assert.Equal(_chain[1], Stages.FindOldestClosingStage(_world.Now));
    }

    [Fact]
    public void An_event_stage_is_new_again_once_it_was_closed_and_cleaned_up()
    {
        var maze = _world.AddStage(60, ZoneStageType.MazeEventStage);
        // The event isn't running, and a normal visit would be refused as disabled, so the
        // requirements are skipped.
        _world.Execute(new Change(zone => zone.StageLogic.VisitStage(maze, checkRequirements: false)));
        _world.Execute(Close(maze));
        _world.Refuses(Close(maze), $"Process timer for stage {maze} is not null");
        _world.Refuses(Close(Home), "HomeStage cannot be closed");

        // Until this runs, the stage counts as closed. Unlike a stage of the chain, an event stage
        // starts afresh afterwards.
        _world.Execute(new ZoneCleanupClosedStagesAction());

        Assert.Equal((true, false), (Stages.IsNew(maze), Stages.IsStageClosedOrClosing(maze)));
    }

    [Theory]
    [InlineData(ZoneStageType.MazeEventStage, "Cannot visit a disabled stage")]
    [InlineData(ZoneStageType.MultiStageEventStage, "Cannot visit a disabled stage")]
    [InlineData(ZoneStageType.TimedStage, "Cannot visit a locked stage")]
    [InlineData(ZoneStageType.ProceduralStage, "Cannot visit a locked stage")]
    [InlineData(ZoneStageType.RiftTreasureStage, "Not allowed to enter TreasureRift")]
    public void Event_stages_need_their_event(ZoneStageType type, string refusal) =>
        _world.Refuses(Visit(_world.AddStage(60, type)), refusal);

    [Fact]
    public void A_visit_that_cant_close_the_stage_before_does_not_begin()
    {
        // Visiting the second stage has to start the closing timer of the first. That timer is set
        // here already, so the whole visit is refused.
        _world.Execute(Close(_chain[0]));
        _world.Refuses(Visit(_chain[1]), $"Process timer for stage {_chain[0]} is not null");
    }

    [Fact]
    public void Weather_and_scenery_fall_back_to_the_design()
    {
        _world.Design.StageMetaConfig[0] =
            _world.Design.StageMetaConfig[0] with { WeatherCondition = Key.Sun, StagePrefabsConfig = Key.Barn };

        // Four calls lead to two events. The first None changes nothing, as the design's value
        // applies already, and the second Silo repeats the first. The last None removes the
        // override, and the event names the value from the design, not None.
        foreach (var key in (Key[])[Key.None, Key.Silo, Key.Silo, Key.None])
        {
            _world.Execute(new Change(zone => zone.WeatherLogic.SetWeatherConditionOfCurrentStage(key)));
            _world.Execute(new Change(zone => zone.StagePrefabsLogic.SetStagePrefabsConfig(Home, key)));
        }

        Assert.Equal([new(Key.Silo), new(Key.Sun)], _world.Published<ZoneStageWeatherConditionChangedEvent>());
        Assert.Equal([new(Key.Silo), new(Key.Barn)], _world.Published<ZoneStagePrefabsChangedEvent>());
    }

    [Fact]
    public void An_exit_belongs_to_its_stage_and_takes_its_toll()
    {
        _world.AddArea(stage: _chain[0]);
        _world.AddObject(Key.SE_Summer2022, 1, 1, stage: _chain[0]);
        _world.Design.StageExitConfigs.Add(new() { ZoneType = Key.SE_Summer2022, StageExitCosts = new(Key.SoftCurrency, 60) });
        var exits = _world.Simulation.StageExit;
        // The exit is found by the stage it stands in, so Home has none.
        Assert.Equal((Key.SE_Summer2022, Key.None), (exits.GetStageExitForStage(_chain[0]), exits.GetStageExitForStage(Home)));
        Assert.True(exits.IsStageExitPossible(Key.SE_Summer2022));

        _world.Execute(new Change(zone => zone.StageExitLogic.PayStageExit(Key.SE_Summer2022)));

        Assert.False(exits.IsStageExitPossible(Key.SE_Summer2022));
    }

    private static ZoneSwitchStageAction Visit(EntityId stage) => new() { StageId = stage };

    private static Change Close(EntityId stage) => new(zone => zone.StageLogic.CloseStageNow(stage));
}
