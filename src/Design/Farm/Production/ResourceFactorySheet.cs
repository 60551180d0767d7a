namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key FactoryTree = NewKey(), FactoryRock = NewKey(), FactoryClay = NewKey(), FactorySand = NewKey();
}

/// <summary>
/// Grows the resources that the workshops need, so that production can continue when everything on the farm has been cleared.
/// </summary>
internal sealed class ResourceFactorySheet : ISheet
{
    private const int Level = 6;
    private const int Effort = 8;

    public void Write()
    {
        Building(ResourceFactory, ZoneArchetype.ResourceFactoryType, size: (8, 8), Economy.WorkshopPrice(Level), Level).Limited()
            .In(Group.ProductionBuildings)
            .With(new ZoneResourceFactoryConfig())
            .With(new ZoneChildOffsetConfig { X = 2, Y = 2 });

        ZoneIntData[] loot = [4 * WoodLogs, 4 * Stones, 4 * Clay, 4 * Sand];
        foreach (var (place, obstacle) in new[] { FactoryTree, FactoryRock, FactoryClay, FactorySand }.Index())
            Regrow(obstacle, loot[place], place);
    }

    private static void Regrow(Key obstacle, ZoneIntData loot, int place) =>
        Thing(obstacle, ZoneArchetype.ResourceFactoryCollectableType, size: (4, 4)).In(Group.Collectables, Group.ResourceFactoryItem)
            .With(LootOf(obstacle, Effort, loot, Effort * CharacterXp))
            .With(new ZoneRecipeOrderConfig())
            .With(new ResourceFactoryItemConfig
            {
                OrderIndex = place, LocaKey = $"{DesignIds.NameOf(obstacle)}.name", Prefab = new() { GUID = $"Factory/{DesignIds.NameOf(obstacle)}" },
            })
            .With(RecipeOf(obstacle, ResourceFactory, seconds: 5 * 60, 10 * SoftCurrency))
            .HurriedBy(Hourglass);
}
