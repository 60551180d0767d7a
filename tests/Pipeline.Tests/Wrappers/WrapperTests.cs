/*
 * Tests the rules that wrappers keep when they take a config record and give it back: which assets
 * a field accepts, what happens to unknown keys and absent lists, and where ids come from. Most
 * tests pass a record in through the constructor or SetValue and read it with ToConfig, whose
 * argument supplies the id that the wrapper doesn't hold. Assets must be in the Registry before a
 * key can be resolved.
 */
namespace Pallmere.Pipeline.Tests;

public sealed class WrapperTests : EditorTests
{
    [Fact]
    public void An_asset_of_the_wrong_kind_is_refused_and_the_field_keeps_its_value()
    {
        AddKey<CharacterTypeData>(Key.TutorialNPC);
        AddKey<IconTypeData>(Key.Wheat);
        var wrapper = new QuestNpcDataWrapper(new QuestNpcData { NPC = Key.TutorialNPC }, Registry);

        Fails(
            "Could not set 'QuestNpcData.NPC' to Wheat - Expected type: CharacterTypeData, Applied type: IconTypeData.\n"
            + "Either loosen the type restrictions in the config or change the value you want to apply to an allowed type.",
            () => wrapper.SetValue(new QuestNpcData { NPC = Key.Wheat }, Registry));
        // The refused SetValue must leave the earlier character in place.
        Assert.Equal(Key.TutorialNPC, wrapper.ToConfig(new EntityId(1)).NPC);
        // The number of Wheat belongs to a registered icon, so it is found but can't serve as a
        // quest.
        Assert.Throws<InvalidCastException>(() => new ZoneUnlockConfigWrapper(new() { UnlockQuestIds = [new((int)Key.Wheat)] }, Registry));
    }

    [Fact]
    public void An_unknown_key_reads_as_none_in_its_place_until_it_is_registered()
    {
        AddKey<IconTypeData>(Key.Wheat);
        // Corn isn't registered yet. It reads as None but keeps its slot, so Wheat stays third.
        var wrapper = new ZoneCollectionConfigWrapper(new() { RequiredResource = [Key.Corn, Key.None, Key.Wheat] }, Registry);
        Assert.Equal([Key.None, Key.None, Key.Wheat], wrapper.ToConfig(Key.Mug).RequiredResource);

        AddKey<IconTypeData>(Key.Corn);
        // The same wrapper now gives Corn without another SetValue, so it must have remembered the
        // key.
        Assert.Equal([Key.Corn, Key.None, Key.Wheat], wrapper.ToConfig(Key.Mug).RequiredResource);
    }

    [Fact]
    public void Absent_lists_come_back_empty_and_absent_arrays_absent()
    {
        // A default record has null in all its lists and arrays. The difference matters to
        // callers, who can loop over the lists but must check the array Ingredients for null.
        var recipe = new ZoneRecipeConfigWrapper(default, Registry).ToConfig(Key.Wheat);
        var unlock = new ZoneUnlockConfigWrapper(default, Registry).ToConfig(Key.Wheat);
        var milestones = new ZoneStageMilestonesRewardConfigWrapper();
        milestones.SetValue(default, Registry);

        Assert.Empty(recipe.ProductionLocations);
        Assert.Null(recipe.Ingredients);
        Assert.Empty(unlock.UnlockQuestIds);
        Assert.Empty(milestones.ToConfig().FinalRewards);
    }

    [Fact]
    public void An_unveil_group_keeps_its_own_id_and_takes_the_stage_that_it_is_given()
    {
        // Three different numbers show the source of each id: 5 comes from the record, 7 from the
        // argument, and the record's own stage 6 is dropped.
        var group = new ZoneStageUnveilGroupConfigWrapper(new() { Id = new(5), StageId = new(6) }, Registry).ToConfig(new EntityId(7));

        Assert.Equal((5, 7), (group.Id.Key, group.StageId.Key));
    }

    [Fact]
    public void A_goal_is_read_and_written_without_knowing_its_kind()
    {
        IQuestConditionWrapper goal = new PlayerHasConditionWrapper();
        // Only ConditionId is set. The 7 expected for QuestId below shows that the quest's id is
        // taken from it.
        goal.SetValueReflected(new PlayerHasCondition { ConditionId = new(7), Amount = 3 });
        // Another kind of condition is refused, and the amount stays 3 instead of becoming 5.
        var refusal = Assert.Throws<ArgumentException>(() => goal.SetValueReflected(new ResourceCollectedCondition { Amount = 5 }));

        Assert.StartsWith("Can't set value of ", refusal.Message);
        var record = Assert.IsType<PlayerHasCondition>(goal.ToConfig());
        Assert.Equal((7, 7, 3), (record.QuestId.Key, record.ConditionId.Key, record.Amount));
    }

    [Fact]
    public void Order_ids_are_searched_tutorial_first_and_replaced_one_at_a_time()
    {
        var board = AddKey<IconTypeData>(Key.Orderboard);
        board.AddConfig(new ZoneOrderBoardConfig
        {
            TutorialOrders = Orders(7, 9),
            OrdersByLevel = [new() { Orders = Orders(9) }, new() { Orders = Orders(10, 11) }],
        });

        // The id 9 occurs in the tutorial and in the first level. The first call changes the
        // tutorial's to 12, the second the level's to 13, and the third finds none and returns
        // false.
        Assert.True(board.ReplaceId(9, 12));
        // The board's own id comes first, then the tutorial orders, then the levels in turn.
        Assert.Equal([board.Id, 7, 12, 9, 10, 11], board.AllIds);
        Assert.True(board.ReplaceId(9, 13));
        Assert.False(board.ReplaceId(9, 14));
        Assert.Equal(13, board.GetConfig<ZoneOrderBoardConfig>().OrdersByLevel[0].Orders[0].OrderId.Key);
        // An order has no name of its own, so its alias is made from the board's name and the id.
        Assert.Equal(("Orderboard-SubConfig10", IdContext.EntitySubConfig), (board.GetIdData(10).Alias, board.GetIdData(10).IdContext));
        Fails("Id 8 is not part of ZoneKey Orderboard", () => board.GetIdData(8));

        static List<ZoneOrderConfigData> Orders(params List<int> ids) => ids.Select(id => new ZoneOrderConfigData { OrderId = new(id) });
    }
}
