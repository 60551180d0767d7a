namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Something that is stored, sold and bought with diamonds. It is worth 2 coins unless it says otherwise.</summary>
    public static KeyDraft Item(Key key, ZoneArchetype archetype, Key storage) => Declare(key, archetype)
        .WithDefault(new ZoneStorageItemConfig { StorageBuilding = storage })
        .WithDefault(SalePriceOf(key, value: 2))
        .WithDefault(DiamondPriceOf(key, value: 2));

    /// <summary>What is gathered, not made.</summary>
    public static KeyDraft Resource(Key key) => Item(key, ZoneArchetype.ResourceType, Barn).In(Group.Resources);

    /// <summary>The storage screen offers to sell only what has an occurrence.</summary>
    public static ZoneMarketPriceConfig SalePriceOf(Key key, int value) =>
        new() { ZoneType = key, SellPrice = Math.Max(1, value / 2), MarketOccurence = 1 };

    public static ZoneHardCurrencyConversionConfig DiamondPriceOf(Key key, int value) => new()
    {
        ZoneType = key,
        ResourceConversionRate = Math.Max(1, value / 20),
        ResourceQuestsConversionRate = Math.Max(1, value / 20),
        BatchSize = 1,
    };
}

public sealed partial class KeyDraft
{
    /// <summary>In coins. What selling pays and what a missing one costs in diamonds follow from it.</summary>
    public KeyDraft Worth(int value) => With(SalePriceOf(Key, value)).With(DiamondPriceOf(Key, value));

    /// <summary>For what the story hands out only once.</summary>
    public KeyDraft Unsellable() => Change((ZoneMarketPriceConfig x) => x with { SellPrice = 0, MarketOccurence = 0 });

    public KeyDraft StoredIn(Key storage) => With(new ZoneStorageItemConfig { StorageBuilding = storage });
}
