/*
 * Tests two services: EventService, which takes changed event times and asks for a reload through
 * a popup, and SeasonalEventService, which keeps the visible edition of an event type and its
 * looks. Seasonal builds the latter over _device, a dictionary that plays the device's storage, so
 * a test can plant a stored text before the service reads it. Times are mostly given in days from
 * Now.
 */
using EventType = Pallmere.Game.Events.SeasonalEventService.EventType;

namespace Pallmere.Game.Tests;

public sealed class EventServiceTests : ServiceStage
{
    private readonly Dictionary<string, string> _device = [];

    private DateTime Now => Clock.GetDateTimeNow();

    /// <summary>
    /// A new start 4 days ahead counts as near, and one 5 days ahead doesn't. The second row asks
    /// because of its old start tomorrow, although the new one is 20 days off. Moving a distant
    /// event to a start six days ago doesn't ask.
    /// </summary>
    [Theory]
    [InlineData(20, 22, 4, 11, true)]
    [InlineData(1, 8, 20, 27, true)]
    [InlineData(20, 22, 5, 12, false)]
    [InlineData(20, 22, -6, 6, false)]
    public void A_moved_event_asks_for_a_reload_only_when_it_is_or_was_near(int oldStart, int oldEnd, int start, int end, bool asks)
    {
        var popups = 0;
        var service = new EventService
        {
            MessageHub = Hub, TimeService = Clock,
            SystemPopupService = Answers.Of<ISystemPopupService>(("OpenGenericPopupWithHeader", _ => popups++)),
        };
        service.Start();
        service.SetEventTimesInfo(new EventTimesInfo { EventTimes = [Entry(1, oldStart, oldEnd), Entry(2, 0, 1)] });

        service.SetEventTimesInfo(Entry(1, start, end));

        Assert.Equal(asks ? 1 : 0, popups);
        // Entry 2 must survive the update that names only entry 1.
        Assert.Equal([Now.AddDays(start), Now], service.GetEventTimesOverrides().Values.Select(entry => entry.StartTime));

        EventTimesEntry Entry(int id, int from, int to) =>
            new() { EntityId = id, StartTime = Now.AddDays(from), EndTime = Now.AddDays(to) };
    }

    /// <summary>
    /// The text holds start, end and id, parted by @, with the month first. An id of -7 is
    /// accepted; an end in 2000, a missing id and unreadable dates each give 0.
    /// </summary>
    [Theory]
    [InlineData("03/15/2024 14:00:00@03/15/2999 14:00:00@-7", -7)]
    [InlineData("03/15/2000 14:00:00@03/16/2000 14:00:00@7", 0)]
    [InlineData("03/15/2024 14:00:00@03/15/2999 14:00:00", 0)]
    [InlineData("soon@later@7", 0)]
    public void A_stored_event_that_is_over_or_damaged_reads_as_none(string stored, int id)
    {
        _device["DozudevEzovadovLastVisibleEvent_TileEvent"] = stored;

        Assert.Equal(new EntityId(id), Seasonal().GetVisibleEvent(EventType.TileEvent).EventId);
    }

    [Fact]
    public void The_map_shows_the_event_that_ends_first_but_never_the_chest_event()
    {
        var service = Seasonal();
        service.SetEventVisibleForPlayer(EventType.ChestEvent, new EntityId(1), Now, Now.AddDays(1));
        Assert.Equal(Key.None, service.GetNextEndingVisibleEventTypeInWorldMap());

        service.SetEventVisibleForPlayer(EventType.MazeEvent, new EntityId(2), Now, Now.AddDays(5));
        // This one starts only tomorrow, yet it wins because it ends on day 4 and the maze event
        // on day 5.
        service.SetEventVisibleForPlayer(EventType.TileEvent, new EntityId(3), Now.AddDays(1), Now.AddDays(4));
        Assert.Equal(Key.TileEvent, service.GetNextEndingVisibleEventTypeInWorldMap());

        // An invalid id takes the event off the map again, so the maze event is next.
        service.SetEventVisibleForPlayer(EventType.TileEvent, EntityId.Invalid, default, default);
        Assert.Equal(Key.MazeEvent, service.GetNextEndingVisibleEventTypeInWorldMap());
    }

    [Fact]
    public void An_edition_without_looks_borrows_those_of_the_first_and_can_be_joined()
    {
        var service = Seasonal();
        var first = new EntityId(1);
        var picture = Sprite.FromSvgWhenShown("Poster", Vector2.One, "");
        service.SlotOf(EventType.MultiStageEvent).Fallback = new(new EventUiDefinition
        {
            EventId = first, EventsHudButton = new Template(() => new SceneObject("Panel")), LoadingScreenTexture = picture,
        });
        service.SetEventVisibleForPlayer(EventType.MultiStageEvent, new EntityId(9), Now.AddDays(-1), Now.AddDays(1));
        // Setting the fallback isn't enough: the picture appears once the update below has run.
        Assert.Null(service.GetLoadingScreenTexture());

        service.UpdateLoadedEventUiDefinition(EventType.MultiStageEvent, Answers.Of<IStateChartDoActivity>(("Complete", _ => true)));

        Assert.NotNull(service.GetEventHudPrefab(Key.MultiStageEvent));
        // The borrowed looks carry id 1 but are reported under the edition's own id, 9.
        Assert.Equal(new EntityId(9), service.GetLoadedEventUiDefinitionId(EventType.MultiStageEvent));
        Assert.Same(picture, service.GetLoadingScreenTexture());
    }

    /// <summary>
    /// A key that isn't stored reads as an empty text, not as null.
    /// </summary>
    private SeasonalEventService Seasonal() => new()
    {
        MessageHub = Hub,
        TimeService = Clock,
        LocalPersistenceService = Answers.Of<ILocalPersistenceService>(
            ("GetString", args => _device.GetValueOrDefault((string)args[0]!, "")),
            ("SetString", args => _device[(string)args[0]!] = (string)args[1]!),
            ("DeleteKey", args => _device.Remove((string)args[0]!))),
    };
}
