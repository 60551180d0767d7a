using Pallmere.Design;
using static Modules.GameEnums.ZoneTypeNames.Key;
using static Pallmere.Game.Farm.MarketScreenView;

namespace Pallmere.Play.Tests;

public sealed class BuildMenuTests
{
    [Fact]
    public void The_bakery_is_picked_from_the_shelf() => Player.Play(PickBakery, new PlaySetup { AfterQuest = "RepairSawmill", Level = 4 });

    [Fact]
    public void The_shelf_scrolls_and_offers_what_is_stored_free() =>
        Player.Play(Browse, new PlaySetup { AfterQuest = "RepairSawmill", Level = 4 });

    [Fact]
    public void The_plum_tree_is_placed_from_its_fragments() =>
        Player.Play(PlantPlums, new PlaySetup { AfterQuest = "MendWindmill", Level = 14 });

    [Fact]
    public void An_ornament_for_months_of_coins_is_found_bought_and_placed() =>
        Player.Play(BuyHarp, new PlaySetup { AfterQuest = "MendWindmill", Level = 26 });

    [Theory]
    [InlineData(1280, 720)]
    [InlineData(720, 1280)]
    public void Slow_clicks_on_one_spot_neither_close_the_menu_nor_buy(int width, int height) =>
        Player.Play(player => ClickSlowly(player, width, height), new PlaySetup { AfterQuest = "RepairSawmill", Level = 4 });

    private static IEnumerable<BuildingMenuItemView> Cards(Player player) =>
        player.Screen<MarketScreenView>().Items.SpawnedItems.Cast<BuildingMenuItemView>();

    private static IEnumerator PickBakery(Player player)
    {
        player.Give(SoftCurrency, 500);
        player.Arrange(game => Array.ForEach([FeedMill, Bakery], game.NewUnlocksLogic.AddNewUnlock));
        yield return player.OpenBuildMenu(TabType.ProductionBuildings);
        Assert.Equal([Bakery], Cards(player).Where(static card => card.NewBadge.IsActive).Select(static card => card.ZoneType));
        yield return player.Picture("build-menu");
        Assert.Equal([Bakery, Dairy], Cards(player).Take(2).Select(card => card.ZoneType));
        Assert.Equal(("240", "Level 6"), (player.CardOf(Bakery).CostText.Text, player.CardOf(Dairy).LevelRequiredText.Text));
        Assert.Equal(("1/1", "Max"), (player.CardOf(FeedMill).AmountAvailableText.Text, player.CardOf(FeedMill).NextUnlockedText.Text));

        yield return player.Click(player.CardOf(Bakery).ItemButton);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        yield return player.Click<ConfirmPanelView>("RotateButton");
        yield return player.Click<ConfirmPanelView>("RotateButton");
        yield return player.ConfirmPreview();
        Assert.Single(player.EntitiesOf(Bakery));
    }

    private static IEnumerator ClickSlowly(Player player, int width, int height)
    {
        player.Robot.Resize(width, height);
        yield return player.Wait(0.5f);
        var hammer = Player.PlaceOf(LoadedScenes.FindAll<BuildMenuHudButton>().Single().SceneObject.GetInChildren<Button>()!.SceneObject);
        yield return player.Click(hammer);
        yield return player.Click(hammer, Pace.Calm);
        yield return player.Wait(0.5f);
        Assert.True(player.IsOpen<MarketScreenView>());
        yield return player.Click(player.Screen<MarketScreenView>().Tabs.Single(static tab => tab.Type == TabType.Decorations).GroupButton);
        yield return player.Wait(0.3f);
        yield return player.Picture($"build-menu-{width}");
        var fence = player.CardOf(NewKeys.Deco_Fence).ItemButton;
        var edge = Player.AreaOf(fence.Rectangle).Min.Y;
        yield return player.Click(fence);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        yield return player.Picture($"build-fence-{width}");
        Assert.All(player.Screen<ConfirmPanelView>().SceneObject.GetAllInChildren<Button>(),
            button => Assert.True(Player.AreaOf(button.Rectangle).Max.Y < edge));
    }

    private static IEnumerator Browse(Player player)
    {
        var bench = player.EntitiesOf(NewKeys.Deco_Bench)[0];
        player.Publish(new UiHudStateEvents.OpenUiCommand(UiViewTypes.Get(nameof(MoveModeView))));
        yield return player.Wait(1);
        yield return player.Open<ConfirmPanelView>(bench);
        yield return player.Click<ConfirmPanelView>("RemoveButton");
        yield return player.Wait(1);
        if (player.IsOpen<MoveModeView>())
            yield return player.Click<MoveModeView>("CloseButton");
        yield return player.Wait(1);
        yield return player.OpenBuildMenu(TabType.Decorations);
        var menu = player.Screen<MarketScreenView>();
        var first = Cards(player).First();
        Assert.Equal((NewKeys.Deco_Bench, true, "1"), (first.ZoneType, first.FreeState.IsActive, first.InventoryAmountText.Text));
        yield return player.Picture("build-decorations");

        var grip = Player.PlaceOf(Cards(player).ElementAt(3).SceneObject);
        var start = menu.Scroller.Offset.X;
        yield return player.Drag(grip, grip - new Vector2(100, 0));
        yield return player.Wait(2);
        Assert.True(menu.Panel.IsActive && menu.Scroller.Offset.X > start);
        start = menu.Scroller.Offset.X;
        player.Robot.Wheel(grip.X, grip.Y, -3);
        yield return player.Until(() => menu.Scroller.Offset.X > start + 100);

        player.Robot.Hit(KeyCode.Escape);
        yield return player.Until(() => menu.MainMenuSelection.IsActive);
        yield return player.Picture("build-categories");
        player.Robot.Hit(KeyCode.Escape);
        yield return player.UntilClosed<MarketScreenView>();
    }

    private static IEnumerator BuyHarp(Player player)
    {
        player.Give(SoftCurrency, 30000);
        var coins = player.AmountOf(SoftCurrency);
        yield return player.OpenBuildMenu(TabType.Decorations);
        var shelf = Player.PlaceOf(Cards(player).First().SceneObject);
        var harp = player.CardOf(NewKeys.Deco_StarHarp);
        for (var turns = 0; turns < 30 && Player.PlaceOf(harp.SceneObject).X > 1100; turns++)
        {
            player.Robot.Wheel(shelf.X, shelf.Y, -5);
            yield return player.Wait(0.5f);
        }

        yield return player.Wait(1);
        yield return player.Picture("build-dear-ornaments");
        yield return player.Click(harp.ItemButton);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        yield return player.ConfirmPreview();
        yield return player.Wait(1);
        yield return player.Picture("placed-harp");
        Assert.Single(player.EntitiesOf(NewKeys.Deco_StarHarp));
        Assert.Equal(coins - 30000, player.AmountOf(SoftCurrency));
    }

    private static IEnumerator PlantPlums(Player player)
    {
        var held = player.AmountOf(LP_PlumTree_Fragments);
        player.Give(LP_PlumTree_Fragments, 7);
        yield return player.OpenBuildMenu(TabType.FragmentBuildings);
        yield return player.Picture("build-fragments");
        // A single card is in the middle of its category.
        Assert.Equal(Window.Size.X / 2, Player.PlaceOf(player.CardOf(LP_PlumTree).SceneObject).X, tolerance: 2);
        Assert.Equal($"{held + 7}/6", player.CardOf(LP_PlumTree).FragmentProgressBar.TextElement!.Text);
        yield return player.Click(player.CardOf(LP_PlumTree).ItemButton);
        yield return player.UntilOpen<ConfirmPanelView>();
        yield return player.Wait(0.6f);
        yield return player.ConfirmPreview();
        Assert.Equal((1, held + 1), (player.EntitiesOf(LP_PlumTree).Count, player.AmountOf(LP_PlumTree_Fragments)));
    }
}
