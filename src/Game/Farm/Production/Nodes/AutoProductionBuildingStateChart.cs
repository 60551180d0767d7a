/*
 * A single state runs the child for the whole life of the node, while the look of the building
 * follows the simulation beside it. UpdateView runs on entry and after each event that can change
 * the look: a production is scheduled or finishes, loot is collected, or fuel is added. It works
 * out the look anew each time, so the order of the events doesn't matter.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Farm;

/// <summary>Tells the view of an automatic producer whether it works, needs fuel or rests, and shows the missing fuel over it.</summary>
public sealed class AutoProductionBuildingStateChart : BaseOverlayStateChart
{
    public required BaseStateChart ChildState { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var building = editor.State("AutoProductionBuildingState").NestWithResult(ChildState, success, fail);
        init.Transition().Target(building);
        building.Entry(UpdateView);
        // Without this, the fuel bubble would outlast the node.
        building.Exit(() => HideOverlay(GameWorldOverlayType.FuelNeeded));
        building.EventDelayed<ZoneProductionScheduledEvent>(message => message.ReferenceId == EntityId).Effect(UpdateView);
        building.EventDelayed<ProductionFinishedEvent>(message => message.EntityId == EntityId).Effect(UpdateView);
        building.EventDelayed<ZoneLootCollectedEvent>(message => message.EntityId == EntityId).Effect(UpdateView);
        building.EventDelayed<ZoneAutoProductionRefueledEvent>(message => message.ReferenceId == EntityId).Effect(UpdateView);
    }

    private void UpdateView()
    {
        // Without a loaded view there is nothing to update.
        if (WorldObject.LoadedView?.Get<AutoProductionBuildingView>() is not { } view)
            return;
        // Only the branch that asks for fuel brings the bubble back.
        HideOverlay(GameWorldOverlayType.FuelNeeded);
        // Running production comes first, so a building that still works isn't shown as lacking
        // fuel.
        if (InfoService.Stage.ProductionBuilding.HasGoodsInProduction(EntityId, Now))
            view.SetInProduction();
        else if (InfoService.Stage.AutoProduction.NeedRefuel(EntityId))
            AskForFuel(view);
        else
            view.SetIdle();
    }

    private void AskForFuel(AutoProductionBuildingView view)
    {
        ShowOverlay(
            GameWorldOverlayType.FuelNeeded, new FuelBubbleView.Data(InfoService.Stage.AutoProduction.GetRefuelItem(EntityId)));
        view.SetNeedFuel();
    }
}
