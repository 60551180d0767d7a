/*
 * Plays a new exported game through FirstChapter until MendWindmill and holds the finished run
 * against limits on waiting, time played, energy, level and hard currency.
 */
namespace Pallmere.Design.Tests;

public sealed class FirstChapterTests
{
    [Fact]
    public void Its_twelve_quests_are_played_without_a_long_wait_a_diamond_or_running_out_of_energy()
    {
        var game = new ExportedGame();
        var rules = game.Simulation;
        // Read before the run, because playing changes the same state that the last assertion
        // compares.
        var diamonds = game.State.Player.HardCurrency;
        var player = new FirstChapter(rules, game.Now);

        player.PlayThrough("MendWindmill");

        Assert.Equal(12, FirstChapter.Quests.Count(quest => rules.Quests.IsQuestCompleted(FirstChapter.IdOf(quest))));
        Assert.InRange(player.LongestWait.TotalSeconds, 1, 60);
        Assert.InRange((player.Now - game.Now).TotalMinutes, 5, 20);
        Assert.True(player.LeastEnergy > 0);
        Assert.InRange(rules.LevelXpLogic.Level, 4, 5);
        Assert.True(game.State.Player.HardCurrency > diamonds);
    }
}
