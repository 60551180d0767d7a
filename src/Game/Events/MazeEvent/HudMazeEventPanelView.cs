/*
 * Switches the event panel between its button outside the maze and the main prizes inside it.
 * ShowActiveEvent decides this from the player's stage; the visibility of MainPrizeOverviewPanel
 * then serves as the record of it for the timer and for clicks. ShowActiveEvent therefore has to
 * run before StartActiveTimer.
 */
namespace Pallmere.Game.Events;

/// <summary>The button that leads into the maze. Inside the maze, it shows the main prizes instead.</summary>
public sealed class HudMazeEventPanelView : AbstractHudSeasonalEventPanelView
{
    [Install] public IMazeEventService MazeEventService = null!;
    [UiRef] public SceneObject MainPrizeOverviewPanel = null!;
    [UiRef] public TimerWithColor MainPrizeOverviewTimer = null!;
    [UiRef] public Button MainPrizeOverviewButton = null!;
    [UiRef] public MazeEventMainPrizeItemView[] MazeEventMainPrizeItemViews = [];

    public UiViewType? MainPrizeOverviewViewType;

    protected override IEventBaseService Service => MazeEventService;

    private IZoneMazeEventInfo Maze => Player.MazeEvents;

    public override void OnLoaded()
    {
        base.OnLoaded();
        MainPrizeOverviewButton.Clicked.Add(OnButtonClicked);
    }

    protected override Key GetActiveEventCurrency() => Maze.GetActiveEventCurrency();

    protected override void ShowActiveEvent()
    {
        base.ShowActiveEvent();
        var isInside = !ForceShowHomeStageEventUi && Player.Stage.CurrentStage == Maze.GetActiveEventMazeStage();
        ActiveEventUiRoot.ActiveSelf = !isInside;
        EventButton.ActiveSelf = !isInside;
        MainPrizeOverviewPanel.ActiveSelf = isInside;
        // The position in the array is cast to MainPrizeType, so the items must stand in the order
        // of its values. Outside the maze the loop runs over nothing.
        foreach (var (index, item) in (isInside ? MazeEventMainPrizeItemViews : []).Index())
            item.UpdateView(Maze.GetMainPrizeReward((MainPrizeType)index), Maze.IsMainPrizeReached((MainPrizeType)index));
    }

    protected override void StartActiveTimer()
    {
        base.StartActiveTimer();
        if (MainPrizeOverviewPanel.ActiveSelf)
            MainPrizeOverviewTimer.StartTimerUpdate(GetTimeToEventEnd);
    }

    protected override void StopActiveTimer()
    {
        base.StopActiveTimer();
        MainPrizeOverviewTimer.StopTimerUpdate();
        // Also makes LeadOn and StartActiveTimer treat the player as outside until ShowActiveEvent
        // decides again.
        MainPrizeOverviewPanel.ActiveSelf = false;
    }

    protected override void OnButtonClicked()
    {
        if (Is(EventStatus.EventAnnounced))
            ShowAnnouncement(Service.NextEvent.EventId, Service.EventName);
        else if (Is(EventStatus.EventActiveAndLoaded))
            LeadOn();
    }

    private void LeadOn()
    {
        // The entry quest comes first, even inside the maze. Once it is completed, a click opens
        // the prize overview inside and travels to the maze from outside.
        if (!Maze.IsEntryQuestCompleted())
            DeepLinkGuidanceService.GuideMeToQuest(Maze.GetActiveMazeStageEntryQuest());
        else if (MainPrizeOverviewPanel.ActiveSelf)
            MessageHub.Publish(new UiHudStateEvents.OpenUiCommand(MainPrizeOverviewViewType!));
        else
            MazeEventService.EnterActiveStage();
    }
}
