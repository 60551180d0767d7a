/*
 * Checks which objects the cache regards as active, by stage: those that are neither removed nor
 * waiting for a quest. The constructor prepares five objects on two stages and then builds the
 * cache for the home stage alone. The cave is left out on purpose, so that tests can watch it
 * being loaded on request.
 */
namespace Pallmere.ZoneSimulation.Tests.Unveiling;

public class ActiveEntityCacheTests
{
    private static readonly EntityId HomeStage = EntityIdConstants.HomeStage, Cave = new(77);

    private readonly World _world = new();
    private readonly ActiveEntityCache _cache;

    /// <summary>
    /// On the farm, entity 0 was removed, and 2 and 3 are hidden until their quests are completed. Entity 4 is in the cave.
    /// </summary>
    public ActiveEntityCacheTests()
    {
        _world.AddOpenArea();
        _world.AddOpenArea(_world.AddStage(Cave.Key));
        foreach (var i in Enumerable.Range(0, 5))
            _world.AddObject(Key.LongGrass, i, 1, hidden: i is 2 or 3, stage: i == 4 ? Cave : HomeStage);
        foreach (var hidden in Ids(2, 3))
        {
            _world.AddQuest(QuestOf(hidden));
            _world.Design.ZoneQuestsConfig.Unveils.Add(
                new() { QuestId = QuestOf(hidden), EntityId = hidden, Trigger = QuestLifecycleEvent.QuestComplete });
        }

        _world.Home.RemovedEntities.AddRange(Ids(0));
        _world.Player.CompletedQuests.Add(QuestOf(Id(2)));
        // Built last, because the cache must see the removed object and the completed quest.
        _cache = new ActiveEntityCache(_world.Simulation, [HomeStage]);
    }

    [Fact]
    public void Hidden_objects_wait_for_their_quest()
    {
        Assert.Equal(Ids(1, 2), _cache.GetAll());

        Assert.False(_cache.Contains(Id(3)));
        // Adding an entity by hand doesn't ask about its quest, so 3 becomes active although its
        // quest is open.
        _cache.AddEntity(Id(3), HomeStage);
        _cache.RemoveEntity(Id(1), HomeStage);

        Assert.Equal(Ids(2, 3), _cache.GetAll(HomeStage));
        Assert.Equal(
            ["Content:", $"================ Stage: {HomeStage.Key} Count: 2 ===============", "EntityId: 1002", "EntityId: 1003", ""],
            _cache.Print().Split(Environment.NewLine));
    }

    [Fact]
    public void Stages_without_areas_count_once_they_were_asked_for()
    {
        // Contains doesn't load a stage, but GetAll does. From then on, the cave belongs to the
        // result for all stages, which the invalid id asks for.
        Assert.False(_cache.Contains(Id(4)));
        Assert.Equal(Ids(4), _cache.GetAll(Cave));
        Assert.True(_cache.Contains(Id(4)));
        Assert.Equal(Ids(1, 2, 4), _cache.GetAll(EntityId.Invalid));
    }

    [Fact]
    public void Another_stage_can_be_asked_for_while_all_are_walked() =>
        Assert.Equal(Ids(1, 2), _cache.GetAll().Where(_ => _cache.GetAll(Cave).Any()));

    private static EntityId Id(int index) => new(1000 + index);

    private static List<EntityId> Ids(params IEnumerable<int> indexes) => [.. indexes.Select(Id)];

    /// <summary>
    /// Entity 1002 gets quest 8002, so the ids of both kinds stay apart.
    /// </summary>
    private static EntityId QuestOf(EntityId hidden) => new(hidden.Key + 7000);
}
