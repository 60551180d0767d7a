/*
 * Adds the remaining harvests, rewards and a running timer to the convert panel, or a depleted
 * notice if nothing is left. The base class stores the entity and writes the headline first. While
 * open, the view listens for the end of its building's production and closes itself; closing stops
 * the timer.
 */
namespace Pallmere.Game.Ui;

/// <summary>Also shows what such a building will still give, and when.</summary>
public sealed class LimitedProductionInfoPanelView : ConvertBuildingInfoPanelView
{
    [UiRef] public ProductionFacts ProductionGroup = null!;
    [UiRef] public SceneObject DepletedGroup = null!;

    /// <summary>
    /// The base class adds this to the stored level, so here level 3 is shown as 3.
    /// </summary>
    protected override int LevelOffset => 0;

    public override void SetInitialData(IUiData? data)
    {
        // Must come first, since everything below reads the EntityId that it sets.
        base.SetInitialData(data);
        var stage = InfoService.Stage;
        var buildings = InfoService.Stage.LimitedProductionBuildings;
        var left = buildings.GetRemainingHarvestCycles(EntityId);
        ProductionGroup.SceneObject.ActiveSelf = left > 0;
        DepletedGroup.ActiveSelf = left < 1;
        // A depleted building needs no production facts, and its timer is never started.
        if (left < 1)
            return;
        var limit = buildings.GetLimitedProductionConfig(stage.ZoneType.Get(EntityId)).LifeTimeProductionLimit;
        // With 3 harvests left out of 10 the text is "3/10".
        ProductionGroup.Show(buildings.GetSummarizedRewards(EntityId), 0, $"{left}/{limit}");
        ProductionGroup.ProductionTimer.StartUpdate(stage.Process.GetProcessId(EntityId));
    }

    protected override void OnOpenedView() => MessageHub.Subscribe<LimitedProductionBuildingFinishedEvent>(CloseViewIfCorrectEntity, this);

    /// <summary>
    /// Also runs for a depleted building, so StopUpdate must cope with a timer that was not
    /// started.
    /// </summary>
    protected override void OnClosingView() => ProductionGroup.ProductionTimer.StopUpdate();

    private void CloseViewIfCorrectEntity(LimitedProductionBuildingFinishedEvent finished)
    {
        // The event is published for other buildings too, so the id decides.
        if (finished.EntityId == EntityId)
            CloseView();
    }
}
