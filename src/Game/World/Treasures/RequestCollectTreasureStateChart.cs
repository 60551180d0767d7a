/*
 * Sends the open request on entering a node with a waiting spinner, and turns the server's two
 * callbacks into events that select the nested chart for success or failure. That chart then
 * decides how the whole node ends.
 */
namespace Pallmere.Game.World;

/// <summary>
/// Requests a random treasure and chooses the next node by the answer. The action that comes with the answer collects the treasure.
/// </summary>
public sealed class RequestCollectTreasureStateChart : BaseOverlayStateChart
{
    private static readonly IStateChartEvent SuccessEvent = StateChartFactory.CreateEvent("OnRequestSuccessEvent");
    private static readonly IStateChartEvent FailEvent = StateChartFactory.CreateEvent("OnRequestFailEvent");

    public required BaseStateChart SuccessState { get; init; }

    public required BaseStateChart FailedState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var request = StateWithOverlay(
            editor, "RequestCollectState", Ui.GameWorldOverlayService.GameWorldOverlayType.WaitingSpinner);
        init.Transition().Target(request);
        request.Entry(SendRequest);
        request.Event(SuccessEvent).Target(editor.State("IsCollectedState").NestWithResult(SuccessState, success, fail));
        // The failed chart also receives the success node, so a refused request doesn't by itself
        // make the whole node fail.
        request.Event(FailEvent).Target(editor.State("FailedState").NestWithResult(FailedState, success, fail));
    }

    /// <summary>
    /// The failure callback ignores its argument, so each failure takes the same path.
    /// </summary>
    private void SendRequest() => InfoService.Server.RandomTreasureModel.RequestOpenTreasure(
        EntityId, useHardCurrency: false, () => StateChart.TriggerDelayed(SuccessEvent), _ => StateChart.TriggerDelayed(FailEvent));
}
