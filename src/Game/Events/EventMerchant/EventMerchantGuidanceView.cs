/*
 * Builds one entry for each supported event that the player has active, and rebuilds the list when
 * the state of such an event changes. Rebuild destroys the old entries before it adds new ones,
 * and _entries records what has to be destroyed. An entry's button closes this popup and then
 * leads to its event with the help of _data, so SetInitialData has to run before a click.
 */
namespace Pallmere.Game.Events;

/// <summary>Lists the running events in which the trader's currency can be won, each with a button that leads there.</summary>
public sealed class EventMerchantGuidanceView : EventScreenView
{
    /// <summary>
    /// The order here is the order of the entries. A type added here gets EnterMaze as its button
    /// action unless Rebuild is extended too.
    /// </summary>
    private static readonly Key[] SupportedEventTypes = [Key.ChestEvent, Key.MazeEvent];

    [Install] public ISeasonalEventService SeasonalEvents = null!;
    [Install] public IMazeEventService MazeEvents = null!;
    [Install] public IChestEventService ChestEvents = null!;

    [UiRef] public SceneObject EventContainer = null!;
    [UiRef] public Template GuidanceEventEntryTemplate = null!;
    [UiRef] public LocalizedMeshText HeaderText = null!;
    [UiRef] public LocalizedMeshText DescriptionText = null!;

    private readonly List<SceneObject> _entries = [];
    private EventMerchantGuidanceUiData _data = null!;

    public override void SetInitialData(IUiData? data) => _data = (EventMerchantGuidanceUiData)data!;

    protected override void OnOpeningView()
    {
        HeaderText.SetParameters(UiLoca.NameOf(Key.EventMerchantCurrency));
        DescriptionText.SetParameters(UiLoca.NameOf(Key.EventMerchantCurrency));
        Rebuild();
        MessageHub.Subscribe<EventStateChanged>(OnEventStateChanged, this);
    }

    protected override void OnClosed() => RemoveEntries();

    private void OnEventStateChanged(EventStateChanged changed)
    {
        if (SupportedEventTypes.Contains(changed.EventType))
            Rebuild();
    }

    private void Rebuild()
    {
        RemoveEntries();
        // The container must be active first, because panels start routines when they open.
        EventContainer.ActiveSelf = true;
        foreach (var type in SupportedEventTypes.Where(Player.Events.HasActiveEvent))
        {
            // An event without a HUD prefab gets no entry, so the list can stay empty while an
            // event is active.
            if (SeasonalEvents.GetEventHudPrefab(type) is { } template)
                AddEntry(template, type == Key.ChestEvent ? OpenChestEvent : EnterMaze);
        }

        EventContainer.ActiveSelf = _entries.Count > 0;
    }

    private void AddEntry(Template panelTemplate, Action go)
    {
        var entry = GuidanceEventEntryTemplate.Instantiate(EventContainer).Get<EventMerchantGuidanceEventEntryView>()!;
        entry.GuidanceButton.Clicked.Add(go);
        AbstractHudEventPanelView.ShowIn(entry.EventHudAnchor, panelTemplate);
        _entries.Add(entry.SceneObject);
    }

    private void RemoveEntries()
    {
        _entries.ForEach(static entry => entry.Destroy());
        _entries.Clear();
    }

    private void EnterMaze()
    {
        CloseView();
        MessageHub.Publish(new UiHudStateEvents.CloseUiCommand(_data.ParentViewType));
        MazeEvents.EnterActiveStage();
    }

    private void OpenChestEvent()
    {
        CloseView();
        // EventMerchantScreenView passes its own CloseView here, so the trader's screen is told to
        // close before the chest event opens.
        _data.OpenEventScreen?.Invoke();
        ChestEvents.OpenChestEvent();
    }
}
