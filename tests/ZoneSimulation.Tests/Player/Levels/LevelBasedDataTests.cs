/*
 * Checks the tables that turn a player level into an amount or an item. The constructor sets up
 * one table of each kind and an active quest whose condition refers to both. The tests ask the
 * level-based data logic directly with a level, or with a condition id, in which case the level
 * comes from the stored quest.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Levels;

public class LevelBasedDataTests
{
    private static readonly EntityId Amounts = new(1), Items = new(2), Goal = new(3), Quest = new(4);

    private readonly IZoneLevelBasedDataInfo _data;

    public LevelBasedDataTests()
    {
        var world = new World();
        world.Design.LevelBasedAmounts =
            [new() { Id = Amounts, Levels = [new() { PlayerLevel = 1, Amount = 10 }, new() { PlayerLevel = 5, Amount = 20 }] }];
        world.Design.LevelBasedItems =
        [
            new()
            {
                Id = Items,
                Levels = [new() { PlayerLevel = 3, ZoneType = Key.Milk }, new() { PlayerLevel = 5, ZoneType = Key.Eggs }],
            },
        ];

        var story = world.Design.ZoneQuestsConfig;
        world.AddQuest(Quest);
        // Wheat and 1 are the designed goal, which the two tables linked in the next line
        // override.
        story.ResourceCollectedConditions.Add(new() { QuestId = Quest, ConditionId = Goal, Resource = Key.Wheat, Amount = 1 });
        story.LevelBasedConditionGoals.Add(new() { ConditionId = Goal, LevelBasedAmountId = Amounts, LevelBasedZoneKeyId = Items });
        world.Home.QuestsData.Add(new() { EntityId = Quest, State = QuestState.Active, StartLevel = 5 });
        _data = world.Simulation.LevelBasedDataLogic;
    }

    /// <summary>
    /// Levels below the first row take that row: level 0 gives 10, and level 4 is one short of the
    /// second row. At 5 the second row begins, and it holds for higher levels such as 50.
    /// </summary>
    [Theory]
    [InlineData(0, 10, Key.Milk)]
    [InlineData(4, 10, Key.Milk)]
    [InlineData(5, 20, Key.Eggs)]
    [InlineData(50, 20, Key.Eggs)]
    public void A_level_takes_the_last_row_that_it_reached(int level, int amount, Key item)
    {
        Assert.Equal(amount, _data.GetLevelBasedAmount(Amounts, level));
        Assert.Equal(item, _data.GetLevelBasedItem(Items, level));
        // The id belongs to the table of amounts, so the item half of the pair stays null.
        Assert.Equal((amount, null), _data.GetLevelBasedData(Amounts, level));
    }

    [Fact]
    public void What_no_table_decides_stays_as_designed()
    {
        var data = new ZoneLevelBasedIntData { Data = new ZoneIntData(Key.Wheat, 3) };
        Assert.Equal(data.Data, _data.GetLevelBasedIntData(data, 5));
        // Amount and item are replaced independently: here 3 becomes 20 and Wheat stays; in the
        // next line Wheat becomes Eggs and 3 stays.
        Assert.Equal(new ZoneIntData(Key.Wheat, 20), _data.GetLevelBasedIntData(data with { LevelBasedAmount = Amounts }, 5));
        Assert.Equal(new ZoneIntData(Key.Eggs, 3), _data.GetLevelBasedIntData(data with { LevelBasedZoneType = Items }, 5));
    }

    [Fact]
    public void Goals_are_set_by_the_level_at_which_their_quest_began()
    {
        // StartLevel 5 picks the second row of both tables.
        Assert.Equal((20, Key.Eggs), (_data.GetQuestConditionAmount(Goal), _data.GetQuestConditionItem(Goal)));
        // A quest's id is not a condition's id, so no goal is found and the answer is null,
        // without an exception.
        Assert.Null(_data.GetQuestConditionAmount(Quest));
    }
}
