namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Deco_Fence = NewKey(), Deco_StoneWall = NewKey(), Deco_Signpost = NewKey(), Deco_LampPost = NewKey();
    public static readonly Key Deco_Barrel = NewKey(), Deco_HayBale = NewKey(), Deco_Haystack = NewKey(), Deco_Woodpile = NewKey();
    public static readonly Key Deco_Bench = NewKey(), Deco_Wheelbarrow = NewKey(), Deco_Cart = NewKey(), Deco_Laundry = NewKey();
    public static readonly Key Deco_Beehive = NewKey(), Deco_BirdBath = NewKey(), Deco_RoseArch = NewKey();
    public static readonly Key Deco_AppleTree = NewKey(), Deco_CherryTree = NewKey(), Deco_Oak = NewKey(), Deco_Willow = NewKey();
}

internal sealed class DecorationsSheet : ISheet
{
    public void Write()
    {
        Row(Ornament(Deco_Fence, size: (4, 1), price: 20, level: 3));
        Ornament(Deco_FlowerPotA3, size: (2, 2), price: 20, level: 3);
        Ornament(Deco_Barrel, size: (2, 2), price: 25, level: 3);
        Ornament(Deco_HayBale, size: (2, 2), price: 30, level: 3);
        Ornament(Deco_Signpost, size: (1, 1), price: 30, level: 3).Height(1.6f);
        Ornament(Deco_FlowerbedA3, size: (4, 2), price: 40, level: 3);
        Ornament(Deco_Bench, size: (3, 2), price: 50, level: 4);
        Ornament(Deco_ScareCrowA1, size: (2, 2), price: 60, level: 4).Height(2);
        LevelGives(4, 1 * Deco_ScareCrowA1);
        Ornament(Deco_Woodpile, size: (3, 2), price: 60, level: 5);
        Ornament(Deco_Wheelbarrow, size: (2, 3), price: 70, level: 5);
        Ornament(Deco_LampPost, size: (1, 1), price: 80, level: 6).Height(2.4f);
        Ornament(Deco_FlowerbedA5, size: (4, 4), price: 90, level: 7);
        Ornament(Deco_Beehive, size: (2, 2), price: 100, level: 8);
        Row(Ornament(Deco_StoneWall, size: (4, 1), price: 40, level: 9));
        Ornament(Deco_BirdBath, size: (2, 2), price: 120, level: 9);
        Ornament(Deco_Laundry, size: (6, 2), price: 140, level: 10).Height(1.8f);
        Ornament(Deco_Haystack, size: (4, 4), price: 160, level: 11);
        Ornament(Deco_AppleTree, size: (3, 3), price: 200, level: 12).Height(3.5f);
        Ornament(Deco_Cart, size: (3, 5), price: 250, level: 13);
        Ornament(Deco_RoseArch, size: (4, 2), price: 280, level: 14).Height(2.4f);
        Ornament(Deco_CherryTree, size: (3, 3), price: 300, level: 15).Height(3.5f);
        Ornament(Deco_Willow, size: (4, 4), price: 400, level: 16).Height(4);
        Ornament(Deco_Oak, size: (4, 4), price: 500, level: 18).Height(4.5f);

        // The first statue is a gift. After the story it is one of the expensive decorations; the others are in the sheets of the events.
        Ornament(Deco_ChickenStatueGold, size: (3, 3), price: 50000, level: 28).Height(2.2f);
        LevelGives(Economy.LastLevel, 1 * Deco_ChickenStatueGold);
    }

    /// <summary>Lets the player place several pieces in a row.</summary>
    private static void Row(KeyDraft piece) => piece.Change((ZoneFootprintConfig x) => x with { ConsecutiveConstruction = true });
}
