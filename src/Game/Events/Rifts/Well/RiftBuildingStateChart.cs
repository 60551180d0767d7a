using static Pallmere.Game.Ui.GameWorldOverlayService.GameWorldOverlayType;

namespace Pallmere.Game.Events;

/// <summary>
/// Runs its child and returns its result. While the server prepares a rift, the well shows a spinner and takes no clicks. The building's
/// view follows the state of the rift by itself.
/// </summary>
public sealed class RiftBuildingStateChart : BaseOverlayStateChart
{
    public required BaseStateChart ChildState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var ready = editor.State("RiftBuildingState").NestWithResult(ChildState, success, fail);
        var waiting = StateWithOverlay(editor, "GeneratingRift", WaitingSpinner);
        init.Transition().Target(ready);
        ready.Event<RiftsService.StartGeneratingRiftEvent>().Target(waiting);
        waiting.Event<RiftsService.FailedGeneratingRiftEvent>().Target(ready);
    }
}
