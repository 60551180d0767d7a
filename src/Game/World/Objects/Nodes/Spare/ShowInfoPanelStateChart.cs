/*
 * Publishes an event to show the info panel for this entity when its state is entered, and one to
 * close it when that state is left, whether the nested chart succeeds or fails.
 */
namespace Pallmere.Game.World;

[Spare]
public sealed class ShowInfoPanelStateChart : BaseStateChart
{
    public required BaseStateChart NestedStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var shown = editor.State("ShowInfoPanelState").NestWithResult(NestedStateChart, success, fail);
        init.Transition().Target(shown);
        shown.Entry(() => MessageHub.Publish(new ShowInfoPanelEvent(EntityId)));
        shown.Exit(() => MessageHub.Publish(new CloseInfoPanelEvent(EntityId)));
    }
}
