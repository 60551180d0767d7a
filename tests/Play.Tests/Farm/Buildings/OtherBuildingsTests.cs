using static Pallmere.Design.NewKeys;
using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;
using NoteState = Pallmere.Game.Farm.OrderboardNoteView.NoteState;

namespace Pallmere.Play.Tests;

public sealed class OtherBuildingsTests
{
    private static readonly PlaySetup Rich =
        new() { AfterQuest = "OpenWindmill", Level = 7, NewGame = static game => game.Player.SoftCurrency = 5000 };

    [Fact]
    public void The_factory_regrows_a_tree_also_while_the_game_is_closed() => Player.Play(Regrow, Rich);

    [Fact]
    public void The_tea_kitchen_shows_what_it_can_brew_works_and_rests() => Player.Play(Brew, Rich);

    [Fact]
    public void The_order_board_ticks_what_can_be_delivered() => Player.Play(ReadBoard, Rich with { Level = 3 });

    [Fact]
    public void The_skip_panel_belongs_to_the_selected_timer() => Player.Play(Skip, Rich);

    [Fact]
    public void The_barn_opens_the_storage_as_a_screen_of_the_HUD() => Player.Play(OpenBarn, Rich);

    private static IEnumerator Regrow(Player player)
    {
        yield return player.Build(Key.ResourceFactory);
        var factory = player.EntitiesOf(Key.ResourceFactory).Single();
        var opened = Opened(player);
        yield return player.Click(factory);
        Assert.Equal(new EntityViewData(factory), opened.Single().Data);
        yield return player.Wait(0.5f);
        player.Robot.Hit(KeyCode.Escape);
        yield return player.Wait(0.5f);

        player.Publish(new ZoneResourceFactoryStartAction { Id = factory, ResourceType = FactoryTree });
        yield return player.Wait(1);
        Assert.True(IsWorking(player, factory));
        yield return player.Skip(TimeSpan.FromMinutes(5));
        var tree = player.EntitiesOf(FactoryTree).Single();
        Assert.Contains(player.ObjectOf(tree), player.ObjectOf(factory).LoadedView!.GetAllInChildren<WorldObjectComponent>());
        Assert.False(IsWorking(player, factory));
        yield return player.Picture("factory");
        yield return player.Click(factory);
        yield return player.Until(() => player.Services.WorldObjectSelectionService.IsSelected(tree), seconds: 1);
        player.Services.WorldObjectSelectionService.DeselectGameWorldObject();
        yield return player.Wait(0.5f);

        var logs = player.AmountOf(Key.WoodLogs);
        yield return player.Clear(tree);
        yield return player.Until(() => player.AmountOf(Key.WoodLogs) == logs + 4);
        yield return player.Wait(2);
        Assert.Empty(player.EntitiesOf(FactoryTree));

        player.Publish(new ZoneResourceFactoryStartAction { Id = factory, ResourceType = FactoryRock });
        yield return player.Wait(1);
        Assert.True(IsWorking(player, factory));
        for (var start = 0; start < 2; start++)
        {
            yield return player.Restart(TimeSpan.FromHours(1));
            yield return player.Wait(1);
            var rock = player.ObjectOf(player.EntitiesOf(FactoryRock).Single());
            Assert.InRange(Vector3.Distance(player.LocationOf(factory).Place, rock.Transform.Position), 0, 2);
        }
    }

    private static IEnumerator Brew(Player player)
    {
        yield return player.Build(Key.SweetShop);
        var kitchen = player.EntitiesOf(Key.SweetShop).Single();
        var buildings = player.Services.ZoneInfoService.Stage.ConversionBuildings;
        player.Give(Key.Corn, 200);
        yield return player.Until(() => player.BubbleOf(kitchen, ConversionBlimp) != null);
        Assert.False(IsWorking(player, kitchen));

        yield return FillUntil(() => buildings.GetMilestonesReached(kitchen) == 1);
        Assert.True(IsWorking(player, kitchen));
        yield return player.Picture("tea-kitchen");

        yield return FillUntil(() => buildings.IsOnCooldown(kitchen, player.Services.TimeService.GetDateTimeNow()));
        Assert.Null(player.BubbleOf(kitchen, ConversionBlimp));
        Assert.False(IsWorking(player, kitchen));
        yield return player.Skip(TimeSpan.FromMinutes(30));
        yield return player.Until(() => player.BubbleOf(kitchen, ConversionBlimp) != null);

        IEnumerator FillUntil(Func<bool> isDone)
        {
            while (!isDone())
                player.Publish(new ZoneConversionBuildingConvertItemAction { Id = kitchen, ItemType = Key.Corn, Amount = 1 });
            yield return player.Wait(2);
        }
    }

    private static IEnumerator ReadBoard(Player player)
    {
        var board = player.ObjectOf(player.EntitiesOf(Key.Orderboard).Single());
        var notes = board.LoadedView!.Get<OrderboardView>()!.OrderboardNoteViews;
        var orders = player.Services.ZoneInfoService.Stage.OrderBoard;
        var slot = Enumerable.Range(0, 3)
            .Last(i => notes[i].State == NoteState.Unlocked && orders.GetSlotData(i).OrderConfigData.CanBeDeleted);
        Assert.All(notes[3..], static note => Assert.False(note.NoteImage.SceneObject.ActiveSelf || note.Timer.ActiveSelf));

        orders.GetSlotData(slot).OrderConfigData.Stacks.ForEach(goods => player.Give(goods.ZoneType, goods.Value));
        Assert.True(notes[slot].Checkmark.ActiveSelf && notes[slot].NoteImage.SceneObject.ActiveSelf);
        yield return player.LookAt(board.Transform.Position);
        player.Services.GameWorldReferenceService.GameCamera!.SetCameraZoom(14);
        yield return player.Picture("order-board");

        player.Publish(new ZoneOrderDeleteAction { SlotIndex = slot });
        Assert.True(notes[slot].Timer.ActiveSelf && !notes[slot].NoteImage.SceneObject.ActiveSelf);
        yield return player.Skip(TimeSpan.FromMinutes(3));
        Assert.True(notes[slot].NoteImage.SceneObject.ActiveSelf && !notes[slot].Timer.ActiveSelf);
    }

    private static IEnumerator Skip(Player player)
    {
        var plots = player.EntitiesOf(Key.FarmPlot)[..2];
        player.Arrange(game => plots.ForEach(plot =>
        {
            if (game.CollectLogic.IsCollectable(plot, player.Services.TimeService.GetDateTimeNow(), false))
                game.CollectLogic.Collect(plot);
            game.FarmPlotLogic.Seed(plot, Key.Corn, useHardCurrency: false);
        }));
        yield return player.Restart();
        var opened = Opened(player);
        var closings = new List<UiViewType>();
        player.Services.MessageHub.Subscribe<UiHudStateEvents.CloseUiCommand>(command => closings.Add(command.ViewType), closings);

        foreach (var plot in plots)
        {
            yield return player.Click(plot);
            yield return player.Wait(0.7f);
            var data = Assert.IsType<SkipTimerViewData>(opened[^1].Data);
            Assert.Equal((plot, Key.Corn, 2), (data.EntityId, data.GoodType, data.GoodAmount));
        }

        closings.Clear();
        player.Services.WorldObjectSelectionService.DeselectGameWorldObject();
        yield return player.Wait(0.2f);
        Assert.Contains(opened[^1].ViewType, closings);
    }

    private static IEnumerator OpenBarn(Player player)
    {
        var opened = Opened(player);
        yield return player.Click(player.EntitiesOf(Key.Barn).Single());
        Assert.Equal(new StorageInitialData(Key.Barn), opened.Single().Data);
        yield return player.Wait(0.5f);
        player.Robot.Hit(KeyCode.Escape);
        yield return player.Wait(0.5f);
        Assert.False(player.IsOpen<ExitGameView>() || player.Services.UiServiceWrapper.IsUiCurrentlyOpen(opened[0].ViewType));
    }

    private static List<UiHudStateEvents.OpenUiCommand> Opened(Player player)
    {
        var commands = new List<UiHudStateEvents.OpenUiCommand>();
        player.Services.MessageHub.Subscribe<UiHudStateEvents.OpenUiCommand>(commands.Add, commands);
        return commands;
    }

    private static bool IsWorking(Player player, EntityId building) =>
        player.ObjectOf(building).LoadedView!.GetInChildren<Machinery>()!.IsWorking;
}
