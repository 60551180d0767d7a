namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key FactoryTree = NewKey(), FactoryRock = NewKey(), FactoryClay = NewKey(), FactorySand = NewKey();
}

/// <summary>Regrows what the workshops need, so that a cleared farm is never the end of it.</summary>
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

        Regrow(FactoryTree, 4 * WoodLogs);
        Regrow(FactoryRock, 4 * Stones);
        Regrow(FactoryClay, 4 * Clay);
        Regrow(FactorySand, 4 * Sand);
    }

    private static void Regrow(Key obstacle, ZoneIntData loot) =>
        Thing(obstacle, ZoneArchetype.ResourceFactoryCollectableType, size: (4, 4)).In(Group.Collectables, Group.ResourceFactoryItem)
            .With(LootOf(obstacle, Effort, loot, Effort * CharacterXp))
            .With(new ZoneRecipeOrderConfig())
            .With(RecipeOf(obstacle, ResourceFactory, seconds: 5 * 60, 10 * SoftCurrency));
}
