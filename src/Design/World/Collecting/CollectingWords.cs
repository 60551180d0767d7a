namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>What the player clears with energy. Beside its loot it gives one experience for each energy.</summary>
    public static KeyDraft Obstacle(Key key, (int X, int Y) size, int energy, params ZoneIntData[] loot) =>
        Thing(key, ZoneArchetype.Collectable, size)
            .In(Group.Collectables)
            .WithDefault(LootOf(key, energy, [.. loot, energy * CharacterXp]));

    /// <summary>Always the same amounts.</summary>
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
    /// <summary>The energy that one of this resource stands for in an obstacle's loot.</summary>
    public KeyDraft Gathered(int energy) => With(new ZoneEnergyCostConfig { Cost = energy }).Worth(Economy.CoinsPerEnergy * energy);
}
