namespace Pallmere.Play.Tests;

public class MonkeyTests
{
    private static readonly int[] Levels = [1, 4, 8, 13, 20];

    /// <summary>For a long search by hand: MONKEY_SEEDS=100-399 runs those in place of the few that every build runs.</summary>
    public static TheoryData<int> Seeds => Environment.GetEnvironmentVariable("MONKEY_SEEDS")?.Split('-').Select(int.Parse).ToArray() switch
    {
        [var first, var last] => [.. Enumerable.Range(first, last - first + 1)],
        _ => [1, 4],
    };

    [Theory, MemberData(nameof(Seeds))]
    public void Whatever_is_done_to_the_game_it_logs_no_error_comes_back_to_the_hud_and_loads_its_save(int seed)
    {
        var level = Levels[seed % Levels.Length];
        Monkey? monkey = null;
        try
        {
            Player.Play(Script, new PlaySetup { Level = level, AfterQuest = level > 1 ? "OpenWindmill" : null });
        }
        catch (Exception failure)
        {
            Assert.Fail($"At level {level}: {failure}\nThe monkey's last deeds:\n{string.Join("\n", monkey?.Diary ?? [])}");
        }

        IEnumerator Script(Player player)
        {
            monkey = new Monkey(player, seed);
            yield return monkey.Romp(deeds: 400);
            yield return monkey.FindTheWayBack();

            var experience = player.AmountOf(ZoneTypeNames.Key.CharacterXp);
            yield return player.Restart();
            Assert.InRange(player.AmountOf(ZoneTypeNames.Key.CharacterXp), experience, int.MaxValue);
        }
    }
}
