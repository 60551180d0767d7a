namespace Pallmere.Game.Events;

/// <summary>Contains a panel for each kind of event that the player can see. The panels place themselves at the edge of the HUD.</summary>
public sealed class HudEventContainerView : EventScreenView
{
    private static readonly Key[] Kinds = [Key.TimedStageEvent, Key.MazeEvent, Key.TileEvent, Key.ChestEvent, Key.MultiStageEvent];

    [Install] public ISeasonalEventService SeasonalEvents = null!;
    [UiRef] public SceneObject EventElementsPanel = null!;
    [UiRef] public HudGoldenPassPanelView HudGoldenPassPanelView = null!;

    private readonly OrderedDictionary<Key, (Template Template, AbstractHudEventPanelView View)> _panels = [];
    private bool _isFarming;

    protected override void OnLoaded() => HudGoldenPassPanelView.OnLoaded();

    protected override void OnOpenedView()
    {
        SetFarming(false);
        HudGoldenPassPanelView.OnOpened();
        MessageHub.Subscribe<CropFarmingStateStartedEvent>(_ => SetFarming(true), this);
        MessageHub.Subscribe<CropFarmingStateEndedEvent>(_ => SetFarming(false), this);
        RefreshOn<SeasonalEventService.LoadedEventUiDefinitionChanged>();
        RefreshOn<EventStateChanged>();
    }

    protected override void OnClosed()
    {
        HudGoldenPassPanelView.OnClosed();
        ClosePanels();
    }

    // Updates the panels one frame after this message, because the service that publishes it has to finish its step first.
    private void RefreshOn<T>() where T : IMessage => MessageHub.Subscribe<T>(_ => StartRoutine(RefreshInTheNextFrame()), this);

    private IEnumerator RefreshInTheNextFrame()
    {
        yield return null;
        SetFarming(_isFarming);
    }

    private void SetFarming(bool isFarming)
    {
        _isFarming = isFarming;
        if (isFarming)
            ClosePanels();
        else
            Array.ForEach(Kinds, Refresh);
    }

    private void ClosePanels()
    {
        foreach (var (_, panel) in _panels.Values)
            panel.OnClosed();
    }

    private void Refresh(Key kind)
    {
        var template = IsOnItsStage(kind) ? null : SeasonalEvents.GetEventHudPrefab(kind, Player.Events.HasActiveEvent(kind));
        if (_panels.TryGetValue(kind, out var old) && old.Template != template)
        {
            old.View.SceneObject.Destroy();
            _panels.Remove(kind);
        }

        if (template == null)
            return;
        if (!_panels.ContainsKey(kind))
        {
            _panels[kind] = (template, template.Instantiate(EventElementsPanel).Get<AbstractHudEventPanelView>()!);
            _panels[kind].View.OnLoaded();
        }

        _panels[kind].View.OnOpened();
    }

    /// <summary>Whether the player is on a stage of the event, which has its own element on the HUD.</summary>
    private bool IsOnItsStage(Key kind) => kind switch
    {
        Key.TimedStageEvent => Player.TimedStageEvents.IsInTimedStageEventStage(),
        Key.MultiStageEvent => Player.MultiStageEventInfo.IsInMultiStageEventStage(),
        _ => false,
    };
}
