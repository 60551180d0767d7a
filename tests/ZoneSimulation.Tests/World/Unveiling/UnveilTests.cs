/*
 * Checks how the fog lifts from a stage, area by area, and what becomes visible with it. Tests add
 * areas, connect them as neighbours, place objects and then tap, unveil or finish a quest. Areas
 * lie below each other in the order in which they are added, so the y of an object decides its
 * area: 1, 5, 9 and 13 stand for the first four. An area with an obstacle stops the unveiling, and
 * an empty one normally passes it on. Results are read from the saved groups, the published events
 * and Fog.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Modules.ZoneSimulation.Config.ZoneStageUnveilGroupFlags;
using static Pallmere.ZoneSimulation.Tests.Worlds.WorldMap;

namespace Pallmere.ZoneSimulation.Tests.Unveiling;

public class UnveilTests
{
    private readonly World _world = new World().WithObstacles();

    private IZoneUnveilInfo Fog => _world.Simulation.UnveilInfo;

    [Fact]
    public void The_last_obstacle_clears_its_area_and_the_fog_lifts_as_far_as_the_next_one()
    {
        UnveilGroupId[] areas = [_world.AddOpenArea(), _world.AddArea(), _world.AddArea(), _world.AddArea()];
        _world.Connect(areas);
        var first = _world.AddObject(Key.LongGrass, 1, 1);
        var last = _world.AddObject(Key.LongGrass, 5, 2);
        var boulder = _world.AddObject(Key.Boulder, 1, 5);
        // Grass and pines are obstacles, but the boulder isn't. The fog therefore lifts past the
        // boulder in the second area and stops at the pine in the third.
        var pine = _world.AddObject(Key.PineTreeSmall, 1, 9);
        var beyond = _world.AddObject(Key.LongGrass, 1, 13);

        _world.Execute(Tap(first));
        Assert.Equal([areas[0]], Fog.GetUnveiledGroups(Home));
        Assert.False(Fog.IsCellUnveiled(Home, new Cell(1, 9)));

        // Only the last four messages are compared, since the tap itself sends others before them.
        Assert.Equal(
            [
                typeof(UnveilGroupClearedEvent), typeof(UnveilGroupDiscoveredEvent),
                typeof(WorldObjectsCreatedEvent), typeof(WorldObjectRemovedEvent),
            ],
            _world.MessagesOf(Tap(last))[^4..]);
        // The event names the cell of the obstacle that was cleared last, along with its area.
        Assert.Equal([new(5, 2, areas[0])], _world.Published<UnveilGroupClearedEvent>());
        Assert.Equal([boulder, pine], _world.Published<WorldObjectsCreatedEvent>().Single().Entities.ToArray());
        Assert.Equal(areas[..3], _world.Home.UnveiledGroups);
        Assert.True(Fog.IsCellUnveiled(Home, new Cell(1, 9)));

        // After loading, the active objects are worked out from the saved state, so the cleared
        // grass must not return.
        _world.Reload();
        Assert.Equal([boulder, pine], Fog.GetActiveEntities());
        // No area covers row 30, so the answer is the invalid group and not an error.
        Assert.Equal((areas[3], UnveilGroupId.Invalid), (Fog.GetUnveilGroup(Home, new(1, 13)), Fog.GetUnveilGroup(Home, new(1, 30))));
        _world.Refuses(Tap(beyond), $"Can't collect not unveiled Entity {beyond}");
    }

    [Theory]
    [InlineData(None, 160, 3)]
    [InlineData(QuestUnveiled, 160, 1)]
    [InlineData(ContainsBlocker, 160, 2)]
    [InlineData(QuestUnveiled | ContainsBlocker, 1, 2)]
    [InlineData(None, 1, 2)]
    public void An_empty_area_passes_the_unveiling_on_unless_it_is_flagged_or_a_speck(
        ZoneStageUnveilGroupFlags flags, int cells, int unveiled)
    {
        UnveilGroupId[] areas = [_world.AddArea(QuestUnveiled), _world.AddArea(flags, cells), _world.AddArea()];
        _world.Connect(areas);

        _world.Unveil(areas[0]);

        Assert.Equal(areas[..unveiled], _world.Home.UnveiledGroups);
        // Lifting the fog from the same area again must change nothing and tell nobody.
        Assert.Empty(_world.MessagesOf(LiftFog(areas[0])));
    }

    [Fact]
    public void An_area_that_a_newer_design_has_cut_into_several_is_seen_as_far_as_before()
    {
        UnveilGroupId[] areas = [_world.AddOpenArea(), _world.AddArea(), _world.AddArea()];
        _world.Connect(areas);
        var next = _world.AddObject(Key.LongGrass, 1, 5);
        // Added after the others were connected, so it has no neighbours, and only its flag can
        // open it.
        var open = _world.AddArea(InitiallyUnveiled);

        _world.Execute(new Change(zone => zone.UnveilLogic.UnveilLatecomers()));

        // The first area is empty, so its neighbour should have been unveiled long ago. The grass
        // there stops the fog, and the third area stays hidden.
        Assert.Equal([areas[0], areas[1], open], _world.Home.UnveiledGroups);
        Assert.Equal([next], Fog.GetActiveEntities());
    }

    [Fact]
    public void A_project_blocks_until_it_is_finished_and_then_may_disappear()
    {
        var start = _world.AddArea();
        var behind = _world.AddArea();
        _world.Connect(start, behind);
        _world.SetSteps(SampleTypes.Barricade, Step(Key.SoftCurrency, 1), Step(Key.SoftCurrency, 1));
        var barricade = _world.AddObject(SampleTypes.Barricade, 1, 1);
        _world.Unveil(start);

        // The first of two steps. The barricade still blocks the way and its ground.
        _world.Execute(new ZoneCompleteBuildingStepAction { Id = barricade });
        Assert.False(Fog.IsGroupUnveiled(behind));
        Assert.False(_world.Simulation.Grid.IsPlacementValid(Key.Deco_FlowerPotA3, Home, 1, 1, 0));

        _world.Execute(new ZoneCompleteBuildingStepAction { Id = barricade });
        Assert.True(Fog.IsEntityRemoved(barricade));
        Assert.Single(_world.Published<UnveilGroupClearedEvent>());
        Assert.True(_world.Simulation.Grid.IsPlacementValid(Key.Bakery, Home, 0, 1, 1));
    }

    [Fact]
    public void A_quest_brings_in_its_hidden_object_also_right_after_loading()
    {
        var quest = new EntityId(70);
        var quests = _world.Design.ZoneQuestsConfig;
        _world.AddOpenArea();
        _world.SetSteps(Key.LargeCampFire, Step(Key.Wheat, 1));
        var fire = _world.AddObject(Key.LargeCampFire, 1, 1, hidden: true);
        _world.AddQuest(quest);
        quests.Unveils.Add(new() { QuestId = quest, EntityId = fire, Trigger = QuestLifecycleEvent.QuestComplete });
        _world.Execute(new Change(zone => zone.Quests.SetupInitialQuests()));
        Assert.False(Fog.IsEntityUnveiled(fire));

        // Loading rebuilds the simulation, so the link from quest to object must be restored from
        // the design and the saved quests.
        _world.Reload();
        _world.Execute(new Change(zone => zone.Quests.CompleteQuest(quest)));

        Assert.True(_world.Simulation.Construction.IsUnderConstruction(fire));
        // The area was open before. The event is published for the object alone and lists no
        // groups.
        Assert.Empty(_world.Published<UnveilGroupDiscoveredEvent>().Single().Groups);
        Assert.Empty(_world.MessagesOf(new Change(zone => zone.UnveilLogic.UnveilEntity(fire))));
    }

    [Fact]
    public void A_bush_grows_new_fruit_once_the_old_is_picked()
    {
        var area = _world.AddArea();
        var bush = _world.AddBerryBush(3, 3);
        _world.Unveil(area);
        _world.Now = _world.Now.AddHours(1);
        _world.Execute(new Change(zone => zone.ResourceFactoryLogic.SpawnResource(bush)));

        var fruit = _world.Simulation.ResourceFactory.GetResourceItemId(bush);
        // The fruit didn't exist when the map was set up and has to take over the area of its
        // bush.
        Assert.Equal(area, Fog.GetUnveilGroupFromEntity(fruit));
        _world.Execute(Tap(fruit));

        Assert.Equal(1, _world.Stock(Key.Wheat));
        // Picking the fruit starts the next one without another call.
        Assert.True(_world.Simulation.ResourceFactory.HasResourceInProduction(bush, _world.Now));
    }

    [Fact]
    public void A_stage_that_is_removed_is_under_fog_again()
    {
        var woods = _world.AddStage(50);
        _world.AddOpenArea(woods);
        var grass = _world.AddObject(Key.LongGrass, 1, 1, stage: woods);
        _world.Execute(Tap(grass));

        _world.Simulation.RemoveStageContainer(woods);

        Assert.False(Fog.IsCellUnveiled(woods, new Cell(1, 1)));
        // The map itself is kept: even the grass that was collected is still listed in its group.
        Assert.Equal([grass], Fog.GetEntitiesInUnveilGroup(Fog.GetUnveilGroupFromEntity(grass)));
    }

    [Theory]
    [InlineData(None, true)]
    [InlineData(IgnoredByGuidance, false)]
    [InlineData(ContainsBlocker, false)]
    public void Guidance_leads_to_the_obstacles_of_the_nearest_open_area(ZoneStageUnveilGroupFlags between, bool isReachable)
    {
        UnveilGroupId[] areas = [_world.AddOpenArea(), _world.AddOpenArea(), _world.AddArea(between), _world.AddArea()];
        _world.Connect(areas);
        var far = _world.AddObject(Key.LongGrass, 1, 1);
        var near = _world.AddObject(Key.LongGrass, 1, 5);
        _world.AddObject(Key.Boulder, 2, 5);

        // The target is the fourth area. If the way there is free, guidance picks the grass of the
        // second area, as that lies nearer than the first, and leaves out the boulder. A flagged
        // area in between cuts the way, and nothing is left to point at.
        Assert.Equal(isReachable ? [near] : [], Fog.GetGuidanceEntities(areas[3]));
        // An area that is open itself leads to its own obstacles.
        Assert.Equal([far], Fog.GetGuidanceEntities(areas[0]));
    }

    [Fact]
    public void Hints_reach_through_areas_that_are_clear_already()
    {
        UnveilGroupId[] areas = [_world.AddOpenArea(), _world.AddArea(), _world.AddArea(), _world.AddArea()];
        _world.Connect(areas);
        // A second neighbour of the open area. Its blocker keeps it out of the result.
        _world.Connect(areas[0], _world.AddArea(ContainsBlocker));
        _world.AddObject(Key.LongGrass, 1, 9);

        // The second area is empty, so the search goes on through it to the third. The grass there
        // ends it, and the fourth isn't listed.
        Assert.Equal([areas[1], areas[2]], Fog.GetNeighborsOfAllUnveiledGroups(Home));
    }
}
