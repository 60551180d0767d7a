namespace Pallmere.Design;

internal sealed class TeaKitchenSheet : ISheet
{
    private const int Level = 7;
    private const int PointsPerCoin = 5;

    private static readonly Key[] Brewable = [DryTwigs, Wheat, Peas, Corn, Sugarcane, Tomatoes, Pumpkin];

    public void Write()
    {
        Building(SweetShop, ZoneArchetype.ConversionBuilding, size: (8, 7), Economy.WorkshopPrice(Level), Level).Limited()
            .In(Group.ProductionBuildings);
        Derive(() => Add(new ZoneConversionBuildingConfig
        {
            ZoneType = SweetShop,
            SourceResources = [.. Brewable.Select(item => PointsPerCoin * Economy.ValueOf(item) * item)],
            TargetResource = 10 * Energy,
            CooldownDuration = 30 * 60,
            CooldownSkipItem = DryIce,
            CooldownSkipItemAmount = 1,
        }));
    }
}
