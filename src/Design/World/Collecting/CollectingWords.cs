namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>
    /// Declares an obstacle that the player clears with energy. In addition to its goods, it gives one point of experience for each energy.
    /// </summary>
    public static KeyDraft Obstacle(Key key, (int X, int Y) size, int energy, params ZoneIntData[] loot) =>
        Thing(key, ZoneArchetype.Collectable, size)
            .In(Group.Collectables)
            .WithDefault(LootOf(key, energy, [.. loot, energy * CharacterXp]));

    /// <summary>Returns the goods of an obstacle. Their amounts are always the same.</summary>
    public static ZoneCollectableLootConfig LootOf(Key key, int energy, params ZoneIntData[] loot) => new()
    {
        CollectableType = key,
        OverrideEnergyValue = energy,
        Loot = Array.ConvertAll(loot, item => new ZoneCollectableLootResourceConfig
        {
            Resource = item.ZoneType,
            MinValue = item.Value,
            DefaultValue = item.Value,
            MaxValue = item.Value,
        }),
    };
}

public sealed partial class KeyDraft
{
    /// <summary>Sets the energy that one unit of this resource is worth in an obstacle.</summary>
    public KeyDraft Gathered(int energy) => With(new ZoneEnergyCostConfig { Cost = energy }).Worth(Economy.CoinsPerEnergy * energy);
}
