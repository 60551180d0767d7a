namespace Pallmere.Design;

public static partial class Words
{
    /// <summary>Declares a building that the player can buy any number of times for the same price.</summary>
    /// <param name="level">The level that unlocks it, or 0 if a quest does.</param>
    public static KeyDraft Building(Key key, ZoneArchetype archetype, (int X, int Y) size, int price, int level) =>
        Thing(key, archetype, size).In(Group.Buildings)
            .WithDefault(FootprintOf(key, size) with { CanBeMoved = true, RotationType = RotationConfiguration.Full })
            .WithDefault(
                new ZoneConstructionConfig { ShowInBuildMenuScreen = true, ShowInLevelUpScreen = true, BuildMenuOrderIndex = level })
            .WithDefault(new ZonePricingConfig { Prices = [new() { Costs = [price * SoftCurrency] }], IsPriceIncremental = true })
            .WithDefault(UnlockOf(key, level == 0 ? [] : [level]));

    /// <summary>Declares a building that has a fixed place on the map and opens a screen.</summary>
    public static KeyDraft Service(Key key, (int X, int Y) size) =>
        Thing(key, ZoneArchetype.ServiceBuilding, size).In(Group.ServiceBuildings);

    /// <summary>Declares a decoration. The player can move it, store it and place it again.</summary>
    public static KeyDraft Ornament(Key key, (int X, int Y) size, int price, int level) =>
        Building(key, ZoneArchetype.Decoration, size, price, level).In(Group.Decorations)
            .Change((ZoneFootprintConfig x) => x with { CanBeRemoved = true });
}

public sealed partial class KeyDraft
{
    /// <summary>
    /// Sets the prices of the first building, the second and so on. The player can't buy more buildings than there are prices.
    /// </summary>
    public KeyDraft Prices(params IEnumerable<int> coins) =>
        With(new ZonePricingConfig { Prices = [.. coins.Select(price => new ZonePriceInfo { Costs = [price * SoftCurrency] })] });

    /// <summary>
    /// Lets the player own one more at each of the levels. Each costs more than the one before, and those that exist from the beginning
    /// aren't counted.
    /// </summary>
    public KeyDraft Several(int firstPrice, int given, params int[] levels) => Level(levels).Limited()
        // There is one additional price, because the build menu shows the next price even if no more can be bought.
        .Prices(Enumerable.Range(0, levels.Length + 1).Select(owned => Economy.NextPrice(firstPrice, Math.Max(0, owned - given))));

    /// <summary>Shows the building in the build menu only while the player has one to place.</summary>
    public KeyDraft NotForSale() => Change((ZoneConstructionConfig x) => x with { CannotBeBought = true, ShowInLevelUpScreen = false });

    /// <summary>Sets the steps in which the building is built, or repaired if a map contains it unfinished.</summary>
    public KeyDraft BuiltInSteps(ZoneIntData rewardOfEach, params ZoneIntData[][] materials) => With(new ZoneConstructionStepsConfig
    {
        Steps = [.. materials.Select(step => new ZoneConstructionStepConfig { Reward = rewardOfEach, RequiredMaterials = [.. step] })],
    });
}
