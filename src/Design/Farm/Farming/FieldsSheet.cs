namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Plums = NewKey();
    public static readonly Key Deco_PlumTree = NewKey();
}

internal sealed class FieldsSheet : ISheet
{
    private const int PlotPrice = 20;
    private const int GreenHousePrice = 300;

    public void Write()
    {
        Building(FarmPlot, ZoneArchetype.FarmPlotType, size: (4, 4), PlotPrice, level: 1).In(Group.FarmingBuildings).Height(0.8f)
            .Change((ZoneFootprintConfig x) => x with { ConsecutiveConstruction = true, RotationType = RotationConfiguration.Quarter })
            .Several(PlotPrice, given: 6, 1, 1, 1, 1, 1, 1, 2, 3, 4, 5, 6, 7, 8, 10, 12, 14, 16, 18, 21, 22, 23, 24, 26, 28, 30, 33);
        Building(GreenHouse, ZoneArchetype.FarmPlotType, size: (6, 6), GreenHousePrice, level: 18).In(Group.FarmingBuildings)
            .Several(GreenHousePrice, given: 0, 18, 19, 20, 21, 23, 25, 27, 29, 31, 34);

        Sow(Wheat, seconds: 30, level: 1);
        Sow(Peas, seconds: 60, level: 2);
        Sow(Corn, seconds: 3 * 60, level: 5);
        Sow(Sugarcane, seconds: 8 * 60, level: 10);
        Sow(Tomatoes, seconds: 12 * 60, level: 14, underGlass: true);
        Sow(Pumpkin, seconds: 20 * 60, level: 18, underGlass: true);
        PlumTree();
    }

    /// <param name="underGlass">Whether the crop also grows in the greenhouse, in half the time.</param>
    private static void Sow(Key crop, int seconds, int level, bool underGlass = false)
    {
        var seed = Economy.SeedPrice(level);
        Crop(crop, seed, seconds, yield: 2, level);
        if (underGlass)
            Add(RecipeOf(crop, GreenHouse, seconds / 2, seed * SoftCurrency));
    }

    private static void PlumTree()
    {
        Item(Plums, ZoneArchetype.ResourceType, Silo).Worth(24);
        Declare(LP_PlumTree_Fragments, ZoneArchetype.FragmentType).With(new ZoneFragmentConfig { Building = LP_PlumTree });
        Building(LP_PlumTree, ZoneArchetype.LimitedProductionBuildingType, size: (4, 4), price: 0, level: 14).In(Group.FragmentBuildings)
            .With(new ZonePricingConfig { Prices = [new() { Costs = [6 * LP_PlumTree_Fragments] }], IsPriceIncremental = true })
            .With(new ZoneMultiProductionConfig { LootPerLevel = [3 * Plums], ProductionTimeInSeconds = 30 * 60 })
            .With(new ZoneLimitedAutoProductionBuildingConfig { LifeTimeProductionLimit = 12, GiftExplosionReward = [30 * Energy] })
            .With(new ZoneConvertZoneTypeConfig { UpgradeTo = Deco_PlumTree });
        Ornament(Deco_PlumTree, size: (4, 4), price: 300, level: 0).NotForSale();
    }
}
