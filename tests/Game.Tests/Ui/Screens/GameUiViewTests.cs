/*
 * Pins down when a screen counts as open, in which order its events come and how a queue hands
 * over to the next card. Each test writes a small template, opens it through the stage or the
 * screen service and then closes it in some way. Several let event handlers append to `_story`, so
 * that one comparison checks both what was told and in which order.
 */
namespace Pallmere.Game.Tests;

public sealed class GameUiViewTests : ScreenStage
{
    private readonly List<string> _story = [];

    private record struct Rain : IMessage;

    [Fact]
    public void A_view_tells_the_hub_and_hears_it_only_while_it_is_open()
    {
        var type = Write("""<Screen view="Umbrella" layer="Screen" />""");
        Hub.Subscribe<UiHudStateEvents.GameUiLoadedAndOpenedEvent>(opened => _story.Add($"{opened.ViewType == type} opened"));
        Hub.Subscribe<UiHudStateEvents.CloseUiCommand>(_ => _story.Add($"close, open is {Screens.IsUiCurrentlyOpen(type)}"));
        var view = Open<Umbrella>(type);
        Assert.Empty(_story);
        // The opened event is still missing right after opening and goes out with this tick, hence
        // the empty story before it.
        Ticks.LateUpdateTick();
        Hub.Publish(new Rain());
        view.CloseView();
        Hub.Publish(new Rain());
        // The second line shows that the close command is published while the service still counts
        // the screen as open.
        Assert.Equal(["True opened", "close, open is True"], _story);
        Assert.Equal(1, view.Drops);
    }

    [Fact]
    public void The_service_counts_a_screen_as_open_after_its_opened_event_and_until_after_its_closed_event()
    {
        var type = Write("""<Screen view="EmptyPopup" />""");
        Screens.UiOpened += view => _story.Add($"opened {Screens.IsUiCurrentlyOpen(view)}");
        Screens.UiClosed += view => _story.Add($"closed {Screens.IsUiCurrentlyOpen(view)}");
        Open<EmptyPopup>(type);
        Screens.CloseUi(type);
        // The handlers ask the service from inside the events, so the answers show that its count
        // changes only after the listeners have run.
        Assert.Equal(["opened False", "closed True"], _story);
        Assert.False(Screens.IsUiCurrentlyOpen(type));
    }

    [Theory]
    [InlineData("Queued")]
    [InlineData("Stacked")]
    public void A_screen_that_was_opened_twice_is_open_until_both_are_closed(string behaviour)
    {
        var type = Write($"""<Screen view="EmptyPopup" open="{behaviour}" />""");
        Screens.OpenUi(type);
        Screens.OpenUi(type);
        Frame.Step();
        CloseOne();
        Assert.True(Screens.IsUiCurrentlyOpen(type));
        CloseOne();
        Assert.False(Screens.IsUiCurrentlyOpen(type));

        // Only an active screen is closed, since a queued one may be waiting or already put away.
        // If none is active, First throws and the test fails.
        static void CloseOne() => LoadedScenes.FindAll<EmptyPopup>().First(screen => screen.SceneObject.IsActive).Close();
    }

    [Fact]
    public void Closing_a_queued_screen_shows_the_next_also_when_a_listener_has_closed_it_already()
    {
        var type = Write("""<Screen view="EmptyPopup" open="Queued" motion="None" />""");
        // This listener closes the screen in answer to the command that CloseView publishes, so
        // two closings meet on one card. They must use up one place in the queue, not two.
        Hub.Subscribe<UiHudStateEvents.CloseUiCommand>(command => Screens.CloseUi(command.ViewType));
        var view = Open<EmptyPopup>(type);
        Screens.OpenUi(type);
        view.CloseView();
        // The second card is now shown in the same view object. Had the double closing swallowed
        // it, the object would be inactive already.
        Assert.True(view.SceneObject.IsActive);
        view.CloseView();
        Assert.False(view.SceneObject.IsActive);
    }

    [Fact]
    public void The_next_card_of_a_queue_does_not_flash_up_before_it_comes()
    {
        var type = Write("""<Screen view="EmptyPopup" open="Queued" motion="Pop"><Box width="100" height="100" /></Screen>""");
        Screens.OpenUi(type);
        Screens.OpenUi(type);
        for (var i = 0; i < 5; i++)
            Frame.Step();
        var opened = 0;
        Screens.UiOpened += _ => opened++;
        Screens.CloseUi(type);
        // The limit of 1000 frames turns a queue that never moves on into a failed assertion
        // instead of an endless loop.
        for (var i = 0; i < 1000 && opened == 0; i++)
            Frame.Step();
        Assert.Equal(1, opened);
        // At the moment of the opened event the reused card must still be fully transparent, or it
        // would be seen before its motion starts.
        Assert.Equal(0, LoadedScenes.FindAll<EmptyPopup>().Single().SceneObject.Children[^1].Get<CanvasGroup>()!.Alpha);
    }

    [Fact]
    public void Screens_close_by_layer_and_by_choice()
    {
        var hud = New("Hud");
        var card = New("PopUp");
        var tip = New("Tooltip");
        var other = New("PopUp");
        foreach (var type in new[] { hud, card, other, tip })
            Open<EmptyPopup>(type);

        // Choosing by type closes `other` although it shares the layer of `card`. Choosing by
        // layer afterwards closes `hud`, which the first call had spared.
        Screens.CloseAllUiExept([hud, card]);
        Assert.Equal([hud, card], new[] { hud, card, other, tip }.Where(Screens.IsUiCurrentlyOpen));
        Screens.CloseAllUiOnAllLayersExcept([LayerType.PopUp]);
        Assert.Equal([card], new[] { hud, card, other, tip }.Where(Screens.IsUiCurrentlyOpen));

        static UiViewType New(string layer) => Write($"""<Screen view="EmptyPopup" layer="{layer}" motion="None" dim="false" />""");
    }

    /// <summary>
    /// Option 1 of two zones is "zone 1", as the names count from 0. With no zones the same choice
    /// and click must publish nothing, so `told` is empty.
    /// </summary>
    [Theory]
    [InlineData(2, "zone 1")]
    [InlineData(0)]
    public void The_choice_of_a_zone_is_told_once_and_an_empty_list_tells_nothing(int zones, params string[] told)
    {
        var chosen = new List<string>();
        Hub.Subscribe<ZoneIdSelectedEvent>(zone => chosen.Add(zone.SelectedZoneId), this);
        var view = Open<ActiveZoneSelectionView>(
            Write("<Screen view='ActiveZoneSelectionView' layer='System'><Dropdown id='Dropdown' /><Button id='OkButton' /></Screen>"),
            new ActiveZoneSelectionViewData([.. Enumerable.Range(0, zones).Select(zone => new ZoneId($"zone {zone}"))]));
        view.Dropdown.Value = 1;

        view.OkButton.Clicked.Raise();

        Assert.Equal(told, chosen);
    }

    private sealed class Umbrella : GameUiView
    {
        public int Drops { get; private set; }

        /// <summary>
        /// Nothing here unsubscribes, yet the test expects one drop from two rains. The
        /// subscription is tied to the view and has to end when it closes.
        /// </summary>
        protected override void OnOpenedView() => MessageHub.Subscribe<Rain>(_ => Drops++, this);
    }
}
