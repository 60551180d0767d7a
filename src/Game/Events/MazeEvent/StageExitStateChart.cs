using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Game.Events;

/// <summary>
/// The exit of a maze. When the player has confirmed, it requests the next stage and shows a spinner until that has arrived or failed.
/// </summary>
public sealed class StageExitStateChart : BaseOverlayStateChart
{
    private readonly IStateChartEvent _requestFailedEvent = StateChartFactory.CreateEvent("RequestFailedEvent");

    public required BaseStateChart InteractableStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var interactable = editor.State("Interactable").NestWithResult(InteractableStateChart, success, fail);
        var waiting = StateWithOverlay(editor, "RequestInProgress", WaitingSpinner);
        Choose(init, "RequestInProgressChoice", () => InfoService.Server.MazeEventModel.IsFinishStageRequestInProgress(), waiting,
            interactable);
        interactable.Event<StageExitScreenView.ConfirmStageExitAction>(message => message.EntityId == EntityId)
            .Target(editor.Step("RequestingStageExit", waiting, RequestStageExit));
        waiting.Event(_requestFailedEvent).Target(interactable);
    }

    private void RequestStageExit() => InfoService.Server.MazeEventModel.RequestFinishStage(null, _ => OnStageExitFail());

    private void OnStageExitFail()
    {
        // A request may fail before the call that sends it returns, while the chart is still in its step.
        if (StateChart.Handler.IsInStep)
            StateChart.TriggerDelayed(_requestFailedEvent);
        else
            StateChart.Trigger(_requestFailedEvent);
    }
}
