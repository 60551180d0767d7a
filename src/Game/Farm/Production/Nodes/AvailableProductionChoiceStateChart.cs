/*
 * A choice checks for finished productions and enters one of two states, each of which runs its
 * own child. A production that finishes moves the empty state back to the choice but only
 * refreshes the bubble of the other, whose child goes on. Collected loot leads back to the choice
 * as well.
 */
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
        // The state for a true condition comes first, the one for a false condition second.
        var choice = Choose(init, "HasFinishedProductionsChoice", HasFinishedProductions, finished, none);
        finished.Event<ProductionFinishedEvent>(IsThisBuilding).Effect(UpdateOverlay);
        // If two productions were finished and one is collected, the choice enters the same state
        // again with the remaining good. After the last one, it enters the empty state.
        finished.EventDelayed<ZoneLootCollectedEvent>(IsLootOfThisBuilding).Target(choice);
        none.Event<ProductionFinishedEvent>(IsThisBuilding).Target(choice);
    }

    private bool HasFinishedProductions() => InfoService.Stage.ProductionBuilding.HasFinishedProductions(EntityId, Now);

    private bool IsThisBuilding(ProductionFinishedEvent message) => message.EntityId == EntityId;

    /// <summary>
    /// Gives one entry for each finished production, so two of the same good appear twice.
    /// </summary>
    private IEnumerable<Key> GetGoods()
    {
        var productions = InfoService.Stage.Production;
        return InfoService.Stage.ProductionBuilding.GetFinishedProductions(productions.GetAllProductions(EntityId), Now)
            .Select(process => productions.GetProductionLoot(process).ZoneType);
    }
}
