namespace Pallmere.Game.Events;

public readonly record struct TileEventStageExitRequestedEvent : IMessage;

public readonly record struct TileEventStageExitRequestedFailureEvent(PallmereErrorCode ErrorCode) : IMessage;

/// <summary>The gate to the next board. The current board is only finished when the server has answered.</summary>
public sealed class TileEventStageExitView : EventScreenView
{
    [UiRef] public StageExitFrame Frame = null!;

    private bool IsGateFound => Player.TileEvents.IsActiveTileEventStageReadyToBeFinished();

    public override void SetInitialData(IUiData? data)
    {
        var gate = Player.TileEvents.GetActiveEventConfig().MapEndTiles[0].TileVisual;
        var model = InfoService.Server.TileEventModel;
        Frame.Show(new ZoneIntData(gate, 1), IsGateFound ? 1 : 0, () => IsGateFound && !model.IsFinishStageRequestInProgress(), exit: () =>
        {
            var hub = MessageHub;
            hub.Publish(new TileEventStageExitRequestedEvent());
            CloseView();
            model.RequestFinishStage(null, code => hub.Publish(new TileEventStageExitRequestedFailureEvent(code)));
        });
    }
}

/// <summary>
/// Explains the board. After the last page comes the first one again, and the screen opens on the page that was shown last.
/// </summary>
public sealed class TileEventTutorialScreenView : GameUiView
{
    [UiRef] public CarouselDotsView CarouselDotsView = null!;
    [UiRef] public SceneObject[] Panels = [];
    [UiRef] public Button NextStep = null!;
    [UiRef] public Button PreviousStep = null!;

    private int _currentPage;

    public override void SetInitialData(IUiData? data) => Turn(0);

    protected override void OnLoaded()
    {
        NextStep.Clicked.Add(() => Turn(1));
        PreviousStep.Clicked.Add(() => Turn(-1));
    }

    private void Turn(int pages)
    {
        _currentPage = (_currentPage + pages + Panels.Length) % Panels.Length;
        CarouselDotsView.InitCarousel(Panels.Length, _currentPage);
        foreach (var (index, panel) in Panels.Index())
            panel.ActiveSelf = index == _currentPage;
    }
}

public sealed class TileEventEndScreenView : AbstractEventEndScreenView
{
    [UiRef] public TileEventEndSummary Summary = null!;

    protected override Key EventType => Key.TileEvent;

    protected override IReadOnlyList<ZoneIntData> GetEndRewards() => Player.TileEvents.GetEventEndRewardsAfterConversion(Now);

    protected override void PublishFinishAction() => MessageHub.Publish(new ZoneFinishTileEventAction());

    protected override void WaitForEndRanking() => ShowEventEndOn<ZoneTileEventEndRankingDeterminedEvent>();

    protected override void OnOpeningView()
    {
        Summary.PlayerVisualizationView.OpenView(Player.Customization.Customization);
        Summary.Show(Player.TileEvents.GetCompletedStageCount(), Player.TileEvents.GetMissionsInfo(Now).ClaimedMissionsAmount);
        base.OnOpeningView();
    }
}

public sealed class TileEventEndSummary : Component
{
    [UiRef] public PlayerVisualizationView PlayerVisualizationView = null!;
    [UiRef] public SceneObject NoAchievementsText = null!;
    [UiRef] public Label CompletedMapsText = null!;
    [UiRef] public Label CompletedMissionsText = null!;

    public void Show(int boards, int missions)
    {
        NoAchievementsText.ActiveSelf = boards == 0 && missions == 0;
        ShowCount(CompletedMapsText, "TileEventUI.End.boards", boards);
        ShowCount(CompletedMissionsText, "TileEventUI.End.missions", missions);
    }

    private static void ShowCount(Label label, string key, int count)
    {
        label.SceneObject.ActiveSelf = count > 0;
        label.Text = Loca.GetPluralText(key, count, count);
    }
}
