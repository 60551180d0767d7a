namespace Pallmere.Game.Farm;

/// <summary>Shows the finished harvest of a building that gives a limited number of them.</summary>
public abstract class BaseLimitedProductionStateChart : BaseOverlayStateChart
{
    public required BaseStateChart FinishedProductionsStateChart { get; init; }

    public required BaseStateChart NoFinishedProductionsStateChart { get; init; }

    protected abstract IEnumerable<Key> GetGoods();

    /// <summary>Begins the chart with a choice: it shows the finished harvest, or goes to the other state if there is none.</summary>
    /// <returns>The choice, so that the chart can come back to it.</returns>
    protected IStateChartVertexEditor AddHarvest(
        IStateChartStateEditor init, IStateChartVertexEditor otherwise, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var finished = StateWithGoods(init.StateChartEditor, "HasFinishedProductions", GetGoods)
            .NestWithResult(FinishedProductionsStateChart, success, fail);
        var choice = Choose(init, "HasFinishedProductionsChoice", HasAvailableProductions, finished, otherwise);
        finished.Event<LimitedProductionBuildingFinishedEvent>(IsThisBuilding).Effect(UpdateOverlay);
        finished.EventDelayed<ZoneLootCollectedEvent>(IsLootOfThisBuilding).Target(choice);
        return choice;
    }

    protected bool IsThisBuilding(LimitedProductionBuildingFinishedEvent message) => message.EntityId == EntityId;

    private bool HasAvailableProductions() => this.HasRemainingCycles()
        && InfoService.Stage.Process.TryGetProcessId(EntityId, out _)
        && InfoService.Stage.LimitedProductionBuildings.HasFinishedProduction(EntityId, Now);
}
