namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key WoodenChest = NewKey();
    public static readonly Key SilverChest = NewKey();
    public static readonly Key GiftBox = NewKey();
}

internal sealed class TreasuresSheet : ISheet
{
    public void Write()
    {
        Treasure(WoodenChest, ZoneArchetype.TreasureChest, (3, 2), 40 * SoftCurrency, 10 * Energy);
        Treasure(SilverChest, ZoneArchetype.TreasureChest, (3, 2), 80 * SoftCurrency, 3 * HardCurrency);
        Treasure(GiftBox, ZoneArchetype.GiftableTreasure, (2, 2), 25 * SoftCurrency, 5 * Energy);

        var gap = StageNamed("HazelGap");
        gap.Put(Placed(WoodenChest, "FirstChest"), 12, 11);
        gap.Put(Placed(GiftBox, "Gift"), 17, 2);
        gap.Put(Placed(SilverChest, "HiddenChest"), 36, 2);
    }

    private static void Treasure(Key key, ZoneArchetype archetype, (int X, int Y) size, params ZoneIntData[] loot) =>
        Thing(key, archetype, size).With(LootOf(key, energy: 0, loot)).Height(1.1f);
}
