namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>What the build menu offers, as often as the player likes and always for the same coins.</summary>
    /// <param name="level">0 leaves it to a quest.</param>
    public static KeyDraft Building(Key key, ZoneArchetype archetype, (int X, int Y) size, int price, int level) =>
        Thing(key, archetype, size).In(Group.Buildings)
            .WithDefault(FootprintOf(key, size) with { CanBeMoved = true, RotationType = RotationConfiguration.Full })
            .WithDefault(
                new ZoneConstructionConfig { ShowInBuildMenuScreen = true, ShowInLevelUpScreen = true, BuildMenuOrderIndex = level })
            .WithDefault(new ZonePricingConfig { Prices = [new() { Costs = [price * SoftCurrency] }], IsPriceIncremental = true })
            .WithDefault(UnlockOf(key, level == 0 ? [] : [level]));

    /// <summary>Stands where the map puts it, and opens a screen.</summary>
    public static KeyDraft Service(Key key, (int X, int Y) size) =>
        Thing(key, ZoneArchetype.ServiceBuilding, size).In(Group.ServiceBuildings);

    /// <summary>Only looks good. It can be moved, put away and placed again.</summary>
    public static KeyDraft Ornament(Key key, (int X, int Y) size, int price, int level) =>
        Building(key, ZoneArchetype.Decoration, size, price, level).In(Group.Decorations)
            .Change((ZoneFootprintConfig x) => x with { CanBeRemoved = true });
}

public sealed partial class KeyDraft
{
    /// <summary>The coins for the first, the second and so on. No more can be bought than there are prices.</summary>
    public KeyDraft Prices(params IEnumerable<int> coins) =>
        With(new ZonePricingConfig { Prices = [.. coins.Select(price => new ZonePriceInfo { Costs = [price * SoftCurrency] })] });

    /// <summary>One may be owned for each of the levels. Each is dearer than the last, beginning after those that the map gives.</summary>
    public KeyDraft Several(int firstPrice, int given, params int[] levels) => Level(levels).Limited()
        // One price more, since the build menu shows the next one even when there is no next.
        .Prices(Enumerable.Range(0, levels.Length + 1).Select(owned => Economy.NextPrice(firstPrice, Math.Max(0, owned - given))));

    /// <summary>The build menu shows it only while the player has one to place.</summary>
    public KeyDraft NotForSale() => Change((ZoneConstructionConfig x) => x with { CannotBeBought = true, ShowInLevelUpScreen = false });

    /// <summary>The steps in which it is built, or repaired where a map places it unfinished.</summary>
    public KeyDraft BuiltInSteps(ZoneIntData rewardOfEach, params ZoneIntData[][] materials) => With(new ZoneConstructionStepsConfig
    {
        Steps = [.. materials.Select(step => new ZoneConstructionStepConfig { Reward = rewardOfEach, RequiredMaterials = [.. step] })],
    });
}
