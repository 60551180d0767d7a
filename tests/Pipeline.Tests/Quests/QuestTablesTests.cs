/*
 * Checks ComputeZoneQuestsConfig, which spreads the quest assets over many tables whose rows refer
 * to a quest or to one of its conditions by id. The tests create quests in the folder of one
 * stage, collect them with GetAllQuests and look at which tables received rows. A table must stay
 * empty where a quest has nothing to say, with the exceptions checked below.
 */
using static Pallmere.Pipeline.DavoTransitioningDesignAccess;

namespace Pallmere.Pipeline.Tests;

public sealed class QuestTablesTests : EditorTests
{
    /// <summary>
    /// The quests are filed under this stage's name, and its id 9 has to appear in their stage
    /// rows.
    /// </summary>
    public QuestTablesTests() => AddStage("Fen", new(9), "1");

    [Fact]
    public void Quests_are_listed_by_their_index_and_with_equal_ones_as_they_were_made()
    {
        // There are enough of them to reveal an unstable sort.
        for (var id = 100; id < 140; id++)
            AddQuest(new StoryQuestData { Id = new(id) }, "Fen", $"Quest{id}");
        // Made last, but its index of -1 puts it before the others, which share the default. The
        // expected ids therefore run from 99 to 139.
        AddQuest(new StoryQuestData { Id = new(99), EditorSortingIndex = -1 }, "Fen", "First");

        Assert.Equal(Enumerable.Range(99, 41), ComputeZoneQuestsConfig(GetAllQuests()).Quests.Select(id => id.Key));
    }

    [Fact]
    public void A_quest_gets_rows_only_for_what_it_has()
    {
        // One condition alone makes no alternative, so this quest must not get a row in
        // OrConditions.
        AddQuest(new StoryQuestData { Id = new(10) }, "Fen", "Bare").Conditions.OrConditionConfig.Condition1 = new(1);
        // A trigger level of 0 is a value and not a gap: it still gets its row.
        var full = AddQuest(new StoryQuestData { Id = new(11), LevelReachedTrigger = 0, StartDelayInDays = 2 }, "Fen", "Full");
        full.Dialog.CompleteDialogKey = AddKey<DialogTypeData>(Key.Idle);
        var item = AddEntity<LevelBasedZoneKeyEntityConfigData>(30, "Item");
        full.Conditions.Conditions =
        [
            new PlayerHasConditionWrapper { ConditionId = new(21) },
            new ActionPerformedConditionWrapper { ConditionId = new(22), LevelBasedZoneKeyId = item },
        ];

        var config = ComputeZoneQuestsConfig(GetAllQuests());

        Assert.Equal([9, 9], config.Stages.Select(row => row.StageId.Key));
        Assert.Equal(["Bare", "Full"], config.GameDesignId.Select(row => row.StringValue));
        // These two tables have a row for each quest, even for the bare one.
        Assert.Equal((2, 2), (config.NpcData.Count, config.RiftMissionConfigs.Count));
        Assert.Equal((0, 0), (config.OrConditions.Count, config.FeatureFlagTrigger.Count));
        Assert.Equal(full.Id, Assert.Single(config.LevelReachedTrigger).QuestId);
        Assert.Equal(2, Assert.Single(config.StartDelay).StartDelayInDays);
        Assert.Equal(Key.Idle, Assert.Single(config.Dialog).CompleteDialogKey);
        Assert.Equal(full.Id, Assert.Single(config.PlayerHasConditions).QuestId);
        // The second number is the position of the condition in the quest's list, counted from 0.
        Assert.Equal([(21, 0), (22, 1)], config.QuestConditionToIndex.Select(row => (row.EntityId.Key, row.Value)));
        // The condition refers to an asset, while the exported row carries that asset's entity id,
        // 30.
        Assert.Equal(new() { ConditionId = new(22), LevelBasedZoneKeyId = new(30) }, Assert.Single(config.LevelBasedConditionGoals));
        Assert.Equal([11, 21, 22], full.AllIds);
    }
}
