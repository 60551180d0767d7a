/*
 * Lets a random player loose on a game that starts from one of several saves, and then checks what
 * is left of it. Each theory hands LetLoose a way to play, offline or against a server, and a
 * final check. LetLoose derives the save and the date from the seed; its script lets the monkey
 * act, leads it back to the main HUD and only then runs the check, which can therefore start from
 * a usable game.
 */
namespace Pallmere.Play.Tests;

[LongPlays]
public class MonkeyTests
{
    private static readonly int Deeds = Seeds.AreChosen ? 500 : 400;

    /// <summary>
    /// The seed modulo the length picks the entry, so seeds 4 and 15 both play the fifth of these
    /// eleven. Adding, removing or moving an entry changes what a known seed plays.
    /// </summary>
    private static readonly PlaySetup[] Saves =
    [
        new(),
        new() { AfterQuest = "OpenWindmill", Level = 4 },
        new() { PlayedToLevel = 8 },
        new() { PlayedToLevel = 13, Events = Player.DatedEvents },
        new() { PlayedToLevel = 20, Events = Player.DatedEvents },
        new() { PlaysTutorial = true },
        new() { AfterQuest = "Chalkstep/Blast" },
        new() { PlayedToLevel = 10, NewGame = Enrich },
        new() { PlayedToLevel = 16, Events = Player.DatedEvents, NewGame = Enrich },
        new() { PlayedToLevel = 20, Events = Player.DatedEvents, NewGame = Enrich },
        new() { Level = 20, AfterQuest = "OpenWindmill", Events = Player.DatedEvents, NewGame = Enrich },
    ];

    public static TheoryData<int> OfflineSeeds => Seeds.Or(1, 4);

    public static TheoryData<int> OnlineSeeds => Seeds.Or(2);

    [Theory, MemberData(nameof(OfflineSeeds))]
    public void Whatever_is_done_to_the_game_it_logs_no_error_comes_back_to_the_hud_and_loads_its_save(int seed)
    {
        LetLoose(seed, (script, setup) => Player.Play(script, setup), Check);

        static IEnumerator Check(Player player)
        {
            var experience = player.AmountOf(Key.CharacterXp);
            yield return player.Restart();
            yield return player.Until(() => player.IsInActiveZone);
            // Only a loss of experience fails here, because the upper end is left open.
            Assert.InRange(player.AmountOf(Key.CharacterXp), experience, int.MaxValue);
        }
    }

    [Theory, MemberData(nameof(OnlineSeeds))]
    public void Whatever_is_done_to_the_game_the_server_accepts_it_and_comes_to_the_same_state(int seed)
    {
        LetLoose(seed, (script, setup) => Player.PlayOnline(script, setup with { HasShop = true }), Check);

        static IEnumerator Check(Player player)
        {
            yield return player.UntilDelivered();
            player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);
            yield return player.Restart();
            yield return player.Until(() => player.IsInActiveZone);
        }
    }

    /// <summary>Adds coins and diamonds, because many things cost something and a monkey spends everything at once.</summary>
    private static void Enrich(ZoneStateContainer game)
    {
        game.Player.SoftCurrency = 1_000_000;
        game.Player.HardCurrency = 100_000;
    }

    private static void LetLoose(int seed, Action<Func<Player, IEnumerator>, PlaySetup> play, Func<Player, IEnumerator> check)
    {
        // Declared outside the try, so that the catch can still read the diary. It stays null if
        // the game fails before the script starts, and the list of deeds is then empty.
        Monkey? monkey = null;
        try
        {
            // There are different events on each day.
            var save = Saves[seed % Saves.Length];
            // Seed 34 plays the second save (34 % 11 = 1), four days after its own date (34 % 30 =
            // 4).
            play(Script, save with { WaitsForGame = false, Date = save.Date.AddDays(seed % 30) });
        }
        catch (Exception failure)
        {
            Assert.Fail($"On save {seed % Saves.Length}: {failure}\nThe monkey's last deeds:\n{string.Join("\n", monkey?.Diary ?? [])}");
        }

        IEnumerator Script(Player player)
        {
            monkey = new Monkey(player, seed);
            yield return monkey.Romp(Deeds);
            yield return monkey.FindTheWayBack();
            yield return check(player);
        }
    }
}
