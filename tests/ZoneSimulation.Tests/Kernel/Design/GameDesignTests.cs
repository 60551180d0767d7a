/*
 * Checks ZoneGameDesignAccess, which offers the stage, player and guild configs as lookups by key.
 * Stage objects and milestone rewards are gathered from the stages and must follow when a stage is
 * added, replaced or removed. Player lists are read from the shared _player object, which is why
 * tests can still fill it after the constructor has built _design, as long as they do so before
 * the first lookup.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Design;

public class GameDesignTests
{
    private static readonly EntityId Farm = new(100);
    private static readonly EntityId Forest = new(200);
    private static readonly EntityId Barn = new(1);
    private static readonly EntityId Oak = new(2);

    /// <summary>
    /// The constructor passes this same object on, so lists assigned to it in a test reach _design.
    /// </summary>
    private readonly ZonePlayerConfig _player = new()
    {
        ZoneQuestsConfig = new(),
        ZoneStageMilestonesConfig = new(),
        ZoneEventMilestonesConfig = new(),
    };

    private readonly ZoneGameDesignAccess _design;

    public GameDesignTests()
    {
        List<ZoneStageConfig> stages = [Stage(Farm, Object(Barn, x: 1)), Stage(Forest, Object(Oak, x: 2))];
        _design = new(new ZoneConfigContainer(stages, _player, new ZoneGuildConfig()));
    }

    [Fact]
    public void Records_follow_the_stages_that_come_and_go()
    {
        Assert.Equal(2, _design.StageObjects.Get(Oak).X);
        Assert.True(_design.StageMilestoneGd.StageMilestoneRewards.ContainsKey(Farm));

        // Barn moves from first to second place in the new stage, so the lookup must find it by id
        // and not by its old position.
        Assert.True(_design.ReplaceStageConfig(Farm, Stage(Farm, Object(new EntityId(3), x: 3), Object(Barn, x: 4))));
        Assert.Equal(4, _design.StageObjects.Get(Barn).X);

        // Removing a stage takes its objects and milestone rewards along but leaves those of other
        // stages, such as Oak.
        _design.RemoveStageConfig(Farm);
        Assert.False(_design.StageObjects.Contains(Barn));
        Assert.False(_design.StageMilestoneGd.StageMilestoneRewards.ContainsKey(Farm));
        Assert.Equal(2, _design.StageObjects.Get(Oak).X);

        // A stage id that is already present is not added again, so X stays 5. Replacing works the
        // other way round and returns false for an unknown stage.
        _design.AddStageConfig(Stage(Farm, Object(Barn, x: 5)));
        _design.AddStageConfig(Stage(Farm, Object(Barn, x: 6)));
        Assert.Equal(5, _design.StageObjects.Get(Barn).X);
        Assert.False(_design.ReplaceStageConfig(new EntityId(300), Stage(new EntityId(300))));
    }

    /// <summary>
    /// Lists that the configs leave out can be queried without a null check. After the lookup the
    /// player config itself holds a Pricing list.
    /// </summary>
    [Fact]
    public void Missing_lists_count_as_empty()
    {
        Assert.False(_design.Pricing.Contains(Key.Wheat));
        Assert.NotNull(_player.Pricing);
        Assert.Empty(_design.SkipTime);
        Assert.Empty(_design.BaseQuestGd.Quests);
        Assert.Empty(_design.EventMilestoneGd.ConditionsFromQuest);
    }

    /// <summary>
    /// Both lookups are built from the same NpcConfig list, one by NpcType and one by BuildingType.
    /// </summary>
    [Fact]
    public void One_list_can_be_read_by_two_keys()
    {
        _player.NpcConfig = [new ZoneNpcConfig { NpcType = Key.BakeryNPC, BuildingType = Key.Bakery }];

        Assert.Equal(Key.Bakery, _design.NpcConfig.Get(Key.BakeryNPC).BuildingType);
        Assert.Equal(Key.BakeryNPC, _design.NpcConfigByBuilding.Get(Key.Bakery).NpcType);
    }

    [Fact]
    public void Quests_know_their_priority_and_their_goals()
    {
        var first = new EntityId(11);
        var second = new EntityId(12);
        _player.ZoneQuestsConfig = new()
        {
            Quests = [first, second],
            ResourceCollectedConditions = [new() { QuestId = second, ConditionId = new EntityId(21) }],
            ActionPerformedConditions = [new() { QuestId = second, ConditionId = new EntityId(22) }],
            PlayerHasUnveiledConditions = [new() { QuestId = first, ConditionId = new EntityId(23) }],
        };

        var quests = _design.BaseQuestGd;
        // The priority of a quest is its position in Quests, starting at 0.
        Assert.Equal((0, 1), (quests.QuestPriority.Get(first), quests.QuestPriority.Get(second)));
        // Conditions are joined type by type, with performed actions before collected resources,
        // whatever the order of their ids. The unveiled condition is not part of this list, so the
        // first quest has no entry, but its own design still finds it by quest.
        Assert.Equal([22, 21], quests.ConditionsFromQuest[second].Select(condition => condition.QuestConditionId.Key));
        Assert.False(quests.ConditionsFromQuest.ContainsKey(first));
        Assert.Equal(second, quests.ActionPerformedDesign.ByConditionId.Get(new EntityId(22)).QuestId);
        Assert.Single(quests.PlayerHasUnveiledConditionDesign.ByQuestId.Get(first));
    }

    private static ZoneStageConfig Stage(EntityId id, params ZoneWorldObjectConfig[] objects) =>
        new() { StageId = id, StageObjects = [.. objects] };

    private static ZoneWorldObjectConfig Object(EntityId id, int x) => new() { EntityId = id, X = x };
}
