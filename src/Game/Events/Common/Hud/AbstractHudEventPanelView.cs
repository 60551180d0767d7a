namespace Pallmere.Game.Events;

/// <summary>
/// The button of an event on the HUD. Its chart starts each time the panel opens, with the button hidden, and stops when the panel closes.
/// </summary>
public abstract class AbstractHudEventPanelView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITimeProvider TimeService = null!;
    [Install] public IMessageHubService MessageHub = null!;
    [Install] public IDeepLinkGuidanceService DeepLinkGuidanceService = null!;
    [UiRef] public SceneObject EventButton = null!;
    [UiRef] public Button OpenScreenButton = null!;

    public UiViewType? TooltipViewType;

    private readonly IStateChartEvent _closeEvent = StateChartFactory.CreateEvent("evClose");
    private IStateChart? _stateChart;

    /// <summary>
    /// Whether the panel looks as it does on the farm, wherever the player is. Screens that show the panel outside of the HUD set this.
    /// </summary>
    public bool ForceShowHomeStageEventUi { get; set; }

    protected abstract IEventBaseService Service { get; }

    protected IZonePlayerInfo Player => InfoService.Player;

    protected DateTime Now => TimeService.GetDateTimeNow();

    /// <summary>Shows the panel of an event outside of the HUD, until it is destroyed.</summary>
    public static void ShowIn(SceneObject host, Template panelTemplate)
    {
        var panel = panelTemplate.Instantiate(host).Get<AbstractHudEventPanelView>()!;
        foreach (var slot in panel.SceneObject.GetAllInChildren<HudSlot>(includeInactive: true))
            slot.Undock();
        panel.ForceShowHomeStageEventUi = true;
        panel.OnLoaded();
        panel.OnOpened();
    }

    public virtual void OnLoaded()
    {
        OpenScreenButton.Clicked.Add(() =>
        {
            if (Service.IsEndAwaited())
                MessageHub.Publish(new ShowNotificationTextEvent(Loca.GetText("Events.End.waiting"), SpawnPositions.Center, FloatingTime: 2));
            else if (!Service.Invite())
                OnButtonClicked();
        });
        _stateChart = StateChartFactory.Create(editor =>
        {
            var open = editor.State("GameUiViewState");
            editor.Initial().Transition().Effect(HideEventButton).Target(open);
            open.Nest(SetupPanelChart);
            open.Event(_closeEvent).Target(editor.Final());
        });
    }

    public void OnOpened() => _stateChart!.Start();

    public void OnClosed() => _stateChart?.Trigger(_closeEvent);

    protected abstract void SetupPanelChart(IStateChartEditor editor);

    protected abstract void OnButtonClicked();

    protected TimeSpan GetTimeToNextEvent() => Service.NextEvent is { EventId.IsValid: true } next ? next.StartTime - Now : TimeSpan.Zero;

    protected TimeSpan GetTimeToEventEnd() =>
        (Service.ActiveEvent is { EventId.IsValid: true } joined ? joined : Service.RunningEvent) is { EventId.IsValid: true } shown
            ? shown.EndTime - Now
            : TimeSpan.Zero;

    protected void ShowEventButton() => EventButton.ActiveSelf = true;

    protected void HideEventButton() => EventButton.ActiveSelf = false;

    protected void ShowAnnouncement(EntityId referenceId, string nameKey)
    {
        var texts = new TooltipPreLocalizedTextData
        {
            HeadlineText = Loca.GetText("TimedStages.Tooltip.eventAnnouncedHeadline", Loca.GetText(nameKey)),
            DescriptionText = Loca.GetText("TimedStages.Tooltip.eventAnnouncedDescription"),
        };
        MessageHub.Publish(new ShowTooltipAction(
            TooltipViewType!,
            new TooltipData(referenceId, default, (Rectangle)OpenScreenButton.Transform, default, 0, Persistent: true, texts)));
    }

    protected override void OnDestroyed()
    {
        if (MessageHub is not IBaseService { IsActive: false })
            OnClosed();
    }
}
