using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class FoxTests
{
    [Fact]
    public void The_wheel_stops_where_the_rules_say_until_the_fox_trusts_the_player_and_gives_its_gift() =>
        Player.Play(Script, new PlaySetup { Level = 5 });

    [Fact]
    public void The_arrow_to_the_fox_leaves_the_price_of_the_ash_before_him_in_sight() =>
        Player.Play(PriceBeforeFox, new PlaySetup { AfterQuest = "HazelGap/Footbridge" });

    private static IEnumerator PriceBeforeFox(Player player)
    {
        var fox = Design.DesignIds.Of("HazelGap/Doorkeeper");
        var bubbles = player.Services.GameWorldOverlayService;
        var wouldHide = false;
        yield return player.Settle();
        yield return player.Uncover(fox);
        yield return player.Until(() => player.Markers.ContainsKey(fox));
        var place = player.LocationOf(fox).Place;
        foreach (var ash in player.EntitiesOf(Design.NewKeys.AshTreeMedium).Concat(player.EntitiesOf(AshTreeSmall))
            .OrderBy(tree => Vector3.Distance(player.LocationOf(tree).Place, place)).Take(4).Where(player.CanClick).ToList())
        {
            yield return player.Click(ash);
            yield return player.Wait(0.8f);
            yield return player.Picture($"fox-arrow-{player.TypeOf(ash)}");
            var arrow = player.Markers[fox];
            wouldHide |= bubbles.IsOnBubble(arrow.MiddleOfArrow(0), PositionMarkerView.ArrowRadius);
            Assert.False(bubbles.IsOnBubble(arrow.MiddleOfArrow(arrow.Lean), PositionMarkerView.ArrowRadius));
        }

        Assert.True(wouldHide);
    }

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
        yield return SpinWithoutEnergy();
        yield return PayWithGoods();
        player.Give(Wheat, 20);
        while (!Encounters().IsEncounterSolved(fox))
        {
            var wheat = player.AmountOf(Wheat);
            yield return Spin();
            Assert.Equal(wheat - 2, player.AmountOf(Wheat));
        }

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

        IEnumerator SpinWithoutEnergy()
        {
            var energy = player.AmountOf(Energy);
            player.Arrange(game => game.EnergyLogic.DeductEnergy(energy));
            yield return player.UntilOpen<MergeTwoOutOfEnergyView>();
            yield return player.Escape();
            yield return player.UntilOpen<AnimalEncounterScreen>();
            yield return player.Wait(1);
            yield return player.Click<AnimalEncounterScreen>("SpinButton");
            yield return player.UntilOpen<MergeTwoOutOfEnergyView>();
            yield return player.Wait(1);
            yield return player.Picture("fox-no-energy");
            yield return player.Escape();
            yield return player.UntilOpen<AnimalEncounterScreen>();
            player.Give(Energy, energy);
            yield return player.Wait(1);
        }

        IEnumerator MeetAtThePriceOf(Key good)
        {
            yield return player.Escape();
            player.Redesign(static design => design.AnimalEncounters, AE_fox, wheel => wheel with { SpinCost = new(good, 2) });
            yield return player.UntilMainHud();
            yield return Meet();
        }

        IEnumerator PayWithGoods()
        {
            yield return MeetAtThePriceOf(Pumpkin);
            yield return player.Click<AnimalEncounterScreen>("SpinButton");
            yield return player.UntilOpen("GenericInfoTooltip");
            Assert.Equal(trust, Encounters().GetCurrentResearchAmount(fox));
            yield return player.Escape();

            yield return MeetAtThePriceOf(Wheat);
            yield return player.Picture("fox-wheel-goods");
            var diamonds = player.AmountOf(HardCurrency);
            yield return player.Click<AnimalEncounterScreen>("SpinButton");
            yield return player.BuyWhatIsMissing();
            yield return player.Wait(2.7f);
            Assert.Equal((0, diamonds - 2), (player.AmountOf(Wheat), player.AmountOf(HardCurrency)));
            Assert.True(Encounters().GetCurrentResearchAmount(fox) > trust);
        }

        IEnumerator Spin()
        {
            yield return player.Click<AnimalEncounterScreen>("SpinButton");
            yield return player.Wait(2.7f);
        }
    }
}
