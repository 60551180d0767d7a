using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class SkipTimerPanelTests
{
    [Fact]
    public void Fertilizer_ends_a_wait_and_the_well_shows_nothing_of_the_field() =>
        Player.Play(Fertilize, new PlaySetup { AfterQuest = "Bushes", Level = 7 });

    private static IEnumerator Fertilize(Player player)
    {
        var plots = player.Services.ZoneInfoService.Stage.Production;
        var plot = player.EntitiesOf(FarmPlot).MinBy(id => player.LocationOf(id).Place.Z + player.LocationOf(id).Place.X);
        player.Give(Fertilizer, 2);
        player.Give(SoftCurrency, 1000);
        if (!plots.IsUninitialized(plot))
            yield return player.Sweep(None, plot);
        yield return player.Wait(1);
        yield return player.Sweep(Corn, plot);
        yield return player.Wait(1);
        yield return player.Open<SkipTimerRootView>(plot);
        var panel = player.Screen<SkipTimerRootView>().View;
        var bags = player.AmountOf(Fertilizer);
        yield return player.Picture("skip-timer");
        Assert.Equal((Corn, "2x", 1), (panel.GoodIcon.ZoneType, panel.GoodAmount.Text, panel.SkipTimerButton.PremiumPrice));
        yield return player.ReadTooltip<ResourceTooltipView>(panel.GoodIcon, UiLoca.NameOf(Corn), $"{player.AmountOf(Corn)}");

        player.Robot.Hit(KeyCode.Enter);
        yield return player.Wait(0.5f);
        Assert.Equal((true, bags), (player.IsOpen<SkipTimerRootView>(), player.AmountOf(Fertilizer)));
        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilClosed<SkipTimerRootView>();
        Assert.False(player.Services.WorldObjectSelectionService.IsSelected(plot));
        yield return player.Wait(0.5f);
        yield return player.Open<SkipTimerRootView>(plot);
        yield return player.Click(panel.UseConsumableButton.CostButton);
        yield return player.UntilClosed<SkipTimerRootView>();
        Assert.Equal((true, bags - 2), (plots.IsFinished(plot, player.Services.TimeService.GetDateTimeNow()), player.AmountOf(Fertilizer)));

        yield return player.Build(AP_WaterWell);
        yield return player.Wait(2);
        var well = player.EntitiesOf(AP_WaterWell).Single();
        while (player.AmountOf(Water) < 3)
            yield return Draw(player, well);
        yield return player.Open<SkipTimerRootView>(well);
        yield return player.Picture("skip-timer-well");
        Assert.Equal((Water, "37/40", false), (panel.GoodIcon.ZoneType, panel.ProductionsLeftAmount.Text, panel.ButtonGroup.IsActive));
    }

    private static IEnumerator Draw(Player player, EntityId well)
    {
        var before = player.AmountOf(Water);
        yield return player.Click(well);
        yield return player.Until(() => player.AmountOf(Water) > before);
        yield return player.Wait(1);
    }
}
