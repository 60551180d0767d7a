/*
 * Notes the good of this plot at once, and a tick later collects other plots with an active
 * process from the locations that produce it, for the base class to choose from.
 */
namespace Pallmere.Game.Farm;

/// <summary>Selects the nearest plot with the same crop, or else with any crop.</summary>
public sealed class SelectNextFarmPlotStateChart() : BaseSelectNextStateChart("SelectNextFarmPlotState")
{
    protected override void Act()
    {
        var productions = InfoService.Stage.Production;
        // Read before the delay, so that a later change to this plot can't alter what counts as
        // the same crop.
        var good = productions.GetProductionLoot(EntityId).ZoneType;
        SelectLater(() =>
        {
            var busy = InfoService.GameDesign.Recipes.GetProductionLocations(good).SelectMany(OthersOfType)
                .Where(plot => productions.GetActiveProductionProcess(plot, Now) != ProcessId.Invalid).ToList();
            return busy.FindAll(plot => productions.GetProductionRecipeConfig(plot).ProducedGood == good) is [_, ..] same ? same : busy;
        });
    }
}
