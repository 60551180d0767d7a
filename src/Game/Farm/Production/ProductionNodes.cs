/*
 * Provides state charts from which the behaviour of producing buildings is put together. Some
 * choose between child charts or wrap one, passing its success or failure on, and others carry out
 * a single action in Act. They keep no record of production themselves but ask the stage services
 * about EntityId whenever a decision is due. Events of the same building make them ask again or
 * refresh what is shown over it.
 */
using static Pallmere.Game.Ui.GameWorldOverlayService;

namespace Pallmere.Game.Farm;

/// <summary>Shows finished goods over a building. It runs one child while there are any, and another while there are none.</summary>
public sealed class AvailableProductionChoiceStateChart : BaseOverlayStateChart, IOverlayOffset
{
    public required BaseStateChart FinishedProductionsStateChart { get; init; }

    public required BaseStateChart NoFinishedProductionsStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var finished = StateWithGoods(editor, "HasFinishedProductions", GetGoods)
            .NestWithResult(FinishedProductionsStateChart, success, fail);
        var none = editor.State("NoFinishedProductions").NestWithResult(NoFinishedProductionsStateChart, success, fail);
        var choice = Choose(init, "HasFinishedProductionsChoice", HasFinishedProductions, finished, none);
        // Another good finishing just refreshes the overlay, so that the running child is not
        // interrupted.
        finished.Event<ProductionFinishedEvent>(IsThisBuilding).Effect(UpdateOverlay);
        // Goods may remain after a collection. With two finished and one collected, the choice
        // leads back to this state, and after the second to the other one.
        finished.EventDelayed<ZoneLootCollectedEvent>(IsLootOfThisBuilding).Target(choice);
        none.Event<ProductionFinishedEvent>(IsThisBuilding).Target(choice);
    }

    private bool HasFinishedProductions() => InfoService.Stage.ProductionBuilding.HasFinishedProductions(EntityId, Now);

    private bool IsThisBuilding(ProductionFinishedEvent message) => message.EntityId == EntityId;

    /// <summary>
    /// Gives one entry for each finished process, so two processes that yield the same good give
    /// its type twice.
    /// </summary>
    private IEnumerable<Key> GetGoods()
    {
        var productions = InfoService.Stage.Production;
        return InfoService.Stage.ProductionBuilding.GetFinishedProductions(productions.GetAllProductions(EntityId), Now)
            .Select(process => productions.GetProductionLoot(process).ZoneType);
    }
}

/// <summary>Collects all finished productions, each with its own action.</summary>
public sealed class CollectProductionsActionStateChart() : BaseActionStateChart("CollectActionState")
{
    [Install] public ITimeProvider TimeService = null!;

    protected override void Act()
    {
        var all = InfoService.Stage.Production.GetAllProductions(EntityId);
        // Counted once before the loop, because a collection can lower the number. If it were read
        // again after each of three collections, the loop would stop after two.
        var finished = InfoService.Stage.ProductionBuilding.GetFinishedProductions(all, TimeService.GetDateTimeNow()).Count;
        // The action names the building and not a process, so it is published as often as there
        // are finished productions. With none, nothing is published.
        for (var i = 0; i < finished; i++)
            MessageHub.Publish(new ZoneCollectAction { Id = EntityId, ZoneType = WorldObject.ZoneType });
    }
}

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
        // The overlay is not part of the state itself, so it must be hidden here or it would
        // outlast the state.
        building.Exit(() => HideOverlay(GameWorldOverlayType.FuelNeeded));
        // This event and the three below run the same update, which works out the display afresh
        // and so does not depend on the order in which they arrive.
        building.EventDelayed<ZoneProductionScheduledEvent>(message => message.ReferenceId == EntityId).Effect(UpdateView);
        building.EventDelayed<ProductionFinishedEvent>(message => message.EntityId == EntityId).Effect(UpdateView);
        building.EventDelayed<ZoneLootCollectedEvent>(message => message.EntityId == EntityId).Effect(UpdateView);
        building.EventDelayed<ZoneAutoProductionRefueledEvent>(message => message.ReferenceId == EntityId).Effect(UpdateView);
    }

    private void UpdateView()
    {
        // While the building has no loaded view of this type, neither the view nor the overlay is
        // touched.
        if (WorldObject.LoadedView?.Get<AutoProductionBuildingView>() is not { } view)
            return;
        // Hidden first in every case, since just AskForFuel shows it again. A refuelled building
        // thereby loses its bubble.
        HideOverlay(GameWorldOverlayType.FuelNeeded);
        // Production is checked before fuel, so a building that is still working is not shown as
        // needing fuel, even if it will need some afterwards.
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

/// <summary>Distinguishes automatic producers that can still run from those that are used up for good.</summary>
public sealed class AutoProductionBuildingRefuelableChoiceStateChart : BaseChoiceStateChart
{
    [Install] public ITimeProvider TimeService = null!;

    public required BaseStateChart Refuelable { get; init; }

    public required BaseStateChart NotRefuelable { get; init; }

    /// <summary>
    /// The first target belongs to a true condition, which is why the used-up case stands before
    /// the refuelable one. No event added here leads back to the choice.
    /// </summary>
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail) => Choose(
        init, "RefuelableChoice", IsUsedUp,
        editor.State("NotRefuelable").NestWithResult(NotRefuelable, success, fail),
        editor.State("Refuelable").NestWithResult(Refuelable, success, fail));

    /// <summary>
    /// True if four things hold together: there is a lifetime limit, no cycles remain, no process
    /// is running and no refuel item exists. With a limit of 10, no cycles left and the last
    /// process still running, the building counts as refuelable. A limit of 0 never counts as used
    /// up.
    /// </summary>
    private bool IsUsedUp()
    {
        var producers = InfoService.Stage.AutoProduction;
        return producers.GetLifeTimeProductionLimit(EntityId) > 0
            && producers.GetRemainingHarvestCycles(EntityId) < 1
            && producers.GetRunningProcessId(EntityId, TimeService.GetDateTimeNow()) == ProcessId.Invalid
            && producers.GetRefuelItem(EntityId) == Key.None;
    }
}

/// <summary>Selects the object that has grown in the factory.</summary>
public sealed class SelectResourceFactoryItemStateChart() : BaseActionStateChart("CollectActionState")
{
    [Install] public IWorldObjectSelectionService WorldObjectSelectionService = null!;

    /// <summary>
    /// EntityId is the factory itself, so the object to select has to be looked up through it
    /// first.
    /// </summary>
    protected override void Act() =>
        WorldObjectSelectionService.SelectGameWorldObject(
            InfoService.Stage.ResourceFactory.GetResourceItemId(EntityId), alignInScreen: true);
}
