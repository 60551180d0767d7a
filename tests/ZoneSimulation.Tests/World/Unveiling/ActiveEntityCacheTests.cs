using Pallmere.ZoneSimulation.Tests.Simulation;

namespace Pallmere.ZoneSimulation.Tests.Unveiling;

public class ActiveEntityCacheTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage, Cave = new(77);

    private readonly List<EntityId> _unveiledByQuest = [];
    private readonly ActiveEntityCache _cache;

    /// <summary>At home, 1 was removed and 3 and 4 are hidden. In the cave there is 5, but nothing to unveil.</summary>
    public ActiveEntityCacheTests()
    {
        var world = new World();
        foreach (var id in Enumerable.Range(1, 5))
            world.Config.Stages[0].StageObjects.Add(new() { EntityId = new(id), StageId = HomeStage, Hidden = id is 3 or 4 });

        var zone = new RecordedZone()
            .Answer("GameDesign", new ZoneGameDesignAccess(world.Config))
            .Answer("UnveilLogic.GetUnveiledGroups", x => new HashSet<UnveilGroupId> { new(x[0]!.Equals(HomeStage) ? 1 : 2) })
            .Answer("UnveilLogic.GetEntitiesInUnveilGroup", x => x[0]!.Equals(new UnveilGroupId(1)) ? Ids(1, 2, 3, 4) : Ids(5))
            .Answer("UnveilLogic.IsEntityRemoved", x => x[0]!.Equals(new EntityId(1)))
            .Answer("Quests.IsEntityUnveiledByQuest", x => _unveiledByQuest.Contains((EntityId)x[0]!));
        _cache = new ActiveEntityCache(zone.Locator, [HomeStage]);
    }

    [Fact]
    public void Hidden_objects_wait_for_their_quest()
    {
        _unveiledByQuest.Add(new(3));
        Assert.Equal(Ids(2, 3), _cache.GetAll());

        _unveiledByQuest.Add(new(4));
        Assert.False(_cache.Contains(new(4)));
        _cache.AddEntity(new(4), HomeStage);
        _cache.RemoveEntity(new(2), HomeStage);

        Assert.Equal(Ids(3, 4), _cache.GetAll(HomeStage));
        Assert.Equal(
            ["Content:", $"================ Stage: {HomeStage.Key} Count: 2 ===============", "EntityId: 3", "EntityId: 4", ""],
            _cache.Print().Split(Environment.NewLine));
    }

    [Fact]
    public void Stages_without_areas_count_once_they_were_asked_for()
    {
        Assert.False(_cache.Contains(new(5)));
        Assert.Equal(Ids(5), _cache.GetAll(Cave));
        Assert.True(_cache.Contains(new(5)));
        Assert.Equal(Ids(2, 5), _cache.GetAll(EntityId.Invalid));
    }

    [Fact]
    public void Another_stage_can_be_asked_for_while_all_are_walked() =>
        Assert.Equal(Ids(2), _cache.GetAll().Where(_ => _cache.GetAll(Cave).Any()));

    private static List<EntityId> Ids(params IEnumerable<int> keys) => [.. keys.Select(key => new EntityId(key))];
}
