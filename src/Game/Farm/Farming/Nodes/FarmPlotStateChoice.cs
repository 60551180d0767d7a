/*
 * Runs one of three children by the state of the plot, and ends with that child's result. The plot
 * is read when the node starts; after that, a growing crop moves on to the ripe child through
 * FarmCropGrownEvent.
 */
namespace Pallmere.Game.Farm;

public sealed class FarmPlotStateChoice : BaseFarmPlotStateChart
{
    public required BaseStateChart PlantableState { get; init; }

    public required BaseStateChart GrowingState { get; init; }

    public required BaseStateChart HarvestableState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var choice = editor.Choice("ReadyForPlantingChoice");
        var ripe = editor.State("ReadyToHarvest").NestWithResult(HarvestableState, success, fail);
        var growing = editor.State("IsGrowing").NestWithResult(GrowingState, success, fail);

        init.Transition().Target(choice);
        choice.Transition().Condition(() => Plot.State == FarmPlotState.Empty)
            .Target(editor.State("ReadyForPlanting").NestWithResult(PlantableState, success, fail));
        choice.Transition().Condition(() => Plot.State == FarmPlotState.Completed).Target(ripe);
        // Has no condition and so must stay last: it takes every state other than Empty and
        // Completed.
        choice.Transition().Target(growing);
        growing.EventDelayed<FarmCropGrownEvent>(IsThisPlot).Target(ripe);
    }
}
