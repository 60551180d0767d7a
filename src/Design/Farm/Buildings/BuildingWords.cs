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
}

public sealed partial class KeyDraft
{
    /// <summary>The coins for the first, the second and so on. No more can be bought than there are prices.</summary>
    public KeyDraft Prices(params IEnumerable<int> coins) =>
        With(new ZonePricingConfig { Prices = [.. coins.Select(price => new ZonePriceInfo { Costs = [price * SoftCurrency] })] });
}
