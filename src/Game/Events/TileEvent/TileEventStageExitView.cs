/*
 * Shows the gate as one required item, with 1 or 0 found. The exit is allowed only if the gate is
 * found and no finish request is already running.
 */
namespace Pallmere.Game.Events;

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
            // Held in a local variable, because the failure answer can arrive after the view has
            // closed.
            var hub = MessageHub;
            // Announced before the request is sent, so that a failure message can't come first.
            hub.Publish(new TileEventStageExitRequestedEvent());
            CloseView();
            model.RequestFinishStage(null, code => hub.Publish(new TileEventStageExitRequestedFailureEvent(code)));
        });
    }
}
