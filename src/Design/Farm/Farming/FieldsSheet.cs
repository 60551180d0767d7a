namespace Pallmere.Design;

internal sealed class FieldsSheet : ISheet
{
    public void Write()
    {
        Building(FarmPlot, ZoneArchetype.FarmPlotType, size: (3, 3), price: 20, level: 1).In(Group.FarmingBuildings);
        Crop(Wheat, seed: 1, seconds: 30, yield: 2, level: 1);
    }
}
