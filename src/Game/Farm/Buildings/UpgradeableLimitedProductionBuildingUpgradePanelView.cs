namespace Pallmere.Game.Farm;

/// <summary>Shows the levels of a building, with a group for each number of stars.</summary>
public sealed class UpgradeableLimitedProductionBuildingUpgradePanelView : Component
{
    [Install] public IInfoService InfoService = null!;
    [Install] public ITickProvider TickProvider = null!;

    [UiRef(Own = true)] public ScrollRectExtended ScrollView = null!;
    [UiRef(Own = true)] public UiPooledItemsHandler UpgradeSlotGroupContainer = null!;

    public void SetData(EntityId entity, List<int> upgradedLevels)
    {
        Close();
        var buildings = InfoService.Stage.UpgradeableLimitedProductionBuildingInfo;
        var type = InfoService.Stage.ZoneType.Get(entity);
        if (buildings.GetUpgradeCostConfig(type) is not { UpgradeCosts: var costs })
        {
            CoreLogger.Error(PallmereClientLoggerCategory.PallmereClient_Main, "Tried to open ui for building with no upgrade costs.");
            return;
        }

        var loot = buildings.GetProductionConfig(entity).LootPerLevel;
        var current = InfoService.Stage.UpgradeLevelData.GetCurrentUpgradeLevel(entity);
        var levels = Enumerable.Range(0, buildings.GetMaxLevel(type) + 1)
            .Select(level => new UpgradeSlotData(level, loot[level], level > 0 ? costs[level - 1] : ZoneIntData.None));
        foreach (var tier in levels.GroupBy(level => (level.SlotLevel + 1) / buildings.GetLevelsPerStar()))
        {
            var group = UpgradeSlotGroupContainer.Spawn<UpgradeableLimitedProductionBuildingUpgradeSlotGroupView>();
            group.SetData(tier.Key, [.. tier], current, upgradedLevels);
            if (group.Slots.FirstOrDefault(slot => slot.SlotLevel == current + 1) is { } next)
                TickProvider.TriggerDelayed(() => ScrollView.CenterItem((Rectangle)next.Transform));
        }
    }

    public void Close() => UpgradeSlotGroupContainer.DespawnAll();
}

/// <param name="SlotLevel">The level, counted from 0.</param>
/// <param name="Cost">The price for reaching the level. The first one has none.</param>
public readonly record struct UpgradeSlotData(int SlotLevel, ZoneIntData Reward, ZoneIntData Cost);
