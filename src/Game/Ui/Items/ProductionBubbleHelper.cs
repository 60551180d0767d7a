namespace Pallmere.Game.Ui;

/// <summary>Fills the bubble in which a building that is a reward shows what it produces.</summary>
public static class ProductionBubbleHelper
{
    /// <summary>Shows what the building gives up to a level, or up to its last one.</summary>
    public static void UpdateProductionBubble(
        IInfoService infoService, SceneObject productionBubble, ZoneTypeImage producedGood, Key rewardType,
        Key multiProductionZoneType, int? level = null)
    {
        var good = ZoneKeyLookUp.GetArchetype(rewardType) switch
        {
            ZoneArchetype.AutoProduction => infoService.Stage.AutoProduction.GetProducedGood(rewardType).ZoneType,
            ZoneArchetype.LimitedProductionBuildingType => LimitedGood(infoService.Stage.LimitedProductionBuildings),
            _ => null,
        };
        if (good is { } shown)
            ShowProductionIcon(productionBubble, producedGood, shown);
        else
            HideProductionIcon(productionBubble);

        Key? LimitedGood(IZoneLimitedProductionBuildingInfo buildings) =>
            buildings.GetSummarizedRewardsToLevel(rewardType, level ?? buildings.GetMaxLevel(rewardType)) switch
            {
                [] => null,
                [var only] => only.ZoneType,
                _ => multiProductionZoneType,
            };
    }

    public static void ShowProductionIcon(SceneObject productionBubble, ZoneTypeImage producedGood, Key zoneType)
    {
        producedGood.ZoneType = zoneType;
        productionBubble.ActiveSelf = true;
    }

    public static void HideProductionIcon(SceneObject productionBubble) => productionBubble.ActiveSelf = false;
}
