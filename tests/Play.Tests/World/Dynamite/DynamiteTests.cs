/*
 * Plays through placing and lighting dynamite, including the places where it is refused, and
 * through the powder keg that is set off for diamonds. The facts are single lines that pass one of
 * the iterators below to Player.Play along with a setup. Most placements go through TakeDynamite,
 * which leaves the confirm panel open; the caller then ends the placement with the tick or with
 * Escape. Highlights on world objects serve as the evidence of what a blast would reach.
 */
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Design.NewKeys;
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Play.Tests;

public sealed class DynamiteTests
{
    private static readonly PlaySetup Blaster = new() { Level = 9 };

    [Fact]
    public void Dynamite_shows_what_it_reaches_and_blasts_it_without_energy() => Player.Play(Blast, Blaster);

    [Fact]
    public void Dynamite_that_is_dragged_from_its_button_to_the_fogs_edge_lies_down_beside_the_rock() => Player.Play(DragOut, Blaster);

    [Fact]
    public void Dynamite_in_the_fog_is_refused_and_putting_it_away_leaves_nothing_behind() => Player.Play(Hesitate, Blaster);

    [Fact]
    public void Clicks_that_follow_a_talk_in_an_upright_window_blast_nothing() => Player.Play(HurryThroughTalk, Blaster);

    [Fact]
    public void A_powder_keg_goes_off_for_diamonds() => Player.Play(Keg, Blaster);

    /// <summary>
    /// Needs a setup of its own, because the outline that has to disappear comes from the quest
    /// state and not from the level.
    /// </summary>
    [Fact]
    public void Old_Stubborn_has_no_outline_while_dynamite_is_placed_though_a_quest_points_at_him() =>
        Player.Play(PlaceBesideStubborn, new PlaySetup { AfterQuest = "Chalkstep/Blast" });

    private static IEnumerator PlaceBesideStubborn(Player player)
    {
        var stubborn = Design.DesignIds.Of("Chalkstep/OldStubborn");
        yield return player.Settle();
        yield return player.Uncover(stubborn);
        // Waiting for the outline first gives the later check its meaning: if it had never been
        // lit, its absence during placement would prove nothing. It must also return once the
        // placement is cancelled.
        yield return player.Until(() => player.Services.WorldObjectHighlightService.IsHighlighted(stubborn));
        player.Give(DynamiteRegular, 1);
        yield return TakeDynamite(player);
        yield return player.Picture("dynamite-stubborn");
        Assert.False(player.Services.WorldObjectHighlightService.IsHighlighted(stubborn));
        yield return player.Escape();
        yield return player.UntilMainHud();
        Assert.True(player.Services.WorldObjectHighlightService.IsHighlighted(stubborn));
    }

    private static IEnumerator Blast(Player player)
    {
        yield return player.Visit(DenseRock);
        var rock = player.Visited;
        var sticks = player.AmountOf(DynamiteRegular);
        var place = player.ObjectOf(rock).Transform.Position;
        // Leaves exactly one stick: of 5, it takes away 4. The blast then uses the last one, which
        // is what swaps the dynamite button for the shop button further down.
        player.Arrange(game => game.ItemLogic.Deduct(DynamiteRegular, sticks - 1, useHardCurrency: false));
        var energy = player.AmountOf(Energy);
        // Looking a few units off the rock keeps the preview from starting right on it, so the
        // drag below has a distance to cover.
        yield return player.LookAt(place + new Vector3(-4, 0, 3));
        yield return TakeDynamite(player);
        yield return player.Picture("dynamite-nearest-rock");
        // Before any drag, the suggested spot must already reach something worth blasting, meaning
        // a highlighted object with stones in its loot.
        Assert.Contains(player.Entities, thing => player.Services.WorldObjectHighlightService.IsHighlighted(thing)
            && player.Zone.GameDesign.CollectableLoot.Get(player.Services.ZoneInfoService.Stage.ZoneType.Get(thing)).Loot.Any(static loot => loot.Resource == Stones));
        // The drag grabs the preview slightly above its base and drops it on the visited rock,
        // which must then be highlighted itself.
        yield return player.Drag(player.PlaceOf(Player.Preview!.Transform.Position + new Vector3(0, 0.2f, 0)), player.PlaceOf(place));
        yield return player.Wait(0.3f);
        Assert.True(player.Services.WorldObjectHighlightService.IsHighlighted(rock));
        yield return player.Picture("dynamite-range");

        // Read before the blast, since one stick may only weaken the rock. The final check accepts
        // either a rock that is gone or one with less energy left to invest.
        var before = player.Services.ZoneInfoService.Player.Energy.GetRemainingEnergyInvestment(rock);
        yield return player.Click<ConfirmPanelView>("TickButton");
        yield return player.Wait(0.25f);
        yield return player.Picture("dynamite-blast");
        yield return player.UntilMainHud();
        Assert.False(player.Screen<DynamiteHudView>().Root.ActiveSelf);
        Assert.True(player.Screen<DynamiteShopHudView>().Root.ActiveSelf);

        yield return player.Restart();
        Assert.Equal(0, player.AmountOf(DynamiteRegular));
        // Not an exact comparison, as energy may have grown back in the meantime; the blast just
        // must not have cost any.
        Assert.True(player.AmountOf(Energy) >= energy);
        Assert.True(!player.Entities.Contains(rock)
            || player.Services.ZoneInfoService.Player.Energy.GetRemainingEnergyInvestment(rock) < before);
    }

    private static IEnumerator DragOut(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S2);
        var rock = Design.DesignIds.Of("Chalkstep/FirstRock");
        yield return player.Uncover(rock);
        var stage = player.Services.ZoneInfoService.Stage;
        // The cell diagonally next to the rock: for a rock at (10, 10) this is (9, 11). The check
        // below makes sure it is still veiled after the rock was uncovered, as otherwise the drag
        // wouldn't test the fog's edge.
        var inFog = stage.Location.GetCellFromEntity(rock).ApplyOffset(-1, 1);
        Assert.False(stage.UnveilInfo.IsCellUnveiled(player.CurrentStage, inFog));
        var place = stage.Location.GetWorldPositionFromCell(player.CurrentStage, inFog.X, inFog.Y).ToVector3();
        yield return player.LookAt(place);
        // One continuous drag from the HUD button to the ground, spread over 40 frames, opens the
        // confirm panel without a separate click. The drop point is in the fog, yet the rock must
        // be in reach and the tick must work.
        yield return player.Drag(Player.PlaceOf(player.Screen<DynamiteHudView>().Root), player.PlaceOf(place), frames: 40);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.5f);
        yield return player.Picture("dynamite-first-rock");
        Assert.True(player.Services.WorldObjectHighlightService.IsHighlighted(rock));
        yield return player.Click<ConfirmPanelView>("TickButton");
        yield return player.UntilMainHud();
    }

    /// <summary>
    /// Tries two places that must disable the tick: one under fog, then one in the open with
    /// nothing in range. Cancelling both has to remove the preview and leave the number of sticks
    /// unchanged.
    /// </summary>
    private static IEnumerator Hesitate(Player player)
    {
        yield return player.Travel(EntityIdConstants.StageC1S1);
        var info = player.Services.ZoneInfoService;
        var sticks = player.AmountOf(DynamiteRegular);
        // First throws if the stage has no veiled object left, so the stage chosen here needs some
        // fog.
        var hidden = info.GameDesign.StageObjects.First(
            x => x.StageId == player.CurrentStage && !info.Stage.UnveilInfo.IsEntityUnveiled(x.EntityId));
        yield return TakeDynamiteTo(player, info.Stage.Location.GetWorldPositionFromCell(player.CurrentStage, hidden.X, hidden.Y).ToVector3());
        var notices = player.Listen<ShowNotificationTextEvent>();
        var tick = player.Screen<ConfirmPanelView>().TickButton.Button;
        Assert.False(tick.Interactable);
        // The tick is disabled but must still react to a click by saying why, once.
        yield return player.Click(tick.SceneObject);
        Assert.Equal("Dynamite doesn't work here.", Assert.Single(notices).Text);

        yield return player.Escape();
        yield return player.UntilMainHud();

        yield return TakeDynamiteTo(player, PlaceWithoutObstacles(player));
        Assert.False(player.Screen<ConfirmPanelView>().TickButton.Button.Interactable);
        yield return player.Escape();
        yield return player.UntilMainHud();
        Assert.Null(Player.Preview);
        Assert.Equal(sticks, player.AmountOf(DynamiteRegular));
    }

    private static IEnumerator HurryThroughTalk(Player player)
    {
        player.Robot.Resize(720, 1280);
        yield return player.Travel(EntityIdConstants.StageC1S2);
        var sticks = player.AmountOf(DynamiteRegular);
        // Without a stick to lose, the unchanged count at the end would prove nothing.
        Assert.True(sticks > 0);
        // The talk's button was here. The button that lights the dynamite appears here too.
        yield return player.Click(new Vector2(450, 95), times: 3, seconds: 0.3);
        yield return player.Wait(1);
        Assert.Equal(sticks, player.AmountOf(DynamiteRegular));
    }

    /// <summary>
    /// Walks a 60 by 60 grid row by row, so i = 61 is cell (1, 1), and stops at the first unveiled
    /// cell where dynamite finds no object in range. First throws if there is none.
    /// </summary>
    private static Vector3 PlaceWithoutObstacles(Player player)
    {
        var stage = player.Services.ZoneInfoService.Stage;
        var home = player.CurrentStage;
        var cells = from i in Enumerable.Range(0, 60 * 60) select new Modules.ZoneSimulation.Data.Cell(i % 60, i / 60);
        var free = cells.First(cell => stage.UnveilInfo.IsCellUnveiled(home, cell)
            && stage.DynamiteInfo.FindObjectsInRange(home, cell, DynamiteRegular).Count == 0);
        return stage.Location.GetWorldPositionFromCell(home, free.X, free.Y).ToVector3();
    }

    /// <summary>
    /// Selecting the keg must highlight what it reaches. The payment of 8 diamonds comes from the
    /// price bubble, and once the keg is gone no highlight may remain.
    /// </summary>
    private static IEnumerator Keg(Player player)
    {
        yield return player.Visit(DynamitePremiumSmall);
        var keg = player.Visited;
        var diamonds = player.AmountOf(HardCurrency);
        yield return player.Click(keg);
        yield return player.Wait(0.6f);
        yield return player.Picture("dynamite-keg");
        Assert.Contains(player.Entities, player.Services.WorldObjectHighlightService.IsHighlighted);
        yield return player.SpendDiamonds(
            ((BubbleCostOverlayItemView)player.BubbleOf(keg, GameWorldOverlayType.PremiumCost)!).PremiumButtonView!);
        yield return player.Until(() => !player.Entities.Contains(keg));
        yield return player.Wait(1);
        Assert.Equal(diamonds - 8, player.AmountOf(HardCurrency));
        Assert.DoesNotContain(player.Entities, player.Services.WorldObjectHighlightService.IsHighlighted);
    }

    /// <summary>
    /// Moves the view first, so that the place is inside the window when it is turned into a pixel.
    /// The last wait gives the panel time to update the tick, which callers read straight
    /// afterwards.
    /// </summary>
    private static IEnumerator TakeDynamiteTo(Player player, Vector3 place)
    {
        yield return TakeDynamite(player);
        yield return player.LookAt(place);
        yield return player.Wait(0.6f);
        yield return player.Click(player.PlaceOf(place));
        yield return player.Wait(0.3f);
    }

    /// <summary>
    /// Expects the main HUD with the dynamite button on it, and returns with the confirm panel
    /// open.
    /// </summary>
    private static IEnumerator TakeDynamite(Player player)
    {
        yield return player.ClickHud(nameof(DynamiteHudView));
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.5f);
    }
}
