/*
 * Draws from a shuffle bag through executed changes and checks the order, the saved cursor and the
 * refusal of an empty bag. The state lives in the player's ShuffleBagStates and is found by
 * ShuffleBagId, so a new Bag object continues where the last one stopped.
 */
using static Modules.GameEnums.ZoneTypeNames;

namespace Pallmere.ZoneSimulation.Tests.Loot;

public class ShuffleBagLootTests
{
    private readonly World _world = new();
    private readonly List<Key> _drawn = [];

    /// <summary>The expected order was calculated without the game's code.</summary>
    [Fact]
    public void A_bag_goes_on_from_a_saved_game()
    {
        // Reloading before each draw proves that order and cursor survive saving. The cursor runs
        // 1, 2, 3 and returns to 0 after the fourth draw, so each group of four holds every entry
        // once.
        for (var i = 0; i < 12; i++)
        {
            _world.Reload();
            Draw(new Bag(Key.Eggs, Key.Milk, Key.Wheat, Key.Corn));
            Assert.Equal((i + 1) % 4, Assert.Single(_world.Player.ShuffleBagStates).Cursor);
        }

        Assert.Equal(
            [
                Key.Milk, Key.Wheat, Key.Eggs, Key.Corn,
                Key.Wheat, Key.Milk, Key.Eggs, Key.Corn,
                Key.Milk, Key.Corn, Key.Wheat, Key.Eggs,
            ],
            _drawn);
    }

    [Fact]
    public void An_empty_bag_leaves_no_trace()
    {
        Assert.Throws<InvalidOperationException>(() => Draw(new Bag()));
        Assert.Empty(_world.Player.ShuffleBagStates);
    }

    private void Draw(IShuffleBagDelegate bag) =>
        _world.Execute(new Change(zone => _drawn.Add(zone.RandomLootLogic.GetShuffleBagLoot(bag))));

    private sealed record Bag(params IEnumerable<Key> ShuffleBagEntries) : IShuffleBagDelegate
    {
        public Key ShuffleBagId => Key.Chicken;
    }
}
