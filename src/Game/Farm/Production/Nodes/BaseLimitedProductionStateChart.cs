namespace Pallmere.Game.Farm;

/// <summary>Shows the finished harvest of a building that gives a limited number of them.</summary>
public abstract class BaseLimitedProductionStateChart : BaseOverlayStateChart
{
    public required BaseStateChart FinishedProductionsStateChart { get; init; }

    public required BaseStateChart NoFinishedProductionsStateChart { get; init; }

    protected abstract IEnumerable<Key> GetGoods();

    /// <returns>The choice that looks for a harvest.</returns>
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
