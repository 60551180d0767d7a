/*
 * Plays the conversion screen of a sweet shop, where wheat is dragged or double-clicked into a
 * progress bar. The three scripts start with OpenKitchen and then compare what the screen shows
 * with what the player owns. Brew follows the bar from the first wheat through the cooldown to its
 * end, Refund watches the wheat label catch up after a refund, and TurnAway breaks off a drag.
 * Positions are read while the screen is open and reused for later robot moves.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;

namespace Pallmere.Play.Tests;

public sealed class ConversionScreenTests
{
    [Fact]
    public void Crops_are_brewed_until_the_kitchen_rests() => Player.Play(Brew, new PlaySetup { AfterQuest = "MendWindmill", Level = 14 });

    [Fact]
    public void A_refund_of_more_goods_than_fly_still_ends_at_the_true_amount() =>
        Player.Play(Refund, new PlaySetup { AfterQuest = "MendWindmill", Level = 14 });

    [Fact]
    public void Goods_in_the_hand_are_neither_counted_nor_brewed_after_the_player_has_turned_away() =>
        Player.Play(TurnAway, new PlaySetup { AfterQuest = "MendWindmill", Level = 14 });

    /// <summary>
    /// Builds the one shop that the scripts look up with Single, and stocks it with enough wheat to
    /// fill the bar. A second sweet shop in the setup would make that lookup throw.
    /// </summary>
    private static IEnumerator OpenKitchen(Player player)
    {
        player.Give(SoftCurrency, 1000);
        player.Give(Wheat, 200);
        yield return player.Build(SweetShop);
        yield return player.Wait(2);
        yield return player.Open<ConversionScreenView>(player.EntitiesOf(SweetShop).Single());
    }

    private static IEnumerator TurnAway(Player player)
    {
        yield return OpenKitchen(player);
        var screen = player.Screen<ConversionScreenView>();
        var wheat = screen.Tiles.Single(tile => tile.Resource == Wheat);
        // Taken before the press, so that the final comparison shows that neither interrupted drag
        // used up any wheat.
        var stock = player.AmountOf(Wheat);
        var grip = Player.PlaceOf(wheat.SceneObject);
        player.Robot.Move(grip.X, grip.Y);
        player.Robot.Press(grip.X, grip.Y);
        yield return player.Until(() => wheat.DragAmountText.Text == "3");
        player.Robot.LeaveWindow();
        yield return player.Wait(1);
        // The text still reads 3 a second after the pointer left, which shows that counting
        // stopped, while the container that shows it is hidden.
        Assert.Equal((false, "3"), (wheat.DragAmountContainer.IsActive, wheat.DragAmountText.Text));
        player.Robot.ReturnToWindow();
        player.Robot.Release(grip.X, grip.Y);
        yield return player.Wait(1);

        yield return player.EscapeWhileCarrying(grip, Player.PlaceOf(screen.ProgressItem.SceneObject));
        Assert.Equal(stock, player.AmountOf(Wheat));
    }

    private static IEnumerator Refund(Player player)
    {
        // Five more than the limit on drops, so the refund can't be shown by one flying item per
        // unit.
        const int Refunded = ResourceDropsView.DropsLimit + 5;
        yield return OpenKitchen(player);
        player.Robot.Resize(720, 1280);
        yield return player.Wait(0.5f);
        var screen = player.Screen<ConversionScreenView>();
        var wheat = screen.Tiles.Single(tile => tile.Resource == Wheat);

        var help = screen.HelpPanelComponent;
        yield return player.Click(help.HelpPanelButton);
        yield return player.Wait(0.2f);
        yield return player.Picture("conversion-help-upright");
        var plate = Player.AreaOf((Rectangle)help.OkButton.SceneObject.Parent!.Transform);
        // The plate behind the button must not reach below the lower edge of the panel; one unit
        // is allowed for rounding.
        Assert.True(plate.Y > Player.AreaOf((Rectangle)help.Transform).Y - 1);
        yield return player.Click(help.OkButton);

        // The additional goods of a helper are published while the action is running.
        player.Services.MessageHub.Subscribe<ZoneConversionBuildingConvertItemAction>(
            action => player.Publish(new ZoneConversionBuildingRefundBoostSuccessEvent(action.Id, Wheat, action.Amount, Refunded)), wheat);
        yield return player.DoubleClick(wheat.SceneObject);
        yield return player.Picture("conversion-upright");
        // The player already owns the refund while the label still leaves it out. With 180 owned
        // and 25 refunded it must read 155 first and reach 180 later.
        Assert.Equal($"{player.AmountOf(Wheat) - Refunded}", wheat.AmountText.Text);
        yield return player.Until(() => wheat.AmountText.Text == $"{player.AmountOf(Wheat)}");
    }

    private static IEnumerator Brew(Player player)
    {
        yield return OpenKitchen(player);
        var kitchen = player.EntitiesOf(SweetShop).Single();
        var kitchens = player.Services.ZoneInfoService.Stage.ConversionBuildings;
        var screen = player.Screen<ConversionScreenView>();
        var notices = player.Listen<ShowNotificationTextEvent>();
        var wheat = screen.Tiles.Single(tile => tile.Resource == Wheat);
        var bar = Player.PlaceOf(screen.ProgressItem.SceneObject);
        var stock = player.AmountOf(Wheat);
        var energy = player.AmountOf(Energy);
        var grip = Player.PlaceOf(wheat.SceneObject);
        yield return player.Click(screen.HelpPanelComponent.HelpPanelButton);
        yield return player.Picture("conversion-help");
        yield return player.Click(screen.HelpPanelComponent.OkButton);

        yield return player.Drag(Player.PlaceOf(screen.Tiles.Single(tile => tile.Resource == Pumpkin).SceneObject), bar);
        yield return player.Wait(0.6f);
        // Single also proves that the drag without stock caused one notice and that nothing before
        // it caused another.
        Assert.Equal("You have none of this: Pumpkin.", Assert.Single(notices).Text);

        yield return player.Drag(grip, bar);
        Assert.Equal(stock - 1, player.AmountOf(Wheat));
        // The bar was empty, so its amount after one wheat is the worth of one wheat. The later
        // sums are derived from it.
        var points = kitchens.GetFillAmount(kitchen);
        yield return player.Wait(1);

        player.Robot.Move(grip.X, grip.Y);
        player.Robot.Press(grip.X, grip.Y);
        // Half of the 300 that fill the bar, rounded down to whole wheat: at 4 points each,
        // holding stops at 37.
        yield return player.Until(() => wheat.DragAmountText.Text == $"{150 / points}");
        // Quarters are exact as floats, so the fourth pass runs with a share of exactly 1 and ends
        // at the place of release.
        for (var share = 0.25f; share <= 1; share += 0.25f)
        {
            player.Robot.Move(float.Lerp(grip.X, bar.X, share), float.Lerp(grip.Y, bar.Y + 200, share));
            yield return null;
        }

        yield return player.Picture("conversion");
        // Read before the release, because the amount in the hand may have grown since the wait
        // ended.
        var held = int.Parse(wheat.DragAmountText.Text, null);
        player.Robot.Release(bar.X, bar.Y + 200);
        yield return player.Wait(1.5f);
        // The one wheat dragged earlier is in the bar too. With 37 held at 4 points the bar must
        // stand at 152.
        Assert.Equal((held + 1) * points, kitchens.GetFillAmount(kitchen));
        Assert.Equal((held + 1) * points / 300f, screen.ProgressItem.ProgressBarFillAmount, 0.001f);

        yield return player.DoubleClick(wheat.SceneObject);
        yield return player.Until(() => screen.ProgressItem.CooldownContainer.IsActive);
        // The division rounds up, as the last wheat may overfill the bar: at 7 points it takes 306
        // / 7 = 43 wheat. Filling it also pays 30 energy.
        Assert.Equal((stock - (300 + points - 1) / points, energy + 30), (player.AmountOf(Wheat), player.AmountOf(Energy)));
        Assert.False(screen.ProgressItem.SkipCooldownButton.CostButton.Interactable);
        yield return player.Wait(2);
        yield return player.Picture("conversion-resting");
        yield return player.Drag(grip, bar);
        Assert.Equal(Loca.GetText("Conversion.BuildingOnCooldown"), notices[^1].Text);

        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilClosed<ConversionScreenView>();
        // The skip button could not be used without this item. The screen is closed first and
        // opened again once the item is there.
        player.Give(DryIce, 1);
        yield return player.Wait(1);
        yield return player.Open<ConversionScreenView>(kitchen);
        yield return player.Click(screen.ProgressItem.SkipCooldownButton.CostButton);
        yield return player.Until(() => screen.ProgressItem.ProgressContainer.IsActive);
        yield return player.Wait(0.2f);
        // The stock is taken again, so the last drag is measured by itself and must cost one
        // wheat.
        stock = player.AmountOf(Wheat);
        yield return player.Drag(grip, bar);
        Assert.Equal(stock - 1, player.AmountOf(Wheat));

        yield return player.Click(screen.TooltipButton);
        yield return player.UntilMainHud();
        yield return player.Until(() => player.Markers.Keys.Any(marked => player.TypeOf(marked) == FarmPlot), seconds: 3);
    }
}
