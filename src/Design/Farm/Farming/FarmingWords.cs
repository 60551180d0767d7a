namespace Pallmere.Design;

public static partial class Words
{
    /// <param name="seed">The price in coins for sowing a plot.</param>
    public static KeyDraft Crop(Key crop, int seed, int seconds, int yield, int level, Key on = FarmPlot) =>
        Recipe(crop, on, seconds, seed * SoftCurrency).In(Group.Crops).StoredIn(Silo).Yields(yield).Level(level).HurriedBy(Fertilizer);
}
