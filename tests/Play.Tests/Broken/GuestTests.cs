/*
 * Sends a guest through many saved games, offline and on a bad connection, and fails with a list
 * of all that it found. The seed chooses the save, the day and the guest's decisions, so a failure
 * can be looked for again with the same seed. Each script creates its guest once the player exists
 * and leaves it in a variable outside, where the finds are read after the play has ended. A last
 * test checks the guest itself with a button that does nothing.
 */
namespace Pallmere.Play.Tests;

[LongPlays]
public class GuestTests
{
    /// <summary>
    /// Seeds that were chosen by hand get a longer visit than the usual ones.
    /// </summary>
    private static readonly int Deeds = Seeds.AreChosen ? 500 : 200;

    /// <summary>
    /// The seed picks an entry by its position, so inserting or moving one changes what a known
    /// seed plays. With 13 entries, seed 3 and seed 16 both play the fourth.
    /// </summary>
    private static readonly PlaySetup[] Saves =
    [
        new() { PlayedToLevel = 13 },
        new() { AfterQuest = "OpenWindmill", Level = 4 },
        new() { PlayedToLevel = 8 },
        new() { PlayedToLevel = 20, Events = Player.DatedEvents },
        new() { AfterQuest = "Chalkstep/Blast" },
        new() { PlayedToLevel = 16, Events = Player.DatedEvents },
        Old("level15-rift-opens"),
        Old("level20") with { Events = Player.DatedEvents },
        Old("chapter5-camp-stove"),
        Old("chapter5-feast"),
        new() { AfterQuest = "HazelGap/Footbridge" },
        new() { HasShop = true, PlayedToLevel = 8, Events = [GameFeatureFlags.GOLDEN_PASS, GameFeatureFlags.CHEST_EVENT] },
        Old("rift-hidden-pebbles") with { Events = Player.DatedEvents },
    ];

    public static TheoryData<int> VisitSeeds => Seeds.Or(1, 3);

    public static TheoryData<int> OnlineSeeds => Seeds.Or(1);

    /// <summary>Each fault is reported with the steps before it, and with a picture named find-SEED-NUMBER.png.</summary>
    [Theory, MemberData(nameof(VisitSeeds))]
    public void No_single_click_is_refused_or_goes_without_an_answer(int seed)
    {
        // There are different events on each day.
        var save = Saves[seed % Saves.Length];
        // Seed 1 starts one day after the date of the save, and seed 31 does so again. As 13 and
        // 30 have no common divisor, a pair of save and day returns only after 390 seeds.
        save = save with { WaitsForGame = false, Date = save.Date.AddDays(seed % 30) };
        using var links = new OpenedLinks();
        Guest? guest = null;
        try
        {
            if (save.HasShop)
                Player.PlayOnline(Script, save);
            else
                Player.Play(Script, save);
        }
        catch (PlayFailedException failure) when (guest != null)
        {
            // A play that breaks off becomes one more find, so that the earlier ones are still
            // reported. If it fails before there is a guest, the exception goes through.
            guest.Finds.Add($"{failure.Message}\n  The last deeds: {guest.LastDeeds}");
        }

        Assert.True(guest!.Finds.Count == 0, string.Join("\n", guest.Finds));

        IEnumerator Script(Player player)
        {
            guest = new Guest(player, seed, links);
            yield return guest.LookAround(Deeds);
        }
    }

    [Theory, MemberData(nameof(OnlineSeeds))]
    public void On_a_bad_connection_each_click_has_an_answer_and_afterwards_the_server_has_the_same_farm(int seed)
    {
        using var links = new OpenedLinks();
        Guest? guest = null;
        var save = new PlaySetup { HasShop = true, PlayedToLevel = 16, Events = Player.DatedEvents, WaitsForGame = false };
        try
        {
            Player.PlayOnline(Script, save with { Date = save.Date.AddDays(seed % 30) }, Prepare);
        }
        catch (PlayFailedException failure) when (guest != null)
        {
            guest.Finds.Add($"{failure.Message}\n  The last deeds: {guest.LastDeeds}");
        }

        Assert.True(guest!.Finds.Count == 0, string.Join("\n", guest.Finds));

        static void Prepare(GameServer server) => server.Guilds.Found("Mill Folk");

        IEnumerator Script(Player player)
        {
            guest = new Guest(player, seed, links) { Connection = new BadConnection(player, new Random(seed)) };
            yield return guest.LookAround(Deeds);
            // The connection must be good again, the player back and everything delivered before
            // the comparison, because deeds still on their way would look like a difference.
            player.Disturb(null);
            yield return new Monkey(player, seed).FindTheWayBack();
            yield return player.UntilDelivered();
            player.AssertServerAgrees(apartFrom: Player.TimeOfGifts);
        }
    }

    [Fact]
    public void The_guest_notices_a_dead_button()
    {
        using var links = new OpenedLinks();
        Player.Play(Script);

        IEnumerator Script(Player player)
        {
            var guest = new Guest(player, seed: 0, links);
            yield return OpenSettings(player);
            yield return guest.Click(CloseButton(player));
            // The same button must first pass while it works, or the find below would prove
            // nothing.
            Assert.Empty(guest.Finds);
            yield return player.UntilMainHud();

            yield return OpenSettings(player);
            // Without its listeners the button still looks the same and can be hit, but a click
            // has no effect.
            CloseButton(player).Clicked.Clear();
            yield return guest.Click(CloseButton(player));
            Assert.Contains("nothing comes of it", Assert.Single(guest.Finds));
        }

        static IEnumerator OpenSettings(Player player)
        {
            yield return player.ClickHud("HudSettingsView");
            yield return player.UntilOpen<SettingsView>();
        }

        static Button CloseButton(Player player) =>
            player.Screen<SettingsView>().SceneObject.GetInChildren<CloseViewButton>()!.SceneObject.Get<Button>()!;
    }

    /// <summary>
    /// The fixed date makes an old save start on the same day in each run, before the seed adds its
    /// days.
    /// </summary>
    private static PlaySetup Old(string save) => new() { OldSave = save, Date = new DateTime(2026, 12, 28, 9, 0, 0, DateTimeKind.Utc) };
}
