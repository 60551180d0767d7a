namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Declares a good that can be stored, sold, and bought with diamonds. By default it is worth 2 coins.</summary>
    public static KeyDraft Item(Key key, ZoneArchetype archetype, Key storage) => Declare(key, archetype)
        .WithDefault(new ZoneStorageItemConfig { StorageBuilding = storage })
        .WithDefault(SalePriceOf(key, value: 2))
        .WithDefault(DiamondPriceOf(key, value: 2));

    /// <summary>Declares a resource that is gathered and not produced.</summary>
    public static KeyDraft Resource(Key key) => Item(key, ZoneArchetype.ResourceType, Barn).In(Group.Resources);

    /// <summary>Returns the price. The storage screen only lets the player sell items with an occurrence.</summary>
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
    /// <summary>Sets the value in coins. The price for selling it and the price in diamonds are calculated from it.</summary>
    public KeyDraft Worth(int value) => With(SalePriceOf(Key, value)).With(DiamondPriceOf(Key, value));

    /// <summary>Prevents the player from selling the item. This is for items that the story only gives once.</summary>
    public KeyDraft Unsellable() => Change((ZoneMarketPriceConfig x) => x with { SellPrice = 0, MarketOccurence = 0 });

    public KeyDraft StoredIn(Key storage) => With(new ZoneStorageItemConfig { StorageBuilding = storage });
}
