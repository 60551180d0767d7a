/*
 * Checks the accessors and editor models that read and write configuration records: a list keyed
 * by one field, a table with one record per entity, the highlight derived from a placeholder, and
 * the world puzzles of a stage. The tests first create the assets they need through the helpers of
 * EditorTests. Where they write, they read back through the same accessor or a newly opened one,
 * which shows whether the change reached the asset.
 */
using System.Numerics;

namespace Pallmere.Pipeline.Tests;

public sealed class AccessorTests : EditorTests
{
    [Fact]
    public void A_list_refuses_a_key_twice_and_can_still_be_opened()
    {
        Create(new ZonePlayerLevelConfigListWrapper(), "Levels");
        var levels = ListConfigs.OpenPlayerLevels();
        levels.Add(new() { PlayerLevel = 1 });
        levels.Add(new() { PlayerLevel = 2 });

        // PlayerLevel alone is the key, so a different MaxEnergy does not make this a new record.
        // Replacing is left to Set, which in turn refuses a key that is not there.
        Assert.Throws<ArgumentException>(() => levels.Add(new() { PlayerLevel = 1, MaxEnergy = 5 }));
        levels.Set(new() { PlayerLevel = 1, MaxEnergy = 7 });

        // The list is opened a second time to read what was stored. The replaced record keeps its
        // place, and level 2 still has the default MaxEnergy of 0.
        Assert.Equal([(1, 7), (2, 0)], ListConfigs.OpenPlayerLevels().Select(level => (level.PlayerLevel, level.MaxEnergy)));
        Fails("Try to set using a non-existent key 3", () => levels.Set(new() { PlayerLevel = 3 }));
        levels.Remove(1);
        Fails("Try to remove with a non-existent key 1", () => levels.Remove(1));
        Assert.Equal([2], levels.GetKeys());
    }

    [Fact]
    public void An_entity_table_sees_writes_by_key_but_keeps_its_first_list()
    {
        var id = AddEntity<GenericEntityConfigData>(5, "Fair").EntityId;
        var times = new EntityAccessor<ZoneEventTimeConfig>();
        // This early call matters: GetList keeps the result of its first call, here an empty one,
        // while GetAll reads the records anew.
        Assert.Empty(times.GetList());

        times.Add(new() { EventId = id, EventDurationInDays = 1 });
        times.Set(new() { EventId = id, EventDurationInDays = 2 });

        Assert.Equal(2, Assert.Single(times.GetAll()).EventDurationInDays);
        Assert.Empty(times.GetList());
        times.Remove(id);
        Assert.False(times.Contains(id));
        Fails("Try to remove non-existent config ZoneEventTimeConfig in entity config Fair", () => times.Remove(id));
    }

    [Fact]
    public void A_highlight_is_the_cylinder_around_the_placeholder()
    {
        // With the centre at y = 2 and a size of 6 by 2 by 8, the top lies at 2 + 1 = 3. The
        // radius is half the diagonal of the base, the root of 3² + 4², which is 5.
        AddKey<IconTypeData>(Key.House)
            .AddClassConfig(new PrefabPlaceholderConfig { Bounds = new(new Vector3(0, 2, 0), new Vector3(6, 2, 8)) });
        AddKey<IconTypeData>(Key.Wheat);
        var view = new DavoViewGameDesignData();

        Assert.Equal(new() { ZoneType = Key.House, Height = 3, Radius = 5 }, view.GetHighlight(Key.House));
        Fails("No highlight available for Wheat", () => view.GetHighlight(Key.Wheat));
    }

    [Fact]
    public void A_puzzle_moves_between_stages_with_its_record()
    {
        AddKey<WorldPuzzleTypeData>(Key.FrozenGate);
        var puzzles = new DavoWorldPuzzleEditorModel();
        var cave = new EntityId(77);
        AddStage("Home", Home, "1");
        AddStage("Cave", cave, "1");
        var gate = new ZoneWorldPuzzleConfig { ZoneType = Key.FrozenGate, StageId = Home, Pieces = [] };
        puzzles.SetWorldPuzzleInStage(Home, gate);

        puzzles.SetWorldPuzzleInStage(cave, gate with { StageId = cave });
        puzzles.Save();

        // A new model sees only what Save wrote. Home must count 0, because setting the puzzle in
        // another stage moves it instead of copying it.
        var reopened = new DavoWorldPuzzleEditorModel();
        Assert.Equal((0, 1), (reopened.GetWorldPuzzlesInStage(Home).Count, reopened.GetWorldPuzzlesInStage(cave).Count));
    }
}
