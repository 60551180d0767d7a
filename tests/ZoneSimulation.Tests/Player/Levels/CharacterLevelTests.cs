/*
 * Follows the player character's experience from the gain to the confirmed level. The constructor
 * sets a short track of three levels with thresholds 10, 20 and 30 and starts the player at level
 * 1 with 5 points. Gains go in through an inventory action or straight through the level logic;
 * the tests then compare level, storage, the queue of unconfirmed levels and the order of
 * published events.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Levels;

public class CharacterLevelTests
{
    private readonly World _world = new();

    public CharacterLevelTests()
    {
        _world.Design.LevelConfigs =
            [new() { Target = Key.PlayerCharacter, levelDefinitions = [Definition(10), Definition(20), Definition(30)] }];
        _world.Player.LevelData = [new() { ZoneType = Key.PlayerCharacter, Level = 1, Xp = 5 }];
    }

    [Fact]
    public void Experience_raises_levels_until_the_last()
    {
        // 5 + 40 = 45 points: 10 are spent to reach level 2 and 20 to reach level 3, which leaves
        // 15. The wheat is 20 + 30, the rewards of the two levels reached; the 10 of level 1 are
        // not paid.
        Gain(40);
        Assert.Equal((3, 15), (_world.Simulation.LevelXp.Level, _world.Simulation.LevelXp.Xp));
        Assert.Equal([new(Key.Wheat, 50)], _world.Player.StorageContent);
        Assert.Equal([2, 3], _world.Player.UnconfirmedLevelUps);

        Gain(1);
        Assert.Equal(16, _world.Simulation.LevelXp.Xp);
        // 16 + 100 would pass the threshold of the last level, so the points stop at 30 and no
        // further level comes.
        Gain(100);

        Assert.Equal(30, _world.Simulation.LevelXp.Xp);
        // The values are level, points, points before and threshold. A level-up tells 0 points
        // with the threshold just passed; the closing event of a gain tells the final points,
        // those held before the gain and the threshold now in force.
        Assert.Equal(
            [new(2, 0, 0, 10), new(3, 0, 0, 20), new(3, 15, 5, 30), new(3, 16, 15, 30), new(3, 30, 16, 30)],
            _world.Published<ZoneCharacterLevelXpInfoEvent>());
    }

    [Fact]
    public void A_level_may_come_without_rewards()
    {
        // Index 1 is level 2. The gain of 5 brings the points to exactly 10, which is enough to
        // rise.
        _world.Design.LevelConfigs[0].levelDefinitions[1] = new() { XpNeededForNextLevel = 20 };
        Gain(5);
        Assert.Equal([2], _world.Player.UnconfirmedLevelUps);
    }

    [Fact]
    public void A_new_level_starts_its_quests_pays_and_fills_the_board_before_it_is_announced()
    {
        var quest = new EntityId(8000);
        _world.AddQuest(quest);
        _world.Design.ZoneQuestsConfig.LevelReachedTrigger.Add(new() { QuestId = quest, Level = 2 });
        Type[] steps =
        [
            typeof(ZoneQuestStartedEvent), typeof(ZoneCharacterLevelXpInfoEvent), typeof(ZoneStorageChangedEvent),
            typeof(ZoneOrderAddedToBoardEvent), typeof(ZoneCharacterLevelUpInfoEvent),
        ];

        // The first words of the quest wait for the player to confirm the level, so it must be known by then.
        List<int> unconfirmedAtStart = [];
        _world.Hub.Subscribe<ZoneQuestStartedEvent>(_ => unconfirmedAtStart.AddRange(_world.Player.UnconfirmedLevelUps ?? []), this);

        var told = _world.MessagesOf(new Change(zone => zone.LevelXpLogic.IncreaseXp(5)));

        Assert.Equal([2], unconfirmedAtStart);
        // Intersect keeps the order of told and drops repeats, so this compares when each type of
        // message first appeared and ignores other types.
        Assert.Equal(steps, told.Intersect(steps));
        Assert.Equal([new(2, 0, 0, 10), new(2, 0, 5, 20)], _world.Published<ZoneCharacterLevelXpInfoEvent>());
        Assert.Equal(ItemCollectContext.LevelUp, _world.Published<ZoneItemAddedOrRemovedEvent>().Single().Context);
    }

    [Fact]
    public void Levels_are_confirmed_one_by_one()
    {
        _world.Player.UnconfirmedLevelUps = [2, 3, 2];
        _world.Execute(new ZoneConfirmLevelUpAction { Level = 2 });

        // One confirmation takes away the first matching entry; the second 2 stays queued.
        Assert.Equal([3, 2], _world.Player.UnconfirmedLevelUps);
        Assert.Equal([new(2)], _world.Published<ZoneLevelUpConfirmedEvent>());
        _world.Refuses(new ZoneConfirmLevelUpAction { Level = 4 }, "Level 4 was not found in queued levels");
    }

    [Fact]
    public void A_level_unlocks_buildings_and_recipes()
    {
        _world.Design.TypeUnlocks =
        [
            new() { ZoneType = Key.Dough, UnlockLevels = [2] },
            new() { ZoneType = Key.Bakery, UnlockLevels = [1, 2] },
            new() { ZoneType = Key.Dairy, UnlockLevels = [3] },
            new() { ZoneType = Key.FeedMill },
        ];

        // Bakery is listed although level 1 unlocks it too, and comes with a count of 1. FeedMill
        // has no unlock levels and is left out, as is Dairy, which waits for level 3.
        var rewards = _world.Simulation.LevelXp.GetRewardsForLevel(2);
        Assert.Equal([new(Key.Bakery, 1)], rewards.UnlockedBuildings);
        Assert.Equal([Key.Dough], rewards.UnlockedRecipes);
        Assert.Equal([new(Key.Wheat, 20)], rewards.ItemRewards);
    }

    private static ZoneLevelDefinition Definition(int xp) => new() { XpNeededForNextLevel = xp, LevelUpRewards = [new(Key.Wheat, xp)] };

    /// <summary>
    /// Experience is handed out as an item of type CharacterXp, so a gain takes the same way as a
    /// change of inventory.
    /// </summary>
    private void Gain(int xp) =>
        _world.Execute(new Modules.ZoneSimulation.Actions.Admin.ZoneChangeInventoryAction { Item = new ZoneIntData(Key.CharacterXp, xp) });
}
