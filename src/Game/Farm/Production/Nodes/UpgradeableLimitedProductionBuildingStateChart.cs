/*
 * Runs a building whose goods are harvested in a limited number of cycles and uses the time
 * without a harvest to offer upgrades. The inherited harvest part is handed a second choice and
 * returns the choice to which the events here lead back. That second choice picks between the
 * upgrade state, which shows the counter, and a plain resting state. Both run a child chart whose
 * success or failure is passed on.
 */
namespace Pallmere.Game.Farm;

using static GameWorldOverlayService;

/// <summary>Also shows between two harvests how many upgrades the player can pay for.</summary>
public sealed class UpgradeableLimitedProductionBuildingStateChart : BaseLimitedProductionStateChart
{
    public required BaseStateChart CanUpgradeBuildingStateChart { get; init; }

    protected override void CreateNestedStateChart(
        IStateChartEditor editor, IStateChartStateEditor init, IStateChartStateEditor success, IStateChartStateEditor fail)
    {
        var canUpgrade = editor.Choice("CanUpgradeBuildingChoice");
        var choice = AddHarvest(init, canUpgrade, success, fail);
        var upgrade =
            StateWithOverlay(editor, "CanUpgradeBuilding", GameWorldOverlayType.UpgradeableLimitedProductionBuildingUpgrade, CountUpgrades)
            .NestWithResult(CanUpgradeBuildingStateChart, success, fail);
        var nothing = editor.State("NoFinishedProductionsAndNoUpgrades").NestWithResult(NoFinishedProductionsStateChart, success, fail);

        canUpgrade.Transition().Condition(CanUpgradeBuilding).Target(upgrade);
        canUpgrade.Transition().Target(nothing);
        upgrade.Event<ZoneUpgradeableBuildingUpgradedEvent>(message => message.EntityId == EntityId).Target(choice);
        foreach (var state in new[] { upgrade, nothing })
        {
            state.Event<LimitedProductionBuildingFinishedEvent>(IsThisBuilding).Target(choice);
            // Both states listen, because spending the resource can put an upgrade out of reach
            // and gaining it can make one possible. Changes to other goods are ignored.
            state.Event<ZoneItemAddedOrRemovedEvent>(IsUpgradeResource).Target(choice);
        }
    }

    protected override IEnumerable<Key> GetGoods() =>
        InfoService.Stage.UpgradeableLimitedProductionBuildingInfo.GetProductionRewards(EntityId);

    /// <summary>
    /// A building without remaining cycles gets no offer, even if the player could pay for the
    /// upgrade.
    /// </summary>
    private bool CanUpgradeBuilding() => this.HasRemainingCycles()
        && !InfoService.Stage.UpgradeableLimitedProductionBuildingInfo.HasReachedMaxLevel(EntityId)
        && InfoService.Stage.UpgradeLevelData.CanAffordUpgrade(EntityId, -1);

    private bool IsUpgradeResource(ZoneItemAddedOrRemovedEvent message) =>
        message.ResourceType == InfoService.Stage.UpgradeLevelData.GetUpgradeCost(EntityId, 0).ZoneType;

    private IUiData CountUpgrades() => new UpgradeableBuildingOverlayItemView.UpgradeableBuildingOverlayItemViewData(
        InfoService.Stage.UpgradeLevelData.GetAmountOfPossibleUpgrades(EntityId, Now));
}
