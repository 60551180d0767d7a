namespace Pallmere.Design;

public static class Chains
{
    public static readonly Chain Drawer = new(Producer: 1, Number: 0, Tiers: 2);

    /// <summary>A chain of nail, hinge, mallet, saw, plane and tool chest.</summary>
    public static readonly Chain Tools = new(Producer: 1, Number: 1, Tiers: 6);

    /// <summary>A chain of match, candle, oil lamp, chandelier and beacon.</summary>
    public static readonly Chain Lights = new(Producer: 1, Number: 2, Tiers: 5);

    public static readonly Chain Hamper = new(Producer: 2, Number: 0, Tiers: 2);

    /// <summary>A chain of spoon, cup, jug, teapot, tureen and tea set.</summary>
    public static readonly Chain Crockery = new(Producer: 2, Number: 1, Tiers: 6);

    public static readonly Chain Pot = new(Producer: 3, Number: 0, Tiers: 1);

    /// <summary>A chain of seed, sprout, posy and wreath.</summary>
    public static readonly Chain Flowers = new(Producer: 3, Number: 1, Tiers: 4);

    public static readonly Chain SewingBasket = new(Producer: 4, Number: 0, Tiers: 2);

    /// <summary>A chain of thread, patch, scarf, quilt, bunting and flag.</summary>
    public static readonly Chain Needlework = new(Producer: 4, Number: 1, Tiers: 6);

    public static readonly Chain Parcel = new(Producer: 5, Number: 0, Tiers: 1);
    public static readonly Chain Coins = new(Producer: 5, Number: 1, Tiers: 3);
    public static readonly Chain Sparks = new(Producer: 5, Number: 2, Tiers: 3);
    public static readonly Chain Diamonds = new(Producer: 5, Number: 3, Tiers: 2);

    public static readonly Chain BoxKey = new(Producer: 6, Number: 0, Tiers: 1);
    public static readonly Chain LockedBox = new(Producer: 6, Number: 1, Tiers: 1);

    public static readonly IReadOnlyList<Chain> All =
    [
        Drawer, Tools, Lights, Hamper, Crockery, Pot, Flowers, SewingBasket, Needlework, Parcel, Coins, Sparks, Diamonds, BoxKey, LockedBox,
    ];
}
