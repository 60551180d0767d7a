using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class FoxTests
{
    [Fact]
    public void The_wheel_stops_where_the_rules_say_until_the_fox_trusts_the_player_and_gives_its_gift() =>
        Player.Play(Script, new PlaySetup { Level = 5 });

    private static IEnumerator Script(Player player)
    {
        yield return player.Visit(AE_fox);
        var fox = player.Visited;
        yield return Meet();
        yield return Spin();
        yield return player.Picture("fox-wheel");
        var trust = Encounters().GetCurrentResearchAmount(fox);
        var pointedAt = player.Screen<AnimalEncounterScreen>().WheelSlots.MaxBy(slot => slot.Transform.Position.Y)!;
        Assert.Equal($"{trust}", pointedAt.Text);

        yield return player.Restart();
        yield return Meet();
        Assert.Contains($"{trust} / 10", Player.TextsOf(player.Screen<AnimalEncounterScreen>()));
        while (!Encounters().IsEncounterSolved(fox))
            yield return Spin();
        yield return player.UntilMainHud();
        yield return player.Picture("fox-gift");
        var coins = player.AmountOf(SoftCurrency);
        yield return player.Click(fox);
        yield return player.Until(() => player.AmountOf(SoftCurrency) == coins + 60);

        IZoneAnimalEncounterDataProvider Encounters() => player.Services.ZoneInfoService.Stage.AnimalEncounter;

        IEnumerator Meet()
        {
            yield return player.Click(fox);
            yield return player.UntilOpen<AnimalEncounterScreen>();
            yield return player.Wait(1);
        }

        IEnumerator Spin()
        {
            yield return player.Click<AnimalEncounterScreen>("SpinButton");
            yield return player.Wait(2.7f);
        }
    }
}
