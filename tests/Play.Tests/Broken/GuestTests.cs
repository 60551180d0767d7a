namespace Pallmere.Play.Tests;

public class GuestTests
{
    private const int Deeds = 200;

    private static readonly PlaySetup[] Saves =
    [
        new() { PlayedToLevel = 13 },
        new() { AfterQuest = "OpenWindmill", Level = 4 },
        new() { PlayedToLevel = 8 },
        new() { PlayedToLevel = 20, Events = Player.DatedEvents },
        new() { AfterQuest = "Chalkstep/Blast" },
        new() { PlayedToLevel = 16, Events = Player.DatedEvents },
    ];

    public static TheoryData<int> VisitSeeds => Seeds.Or(1, 3);

    /// <summary>Each find is told with what was done before it, and has a picture, find-SEED-NUMBER.png.</summary>
    [Theory, MemberData(nameof(VisitSeeds))]
    public void No_single_click_is_refused_or_goes_without_an_answer(int seed)
    {
        // Each day has other events.
        var save = Saves[seed % Saves.Length];
        Guest? guest = null;
        try
        {
            Player.Play(Script, save with { WaitsForGame = false, Date = save.Date.AddDays(seed % 30) });
        }
        catch (PlayFailedException failure) when (guest != null)
        {
            guest.Finds.Add($"{failure.Message}\n  The last deeds: {guest.LastDeeds}");
        }

        Assert.True(guest!.Finds.Count == 0, string.Join("\n", guest.Finds));

        IEnumerator Script(Player player)
        {
            guest = new Guest(player, seed);
            yield return guest.LookAround(Deeds);
        }
    }
}
