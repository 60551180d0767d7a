/*
 * Plays a game across a jump of the clock and back again, to show that it stays playable and keeps
 * what was saved. Each ClearOne removes one collectable, before, during and after the jump.
 */
namespace Pallmere.Play.Tests;

public class ClockTests
{
    [Theory, InlineData(-400), InlineData(3650)]
    public void A_clock_that_was_set_back_or_far_ahead_leaves_a_game_that_plays_and_saves(int days)
    {
        Player.Play(Script, new PlaySetup { Level = 20, AfterQuest = "OpenWindmill" });

        IEnumerator Script(Player player)
        {
            yield return ClearOne(player);
            yield return player.Restart(away: TimeSpan.FromDays(days));
            // The difference between the two lists is what was cleared under the wrong clock.
            var before = player.Entities.ToList();
            yield return ClearOne(player);
            var cleared = before.Except(player.Entities).ToList();
            Assert.InRange(player.AmountOf(Key.Energy), 1, 1000);

            // The opposite jump brings the clock back, and the cleared entities must not return
            // with it.
            yield return player.Restart(away: TimeSpan.FromDays(-days));
            Assert.Empty(cleared.Intersect(player.Entities));
            yield return ClearOne(player);
        }
    }

    private static IEnumerator ClearOne(Player player)
    {
        yield return new Monkey(player, seed: 0).FindTheWayBack();
        // A bubble may hide the very nearest.
        var obstacle = player.NearestOf(ZoneArchetype.Collectable).First(player.CanClick);
        yield return player.Clear(obstacle);
        yield return player.Until(() => !player.Entities.Contains(obstacle));
    }
}
