/*
 * Keeps in local persistence, for each kind, which event the player sees, and hands out the
 * templates, icons and screens that go with it. SetEventVisibleForPlayer stores the id and times,
 * UpdateLoadedEventUiDefinition reads them back and fills the kind's slot, and the getters take
 * their parts from that slot. The view types change only when SetupEventViewTypes is called after
 * that, because loading doesn't do it. SetLoaded publishes LoadedEventUiDefinitionChanged when a
 * slot gets other contents.
 */
using System.Globalization;

namespace Pallmere.Game.Events;

/// <inheritdoc cref="ISeasonalEventService"/>
public sealed class SeasonalEventService : BaseService, ISeasonalEventService
{
    private const string VisibleEventKey = "DozudevEzovadovLastVisibleEvent_";

    /// <summary>
    /// The multi-stage event is missing here, so lookups through VisibleTypes can't return it. The
    /// loading screen goes through TypeKeys instead and does include it.
    /// </summary>
    private static readonly EventType[] TypesOnTheFarm =
        [EventType.MazeEvent, EventType.ChestEvent, EventType.TimedStageEvent, EventType.TileEvent];

    private static readonly Dictionary<EventType, Key> TypeKeys = new()
    {
        [EventType.ChestEvent] = Key.ChestEvent,
        [EventType.MazeEvent] = Key.MazeEvent,
        [EventType.TimedStageEvent] = Key.TimedStageEvent,
        [EventType.TileEvent] = Key.TileEvent,
        [EventType.MultiStageEvent] = Key.MultiStageEvent,
    };

    [Install] public ILocalPersistenceService LocalPersistenceService = null!;
    [Install] public IAssetService AssetService = null!;
    [Install] public IUiServiceWrapper UiService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;

    /// <summary>
    /// SlotOf uses the enum value as the index, so the values must run from 0 without gaps. None
    /// has a slot too.
    /// </summary>
    private readonly EventUiSlot[] _slots = [.. Enum.GetValues<EventType>().Select(static _ => new EventUiSlot())];
    private readonly List<EventType> _cachedEventTypeList = [];

    /// <summary>
    /// The names are part of the persistence keys and are parsed in GetEventRankingProgressIcon, so
    /// renaming a member loses its stored event.
    /// </summary>
    public enum EventType
    {
        None = 0,
        ChestEvent = 1,
        MazeEvent = 2,
        TimedStageEvent = 3,
        TileEvent = 4,
        MultiStageEvent = 5,
    }

    public EventUiSlot SlotOf(EventType eventType) =>
        Enum.IsDefined(eventType) ? _slots[(int)eventType] : throw new ArgumentOutOfRangeException(nameof(eventType));

    public void SetEventVisibleForPlayer(EventType eventType, EntityId eventId, DateTime startTime, DateTime endTime)
    {
        if (eventType == EventType.None)
            return;
        if (eventId.IsValid)
        {
            // The invariant culture keeps the text readable after a change of language. Id 42
            // gives for example "01/02/2030 10:00:00@01/05/2030 10:00:00@42", so the times are
            // kept to whole seconds.
            LocalPersistenceService.SetString(
                VisibleEventKey + eventType, FormattableString.Invariant($"{startTime}@{endTime}@{eventId.Key}"));
        }
        else
        {
            LocalPersistenceService.DeleteKey(VisibleEventKey + eventType);
        }
    }

    /// <summary>
    /// Text that doesn't parse counts as no event. An event is gone at the exact moment of its end,
    /// although its entry stays stored.
    /// </summary>
    public VisibleEvent GetVisibleEvent(EventType eventType) =>
        LocalPersistenceService.GetString(VisibleEventKey + eventType, "")?.Split('@') is [var startText, var endText, var idText, ..]
        && DateTime.TryParse(startText, CultureInfo.InvariantCulture, out var start)
        && DateTime.TryParse(endText, CultureInfo.InvariantCulture, out var end)
        && int.TryParse(idText, CultureInfo.InvariantCulture, out var id)
        && TimeService.GetDateTimeNow() < end
            ? new VisibleEvent(new EntityId(id), start, end)
            : default;

    public void GetVisibleEventTypes(List<EventType> result, bool includeAnnouncedEvents, bool sortByEndTime)
    {
        var now = TimeService.GetDateTimeNow();
        result.Clear();
        foreach (var type in TypesOnTheFarm)
        {
            if (GetVisibleEvent(type) is { EventId.IsValid: true } visible && (includeAnnouncedEvents || now > visible.StartTime))
                result.Add(type);
        }

        if (sortByEndTime)
            result.Sort((one, other) => GetVisibleEvent(one).EndTime.CompareTo(GetVisibleEvent(other).EndTime));
    }

    /// <summary>
    /// Only the stored entries go. Loaded definitions stay in their slots until the next update or
    /// unload.
    /// </summary>
    public void ResetVisibleEvents()
    {
        foreach (var type in Enum.GetValues<EventType>())
            LocalPersistenceService.DeleteKey(VisibleEventKey + type);
    }

    public void UpdateLoadedEventUiDefinition(EventType eventType, IStateChartDoActivity activity)
    {
        var slot = SlotOf(eventType);
        var visible = GetVisibleEvent(eventType).EventId;
        if (!visible.IsValid)
        {
            SetLoaded(slot, null);
        }
        else if (!slot.UiDefinitions.TryGetValue(visible, out var reference))
        {
            // The fallback is recorded under the visible id, so GetLoadedEventUiDefinitionId
            // reports that event as loaded. Without a fallback it returns null.
            SetLoaded(slot, slot.Fallback?.Value, visible);
        }
        else if (slot.Loaded == null || slot.LoadedFor != visible)
        {
            // The load gets its own split of the activity, because the Complete call below runs
            // without waiting for the callback.
            AssetService.LoadAssetReference<EventUiDefinition>(reference, definition =>
            {
                // If the load yields nothing, the slot keeps its previous definition and id.
                if (definition != null)
                    SetLoaded(slot, definition, visible);
            }, activity.Split(), isComponentLoadType: false);
        }

        activity.Complete();
    }

    public void UnloadLoadedEventUiDefinition(EventType eventType) => SetLoaded(SlotOf(eventType), null);

    public EntityId? GetLoadedEventUiDefinitionId(EventType eventType) =>
        SlotOf(eventType) is { Loaded: not null } slot ? slot.LoadedFor : null;

    public void SetupEventViewTypes(EventType eventType)
    {
        var slot = SlotOf(eventType);
        // Each screen in the definition needs an entry in the slot's ViewTypes, otherwise the
        // indexer throws.
        foreach (var (screen, reference) in slot.Loaded?.Screens ?? [])
        {
            var isPreloaded = eventType != EventType.MultiStageEvent
                && screen is EventScreen.QuestDetailScreen or EventScreen.QuestDetailScreenMain;
            ExchangeReference(slot.ViewTypes[screen], reference, isPreloaded);
        }
    }

    /// <summary>
    /// An unknown key ends up as None, for which no visible event is ever stored.
    /// </summary>
    public Template? GetEventHudPrefab(Key eventType, bool isJoined = false) =>
        TemplateOf(TypeKeys.FirstOrDefault(pair => pair.Value == eventType).Key, static looks => looks.EventsHudButton, isJoined);

    public Template? GetWorldMapStagePrefab(EventType eventType) => TemplateOf(eventType, static looks => looks.WorldMapStageButton);

    public Template? GetQuestOverviewPrefab(EventType eventType, bool isFinal) =>
        TemplateOf(eventType, looks => isFinal ? looks.QuestOverViewItemFinalReward : looks.QuestOverViewItem);

    public Template? GetTimedStageEventQuestMilestonesPrefab() =>
        TemplateOf(EventType.TimedStageEvent, static looks => looks.QuestMilestones);

    /// <summary>
    /// The list is sorted by end time, so the area comes from the event that ends first among those
    /// that have one. The fallback isn't asked here.
    /// </summary>
    public Template? GetEventAreaPrefab() =>
        VisibleTypes(withAnnounced: true)
            .Select(type => SlotOf(type).Loaded?.PallmereEventArea)
            .FirstOrDefault(static area => area != null);

    public Sprite? GetLoadingScreenTexture()
    {
        var now = TimeService.GetDateTimeNow();
        List<Sprite> pictures =
        [
            .. TypeKeys.Keys.Where(type => GetVisibleEvent(type) is { EventId.IsValid: true } visible && now > visible.StartTime)
                .Select(type => SlotOf(type).Loaded?.LoadingScreenTexture).OfType<Sprite>(),
        ];
        return pictures.Count > 0 ? pictures[new Random((int)Time.UtcNow.Ticks).Next(pictures.Count)] : null;
    }

    /// <summary>
    /// If Find matches nothing it returns None, which has no entry in TypeKeys, so the result is
    /// the default key.
    /// </summary>
    public Key GetNextEndingVisibleEventTypeInWorldMap() =>
        TypeKeys.GetValueOrDefault(VisibleTypes(withAnnounced: true).Find(static type => type != EventType.ChestEvent));

    /// <summary>
    /// TryParse also accepts numbers, even undefined ones. The pattern stops those before SlotOf
    /// would throw.
    /// </summary>
    public Key GetEventRankingProgressIcon(string eventTypeString) =>
        Enum.TryParse(eventTypeString, out EventType type) && type is EventType.TileEvent or EventType.MazeEvent or EventType.ChestEvent
            ? SlotOf(type).Loaded?.EventRankingProgressIcon ?? Key.None
            : Key.None;

    /// <summary>
    /// LoadedFor keeps its old value, which is why UpdateLoadedEventUiDefinition also checks Loaded
    /// for null before it skips a load.
    /// </summary>
    protected override void StartService() => Array.ForEach(_slots, static slot => slot.Loaded = null);

    /// <summary>
    /// The returned list is shared and refilled by the next call, so use it up at once and don't
    /// keep it.
    /// </summary>
    private List<EventType> VisibleTypes(bool withAnnounced)
    {
        GetVisibleEventTypes(_cachedEventTypeList, withAnnounced, sortByEndTime: true);
        return _cachedEventTypeList;
    }

    private Template? TemplateOf(EventType eventType, Func<EventUiDefinition, Template?> part, bool isJoined = false)
    {
        var slot = SlotOf(eventType);
        // The fallback is used part by part: a loaded definition without a button still gets the
        // fallback's button. A joined event passes even after its end, when GetVisibleEvent
        // returns none.
        return isJoined || GetVisibleEvent(eventType).EventId.IsValid ? Of(slot.Loaded) ?? Of(slot.Fallback?.Value) : null;

        Template? Of(EventUiDefinition? looks) => looks == null ? null : part(looks);
    }

    private void SetLoaded(EventUiSlot slot, EventUiDefinition? definition, EntityId edition = default)
    {
        // Both are compared, because two unknown events share one fallback, and changing from one
        // to the other must still be announced.
        if (slot.Loaded == definition && slot.LoadedFor == edition)
            return;
        slot.Loaded = definition;
        slot.LoadedFor = edition;
        MessageHub.Publish(new LoadedEventUiDefinitionChanged());
    }

    private void ExchangeReference(UiViewType viewType, PrefabAssetReference newValue, bool preload)
    {
        // A screen that is open isn't unloaded, because the HUD would wait for ever for it to close.
        if (viewType.HasTemplate && !UiService.IsUiCurrentlyOpen(viewType))
            UiService.UnloadUi(viewType);
        // The view type gets its own reference object with the same GUID, so the definition's
        // object isn't shared.
        viewType.PrefabAssetReference = new PrefabAssetReference { GUID = newValue.GUID };
        if (preload && !newValue.IsNone())
            StateChartExtension.CoroutineService.StartCoroutine(UiService.PreloadUi(viewType));
    }

    public readonly record struct LoadedEventUiDefinitionChanged : IMessage;
}
