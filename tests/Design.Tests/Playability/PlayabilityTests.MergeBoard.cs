/*
 * Checks the tables of merge tasks, the items the test board starts with and the locks of a new
 * game. The tests read the exported design directly and play no merges, so a failure points to a
 * record in a sheet and not to a move.
 */
namespace Pallmere.Design.Tests;

/// <summary>This part tests what the rules of the merge board require of the design.</summary>
public sealed partial class PlayabilityTests
{
    /// <summary>
    /// Random tasks must be absent, and each requirement must ask for exactly one item.
    /// </summary>
    [Fact]
    public void Merge_tasks_use_only_what_the_rules_read() => Assert.All(Tables.MergeTwoTaskCollectionConfigs, tasks =>
    {
        Assert.Empty(tasks.RandomTasks ?? []);
        Assert.True(!tasks.UnlockedByQuest.IsValid || tasks.CharacterLevel == 1, $"{NameOf(tasks.ZoneType)} may stay locked for good.");
        Assert.All(tasks.FixedTasks.SelectMany(task => task.Requirements), item => Assert.Equal(1, item.Value));
    });

    [Fact]
    public void The_first_merge_tasks_come_round_again()
    {
        var first = Design.MergeTwoBoardConfigs.Get(MergeTwoTestBoard).InitialTaskCollection;
        HashSet<Key> reached = [];
        // Each pass adds one collection whose single predecessor is the first or already reached,
        // and the loop ends when a pass adds none. The first isn't put into the set beforehand, so
        // it is found there only if a chain leads back to it: with B after A and A after B, the
        // passes add B, then A.
        while (Tables.MergeTwoTaskCollectionConfigs.Any(
            tasks => tasks.PreviousCollections is [var before]
                && (before == first || reached.Contains(before))
                && reached.Add(tasks.ZoneType)))
        {
        }

        Assert.Contains(first, reached);
    }

    /// <summary>
    /// Together the two checks also rule out a covered collectable, since covered implies hidden.
    /// </summary>
    [Fact]
    public void Covered_items_are_hidden_too_and_collectables_never() =>
        Assert.All(Design.MergeTwoBoardConfigs.Get(MergeTwoTestBoard).InitialItems, cell =>
        {
            Assert.True(cell.IsHidden || !cell.IsCovered, $"A covered {NameOf(cell.Item)} would count for tasks.");
            Assert.False(cell.IsHidden && Design.MergeTwoCollectableConfigs.Contains(cell.Item));
        });

    [Fact]
    public void Tasks_that_an_item_starts_ask_only_for_its_own_chain_and_the_drawers() => Assert.All(
        Tables.MergeTwoTaskCollectionConfigs.Where(tasks => tasks.AutoOrderTriggerAmount.Value > 0), tasks =>
        {
            // Single also fails when the item belongs to no chain or to several.
            var own = Chains.All.Single(chain => chain.Items.Any(item => item.Key == tasks.AutoOrderTriggerAmount.ZoneType));
            var known = new[] { own, Chains.Tools, Chains.Lights }.SelectMany(chain => chain.Items).Select(item => item.Key);
            Assert.Empty(tasks.FixedTasks.SelectMany(task => task.Requirements).Select(item => item.ZoneType).Except(known).Select(NameOf));
        });

    /// <summary>
    /// Each feature gets a game of its own, so nothing done in the shared one can have unlocked it.
    /// </summary>
    [Fact]
    public void The_boards_later_features_are_locked_as_types_in_a_new_game() => Assert.All(
        [InventoryFeature, MergeTwoCollectionsFeature],
        feature => Assert.False(new ExportedGame().Simulation.UnlockLogic.IsTypeUnlocked(feature)));
}
