/*
 * Alternates between a finished harvest, which the base class handles, and a plain state that
 * waits for the next one.
 */
namespace Pallmere.Game.Farm;

public sealed class LimitedProductionBuildingStateChart : BaseLimitedProductionStateChart, IOverlayOffset
{
    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var none = editor.State("NoFinishedProductions").NestWithResult(NoFinishedProductionsStateChart, success, fail);
        // The waiting state must exist before this call, which uses it as the fallback.
        var hasHarvest = AddHarvest(init, none, success, fail);
        none.Event<LimitedProductionBuildingFinishedEvent>(IsThisBuilding).Target(hasHarvest);
    }

    /// <summary>
    /// Levels unlock the loot entries in order: level 3 shows the first three, without repeated
    /// goods.
    /// </summary>
    protected override IEnumerable<Key> GetGoods() =>
        InfoService.GameDesign.MultiProductions.Get(WorldObject.ZoneType).LootPerLevel
        .Take(InfoService.Stage.UpgradeLevelData.GetCurrentUpgradeLevel(EntityId)).Select(static loot => loot.ZoneType).Distinct();
}
