/*
 * Defines the lantern item, the tree that lanterns upgrade through 20 levels, and the ornament
 * that replaces the tree after 20 harvests of eight hours, which is 160 hours or almost a week.
 */
namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key LanternTree = NewKey(), TreeLantern = NewKey(), Deco_LanternTree = NewKey();
}

/// <summary>
/// The building of the chest event. Each lantern in it increases all its harvests, and after the last harvest it becomes a decoration.
/// </summary>
internal sealed class LanternTreeSheet : ISheet
{
    private const int Levels = 20;

    public void Write()
    {
        Item(TreeLantern, ZoneArchetype.ResourceType, Special);
        // Twenty levels need 19 upgrades. Integer division makes them cost 1 lantern for levels 1
        // to 4, then 2, 3 and 4 for each five after that, 49 in all.
        Building(LanternTree, ZoneArchetype.UpgradeableLimitedProductionBuildingType, size: (6, 6), price: 500, level: 12).NotForSale()
            .In(Group.Upgradeable)
            .With(new ZoneUpgradeCostConfig
            {
                UpgradeCosts = [.. Enumerable.Range(1, Levels - 1).Select(level => (1 + level / 5) * TreeLantern)],
            })
            .With(new ZoneMultiProductionConfig
            {
                LootPerLevel = [.. Enumerable.Range(0, Levels).Select(Loot)],
                ProductionTimeInSeconds = 8 * 60 * 60,
            })
            .With(new ZoneLimitedAutoProductionBuildingConfig { LifeTimeProductionLimit = 20, GiftExplosionReward = [50 * Energy] })
            .With(new ZoneConvertZoneTypeConfig { UpgradeTo = Deco_LanternTree });
        Ornament(Deco_LanternTree, size: (6, 6), price: 500, level: 0).NotForSale();
    }

    /// <summary>
    /// Levels count from 0 here. The test for 9 and 19 must come first, because both are odd and
    /// would otherwise give coins.
    /// </summary>
    private static ZoneIntData Loot(int level) => level % 10 == 9 ? 1 * HardCurrency : level % 2 == 0 ? 3 * Energy : 15 * SoftCurrency;
}
