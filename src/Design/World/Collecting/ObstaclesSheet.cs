namespace Pallmere.Design;

public static partial class NewKeys
{
    public static readonly Key Roots = NewKey();
    public static readonly Key TallGrass = NewKey(), ReedBed = NewKey(), TwigPile = NewKey(), RootPatch = NewKey();
    public static readonly Key GreatRock = NewKey(), Snowdrift = NewKey();
    public static readonly Key BushSmall = NewKey(), BushLarge = NewKey(), Bramble = NewKey();
    public static readonly Key TreeStump = NewKey(), AshTreeMedium = NewKey(), AshTreeLarge = NewKey(), PineTreeLarge = NewKey();
    public static readonly Key StoneSmall = NewKey(), StoneLarge = NewKey(), ClaySmall = NewKey(), SandSmall = NewKey(),
        SandLarge = NewKey();
}

internal sealed class ObstaclesSheet : ISheet
{
    /// <summary>The letters of the obstacles on every map that doesn't use them for something else.</summary>
    private static readonly (char Letter, Piece)[] Legend =
    [
        ('g', LongGrass), ('G', TallGrass), ('e', ReedBed), ('w', TwigPile), ('b', BushSmall), ('m', CommonBushMedium001), ('D', BushLarge),
        ('X', Bramble), ('n', TreeStump), ('l', FallenTree), ('t', AshTreeSmall), ('r', AshTreeMedium), ('R', AshTreeLarge),
        ('p', PineTreeSmall), ('N', PineTreeLarge), ('s', StoneSmall), ('o', StoneMedium002), ('Q', StoneLarge),
        ('c', ClaySmall), ('Z', ClayMedium001), ('d', SandSmall), ('J', SandLarge),
    ];

    /// <summary>
    /// Returns a stage's own letters with those of the obstacles. Where both have the same letter, the stage's own counts.
    /// </summary>
    public static (char, Piece)[] LegendWith(params (char Letter, Piece)[] own) =>
        [.. own, .. Legend.ExceptBy(own.Select(static piece => piece.Letter), static obstacle => obstacle.Letter)];

    public void Write()
    {
        Gather(Grass, energy: 1, (LongGrass, (2, 2), 2, 0.6f), (TallGrass, (3, 3), 3, 0.9f), (ReedBed, (3, 3), 4, 1.4f));
        Gather(DryTwigs, energy: 1,
            (TwigPile, (2, 2), 2, 0.4f), (BushSmall, (2, 2), 2, 0.8f), (CommonBushMedium001, (3, 3), 3, 1.2f),
            (BushLarge, (4, 4), 5, 1.6f), (Bramble, (4, 4), 6, 1.3f));
        Gather(WoodLogs, energy: 2,
            (TreeStump, (2, 2), 1, 0.5f), (FallenTree, (4, 2), 3, 0.6f), (AshTreeSmall, (2, 2), 2, 2.5f), (AshTreeMedium, (3, 3), 3, 3.4f),
            (AshTreeLarge, (4, 4), 4, 4.5f), (PineTreeSmall, (2, 2), 2, 2.6f), (PineTreeLarge, (4, 4), 4, 4.8f));
        Gather(Stones, energy: 2, (StoneSmall, (2, 2), 1, 0.5f), (StoneMedium002, (3, 3), 2, 0.9f), (StoneLarge, (4, 4), 4, 1.3f));
        Gather(Clay, energy: 2, (ClaySmall, (2, 2), 2, 0.5f), (ClayMedium001, (4, 4), 4, 0.9f));
        Gather(Sand, energy: 2, (SandSmall, (2, 2), 2, 0.4f), (SandLarge, (4, 4), 4, 0.8f));
        Gather(Roots, energy: 1, (RootPatch, (2, 2), 2, 0.5f)).StoredIn(StageInventory);

        // These obstacles cost more energy than their goods are worth.
        Obstacle(Snowdrift, size: (3, 3), energy: 6, 1 * Roots).Height(0.9f);
        Thing(GreatRock, ZoneArchetype.MultiCollectable, size: (6, 6)).Height(2.6f)
            .With(LootOf(GreatRock, energy: 12, 5 * Stones, 12 * CharacterXp))
            .With(new ZoneMultiCollectableConfig { LifeTimeProductionLimit = 4 });
    }

    /// <summary>Declares a resource and the obstacles that give it. Each obstacle costs as much energy as its goods are worth.</summary>
    private static KeyDraft Gather(Key resource, int energy, params (Key Key, (int X, int Y) Size, int Yield, float Height)[] obstacles)
    {
        foreach (var (key, size, yield, height) in obstacles)
            Obstacle(key, size, energy * yield, yield * resource).Height(height);
        return Resource(resource).Gathered(energy);
    }
}
