/*
 * Checks what quests do to the world around them: weather, removed and unveiled objects, upgrades
 * and characters that move. Every change is a configuration record tied to a moment in a quest's
 * life, and the tests reach those moments through Start, a gift of wheat and the completing
 * action. Objects must be placed first, because the records refer to their ids.
 */
using Modules.ZoneSimulation.Actions.Quests;
using static Modules.GameEnums.ZoneTypeNames;
using static Pallmere.ZoneSimulation.Tests.Story.StoryWorld;

namespace Pallmere.ZoneSimulation.Tests.Story;

public class QuestWorldChangeTests
{
    /// <summary>
    /// A asks for a single wheat, so one gift is enough to go from started to goals completed.
    /// </summary>
    private readonly StoryWorld _game = new StoryWorld().Quest(A).Collect(A, Key.Wheat, 1);

    private ZoneQuestsConfig Story => _game.Story;

    [Fact]
    public void Each_change_comes_at_its_own_moment()
    {
        var grass = _game.Place(Key.LongGrass);
        var tree = _game.Place(Key.PineTreeSmall, hidden: true);
        var stone = _game.Place(Key.Boulder);
        // The upgrade record on the quest names only the object. What the boulder turns into comes
        // from this entry.
        _game.World.Design.UpgradableConfigs.Add(new() { BuildingType = Key.Boulder, UpgradeTo = Key.LongGrass });
        Story.WeatherChanges.Add(
            new() { QuestId = A, StageId = Forest, WeatherCondition = Key.Sun, Trigger = QuestLifecycleEvent.QuestStart });
        // The grass is listed for removal at two moments. By the second one it is already gone,
        // and completing the quest must still succeed.
        Story.Removes.AddRange(
            new() { QuestId = A, EntityId = grass, Trigger = QuestLifecycleEvent.QuestGoalComplete },
            new() { QuestId = A, EntityId = grass, Trigger = QuestLifecycleEvent.QuestComplete });
        // An unveil record can point to a single object or to a whole group. The hidden tree
        // appears with the goal, the fog lifts only on completion.
        Story.Unveils.AddRange(
            new() { QuestId = A, EntityId = tree, Trigger = QuestLifecycleEvent.QuestGoalComplete },
            new() { QuestId = A, UnveilGroupId = Fog, Trigger = QuestLifecycleEvent.QuestComplete });
        Story.QuestEntityUpgradeChanges.Add(new() { EntityId = A, UpgradeEntity = stone, Trigger = QuestLifecycleEvent.QuestComplete });

        (bool Removed, bool Shown, bool Unveiled, Key Stone) Look() => (
            _game.Zone.UnveilLogic.IsEntityRemoved(grass),
            _game.Zone.UnveilLogic.IsEntityUnveiled(tree),
            _game.Zone.UnveilLogic.IsGroupUnveiled(Fog),
            _game.Zone.ZoneTypeLogic.Get(stone));

        _game.Start();
        // The weather changes in Forest although the quest itself belongs to the home stage.
        Assert.Equal(Key.Sun, _game.Zone.WeatherLogic.GetWeatherCondition(Forest));
        Assert.Equal((false, false, false, Key.Boulder), Look());

        _game.Give(Key.Wheat, 1);
        Assert.Equal((true, true, false, Key.Boulder), Look());

        _game.World.Execute(new ZoneCompleteQuestAction { Quest = A });
        // The final look happens after a reload, so the removal, both unveils and the upgrade must
        // be part of the saved state.
        _game.World.Reload();
        Assert.Equal((true, true, true, Key.LongGrass), Look());
    }

    [Fact]
    public void A_character_walks_to_a_marker_and_leaves_the_map()
    {
        var npc = _game.Place(Key.InventorNPC);
        _game.Map.StageMarkers.Add(new() { Entity = C, StageId = Home, X = 20, Y = 21 });
        // The first record moves D, which was never placed on the map. It must not keep the next
        // record from moving the real character. Both leave the trigger unset and take effect at
        // the start.
        Story.QuestNPCPositionChangesOnQuestStart.AddRange(
            new() { EntityId = A, NpcEntityId = D, ZoneMarkerId = C },
            new() { EntityId = A, NpcEntityId = npc, ZoneMarkerId = C },
            new() { EntityId = A, NpcEntityId = npc, Park = true, Trigger = QuestLifecycleEvent.QuestGoalComplete });

        _game.Start();
        Assert.Equal(new Cell(20, 21), _game.Zone.LocationLogic.GetCellFromEntity(npc));

        _game.Give(Key.Wheat, 1);
        Assert.True(_game.Zone.LocationLogic.IsParked(npc));
    }

    [Fact]
    public void Of_two_quests_that_unveil_an_entity_the_first_holds_and_later_records_still_count()
    {
        _game.Quest(B, after: A);
        // Serves as a template: each with expression copies the record and changes one field,
        // leaving the others equal.
        var unveil = new QuestUnveilConfig { QuestId = A, EntityId = C, Trigger = QuestLifecycleEvent.QuestComplete };
        // C is claimed by completed A and then by unfinished B, and the first claim holds. D's
        // record follows that duplicate and must still be read.
        Story.Unveils.AddRange(unveil, unveil with { QuestId = B }, unveil with { EntityId = D });
        _game.World.Player.CompletedQuests.Add(A);

        Assert.True(_game.Quests.IsEntityUnveiledByQuest(C));
        Assert.True(_game.Quests.IsEntityUnveiledByQuest(D));
    }

    [Fact]
    public void Cheating_unveils_what_a_quest_upgrades()
    {
        // The boulder lies in the fog, which no quest here unveils by a record of its own.
        var stone = _game.Place(Key.Boulder, Fog);
        // Placing one LongGrass also registers a footprint for the type the boulder is to become.
        _game.Place(Key.LongGrass);
        _game.World.Design.UpgradableConfigs.Add(new() { BuildingType = Key.Boulder, UpgradeTo = Key.LongGrass });
        _game.Quest(B, after: A).Story.QuestEntityUpgradeChanges.Add(new() { EntityId = B, UpgradeEntity = stone });

        // Only A is cheated. That lets B start, and B's upgrade goes through within the same call
        // despite the fog.
        _game.Do(zone => zone.Quests.CheatCompleteQuest(A));

        Assert.Equal(Key.LongGrass, _game.Zone.ZoneTypeLogic.Get(stone));
    }
}
