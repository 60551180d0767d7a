/*
 * Checks the questions that can be asked about quests: their place in a line, their sorting,
 * promised rewards, goals and names. Several tests only fill the design and ask at once, since
 * those answers don't depend on a running quest. Others call Start first, because the answer
 * concerns active quests.
 */
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class QuestQueryTests
{
    private readonly StoryWorld _game = new();

    [Fact]
    public void A_line_is_counted_both_ways_and_leads_to_its_running_quest()
    {
        // A is entered as completed before Start, so the evaluation starts B, and the line A, B,
        // C, D has its running quest in second place.
        _game.Quest(A).Quest(B, after: A).Quest(C, after: B).Quest(D, after: C).World.Player.CompletedQuests.Add(A);
        _game.Start();

        // The counts go by position, not by progress: A and B lie before C and D after it,
        // although only A has really been completed.
        Assert.Equal((2, 1), (_game.Quests.GetCompletedQuestAmountInQuestLine(C), _game.Quests.GetRemainingQuestAmountInQuestLine(C)));
        Assert.Equal((B, B), (_game.Quests.GetFirstAvailableQuestInQuestLine(D), _game.Quests.GetFirstAvailableQuestInQuestLine(B)));
        // B's predecessor is already completed, so nothing is left that would have to unlock it.
        Assert.False(_game.Quests.TryGetQuestRequiredToUnlockQuest(B, out _));
    }

    [Fact]
    public void A_line_in_a_circle_ends_where_it_meets_itself()
    {
        // A, B and C wait for each other in a circle, and D hangs on C. A walk without a check for
        // visited quests would never end.
        _game.Quest(A, after: C).Quest(B, after: A).Quest(C, after: B).Quest(D, after: C);
        List<EntityId> dependencies = [];

        _game.Quests.GetQuestDependenciesOfQuest(D, dependencies);

        // Going back from D passes C, B and A before meeting C again. The list holds them in
        // reverse, with the farthest first.
        Assert.Equal([A, B, C], dependencies);
        // Three quests lie before D. Going forward from A finds B and C, then returns to A and
        // stops at 2.
        Assert.Equal((3, 2), (_game.Quests.GetCompletedQuestAmountInQuestLine(D), _game.Quests.GetRemainingQuestAmountInQuestLine(A)));
        Assert.Equal(A, _game.Quests.GetFirstAvailableQuestInQuestLine(D));
    }

    [Fact]
    public void Quests_are_sorted_by_skin_then_by_their_place_in_the_design()
    {
        _game.Quest(A).Quest(B, stage: Forest).Quest(C).Quest(D);
        _game.Story.Skins.AddRange(
            new() { QuestId = A, Value = ZoneQuestSkin.RiftMission }, new() { QuestId = D, Value = ZoneQuestSkin.TileStageEvent });
        _game.Start();

        // The skin outweighs the design order: D moves to the front and A to the back. B and C
        // have no skin and keep their design order, even though B lies in another stage.
        Assert.Equal([D, B, C, A], _game.Quests.GetAllActiveQuests(sort: true, excludeHidden: true));
    }

    [Fact]
    public void A_quest_whose_event_is_switched_off_is_neither_listed_nor_moved_on()
    {
        _game.Quest(A).Collect(A, Key.Wheat, 1).Story.Skins.Add(new() { QuestId = A, Value = ZoneQuestSkin.ChestEvent });
        _game.Start();

        // The wheat would meet the goal, but the chest event is not running in a new world, so the
        // quest stays Active and is missing even from the unfiltered list.
        _game.Give(Key.Wheat, 1);

        Assert.Equal([QuestState.Active], _game.States(A));
        Assert.Empty(_game.Quests.GetAllActiveQuests(sort: false, excludeHidden: false));
    }

    [Fact]
    public void The_promised_rewards_hold_unlocked_buildings_but_no_features()
    {
        _game.Quest(A).Rewards(A, new(Key.QuestsFeature, 1), Coins(5));
        _game.Story.Unlocks.AddRange(new() { QuestId = A, UnlockType = Key.Wheat }, new() { QuestId = A, UnlockType = Key.Bakery });

        // The feature is dropped from the rewards, and of the two unlocks only the bakery is a
        // building. It is listed as amount 1 behind the regular rewards.
        Assert.Equal([Coins(5), new(Key.Bakery, 1)], _game.Quests.GetQuestRewards(A));
    }

    [Fact]
    public void Goals_are_listed_by_kind_or_by_their_index()
    {
        _game.Quest(A).Collect(A, Key.Wheat, 3, Goal);
        _game.Story.ActionPerformedConditions.Add(
            new() { QuestId = A, ConditionId = OtherGoal, Action = Key.QuestActionSwitchStage, StageId = Forest, Times = 1 });
        // Only OtherGoal gets an index. Goal has none and still sorts ahead of index 1.
        _game.Story.QuestConditionToIndex.Add(new() { EntityId = OtherGoal, Value = 1 });

        Assert.Equal([Goal, OtherGoal], _game.Quests.GetAllConditionsOfQuest(A, sorted: true));
        // Here the goals are grouped by kind, so the action comes before the collecting, the
        // reverse of the sorted list above.
        Assert.Equal(
            ["[Do 1 x QuestActionSwitchStage Forest: False]", "[Collect 3 x Wheat: False]"],
            _game.Quests.GetAdminToolInfo(A).Select(goal => goal.ToString()));
        Assert.Equal((Forest, Key.None), _game.Zone.QuestSystems.GetConditionInfo(A, OtherGoal).GetIconInfo(OtherGoal));
    }

    [Fact]
    public void The_system_that_lists_a_quest_names_it_with_unsigned_ids()
    {
        // Uses milestones in place of the story, so the lookup has to find which system owns the
        // quest.
        var milestones = _game.World.Design.ZoneStageMilestonesConfig;
        var quest = new EntityId(-1);
        _game.Quest(quest, system: milestones).Collect(quest, Key.Wheat, 1, Goal, milestones);

        // The id -1 is written as an unsigned 32-bit number, 4294967295. A is in no system, so
        // asking for its name is refused.
        Assert.Equal("Quests.Key4294967295.goal_description_7101", _game.Zone.QuestSystems.GetName(quest));
        _game.World.Refuses(new Change(zone => zone.QuestSystems.GetName(A)), $"Quest {A} does not belong to any feature");
    }
}
