using Pallmere.Design;
using EventType = Pallmere.Game.Events.SeasonalEventService.EventType;

namespace Pallmere.Content.Events;

/// <summary>Defines when the events take place without a server, and the look of their editions.</summary>
public static class EventEditions
{
    /// <summary>Returns when an event takes place. The four large events follow one another, and each lasts a week.</summary>
    public static EventRhythm RhythmOf(Key eventType) => eventType switch
    {
        Key.TileEvent => Days(first: 0, length: 7, period: Words.CalendarRound),
        Key.ChestEvent => Days(first: 7, length: 7, period: Words.CalendarRound),
        Key.MazeEvent => Days(first: 14, length: 7, period: Words.CalendarRound),
        Key.MultiStageEvent => Days(first: 21, length: 7, period: Words.CalendarRound),
        Key.EventMerchantCategoryOfferEvent or Key.EventMerchantSpotlightOfferEvent => Days(first: 0, length: 10, period: 14),
        _ => throw new ArgumentException($"The calendar has no dates for {eventType}."),
    };

    /// <summary>Returns the template from an XML file.</summary>
    internal static Template Part(string name) => UiTemplates.Find(name)!.Template;

    internal static void AddToCalendar(this ContentBuilder content, Key eventType, EntityId eventId) =>
        content.Services.EventCalendar.Add(eventId, eventType, RhythmOf(eventType));

    internal static void AddIcons(this ContentBuilder content, params (Key Key, string Icon)[] icons)
    {
        foreach (var (key, icon) in icons)
            content.Assets.Add(AssetCategory.Icon, key, () => Icons.Find(icon)!);
    }

    /// <summary>Adds the look of an edition. The first edition of an event is also used for editions without a look.</summary>
    /// <param name="screens">The names of the first edition's templates, which are also the names of the screen types.</param>
    internal static void AddLooks(
        this ContentBuilder content, EventType kind, EntityId eventId, Func<EventUiDefinition> make,
        params (EventScreen Screen, string Template)[] screens)
    {
        var slot = content.Services.SeasonalEventService.SlotOf(kind);
        var reference = slot.UiDefinitions[eventId] = new ConfiguredAssetAssetReference { GUID = $"EventLooks/{eventId.Key}" };
        slot.Fallback ??= new(Make);
        foreach (var (screen, template) in screens)
            slot.ViewTypes.TryAdd(screen, UiViewTypes.Get(template));
        Catalogue.Add(reference.GUID!, Make);

        EventUiDefinition Make()
        {
            var definition = make();
            foreach (var (screen, template) in screens)
                definition.Screens[screen] = UiViewTypes.ReferenceTo(template);
            return definition;
        }
    }

    /// <summary>
    /// Adds the invitation to an event. It opens by itself while there is time enough to play, and at once when the player asks for the
    /// event.
    /// </summary>
    internal static void AddInvitation(this HudWires hud, IEventBaseService service, string startScreen)
    {
        service.StartScreen = UiViewTypes.Get(startScreen);
        hud.Choice(HudTurn.EventStart, service.ShouldInviteUnasked, startScreen)
            .EndsOn<EventEndedGeneralEvent>(_ => !service.ShouldOpenStartEventPopup());
    }

    private static EventRhythm Days(int first, int length, int period) =>
        new(Words.EditionDate.AddDays(first), TimeSpan.FromDays(length), TimeSpan.FromDays(period));
}
