namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WoodenChest = NewKey();
    public static readonly Key SilverChest = NewKey();
    public static readonly Key GiftBox = NewKey();
    public static readonly Key LockedChest = NewKey();
    public static readonly Key ChestKey = NewKey();
}

internal sealed class TreasuresSheet : ISheet
{
    public void Write()
    {
        Item(ChestKey, ZoneArchetype.Consumable, Special).Worth(200).Level(1).Unsellable();
        Treasure(WoodenChest, ZoneArchetype.TreasureChest, (3, 2), 40 * SoftCurrency, 10 * Energy, 1 * ChestKey);
        Treasure(SilverChest, ZoneArchetype.TreasureChest, (3, 2), 80 * SoftCurrency, 3 * HardCurrency);
        Treasure(GiftBox, ZoneArchetype.GiftableTreasure, (2, 2), 25 * SoftCurrency, 5 * Energy);
        Treasure(LockedChest, ZoneArchetype.LockableTreasure, (3, 2), 120 * SoftCurrency, 5 * HardCurrency)
            .With(new ZoneLockableTreasureConfig { RequiredKeys = [1 * ChestKey] });

        var gap = StageNamed("HazelGap");
        gap.Put(Placed(WoodenChest, "FirstChest"), 12, 11);
        gap.Put(Placed(GiftBox, "Gift"), 17, 2);
        gap.Put(Placed(LockedChest, "LockedChest"), 9, 3);
        gap.Put(Placed(SilverChest, "HiddenChest"), 36, 2);
    }

    private static KeyDraft Treasure(Key key, ZoneArchetype archetype, (int X, int Y) size, params ZoneIntData[] loot) =>
        Thing(key, archetype, size).With(LootOf(key, energy: 0, loot)).Height(1.1f);
}
