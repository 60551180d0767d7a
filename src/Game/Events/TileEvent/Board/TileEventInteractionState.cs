namespace Pallmere.Game.Events;

/// <summary>
/// The usual way to interact with the world, with the board in place of the stage. The back key closes a panel, or else the tool bar.
/// </summary>
public sealed class TileEventInteractionState : GameWorldInteractionState
{
    [Install] public ITileEventService TileEventService = null!;
    [Install] public IMainHudService MainHudService = null!;

    public required UiViewType ToolbarViewType { get; init; }

    /// <summary>The explanation, which opens by itself until the player has cleared a tile.</summary>
    public required UiViewType TutorialViewType { get; init; }

    public override void SetupStateChart(IStateChartEditor editor)
    {
        var exploring = editor.State("TileEventExploring");
        editor.Initial("Initial").Transition().Target(exploring);
        exploring.Entry(() => MainHudService.SetTileEventScreenActiveState(true));
        exploring.Entry(() => TileEventService.GetSceneView()?.ShowTileEventScene());
        exploring.Entry(() => InteractionQueueService.CancelCurrentActionAndClearInteractionQueue());
        exploring.Entry(OpenTutorialIfDue);
        exploring.Nest(base.SetupStateChart);
        exploring.Exit(Leave);
        exploring.EventEffect<AndroidBackButtonPressedEvent>(
            _ => MessageHub.PublishDeferred(new UiHudStateEvents.CloseUiCommand(OpenedPanel ?? ToolbarViewType)));
    }

    private void OpenTutorialIfDue()
    {
        if (!InfoService.Player.TileEvents.HasClearedTileDuringEvent())
            MessageHub.PublishDeferred(new UiHudStateEvents.OpenUiCommand(TutorialViewType));
    }

    private void Leave()
    {
        if (MainHudService.IsActive)
            MainHudService.SetTileEventScreenActiveState(false);
        if (TileEventService.IsActive)
            TileEventService.GetSceneView()?.HideTileEventScene();
    }
}
