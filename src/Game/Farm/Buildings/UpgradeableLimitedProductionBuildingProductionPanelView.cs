namespace Pallmere.Game.Farm;

/// <summary>Shows the next harvest of an upgradeable building, and how many are left.</summary>
public sealed class UpgradeableLimitedProductionBuildingProductionPanelView : Component
{
    [Install] public IInfoService InfoService = null!;

    [UiRef] public LocalizedMeshText ProductionsLeftAmount = null!;
    [UiRef] public CooldownView ProductionTimer = null!;
    [UiRef] public RewardRowView ProductionRewardContainer = null!;

    public void SetData(EntityId entity)
    {
        var stage = InfoService.Stage;
        var buildings = InfoService.Stage.LimitedProductionBuildings;
        var limit = buildings.GetLimitedProductionConfig(stage.ZoneType.Get(entity)).LifeTimeProductionLimit;
        ProductionTimer.StartUpdate(stage.Process.GetProcessId(entity));
        ProductionsLeftAmount.Set("ui.upgradeable.harvestsLeft", [buildings.GetRemainingHarvestCycles(entity), limit]);
        ProductionRewardContainer.Show(stage.UpgradeableLimitedProductionBuildingInfo.GetAccumulatedRewards(entity));
    }

    public void Close() => ProductionTimer.StopUpdate();
}
