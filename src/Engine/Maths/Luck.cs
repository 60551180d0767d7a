namespace Pallmere.Engine.Maths;

/// <summary>
/// Random numbers for looks and sounds, for the main thread only. Each start seeds them from the clock, so a test that starts at a fixed
/// date always gets the same ones.
/// </summary>
public static class Luck
{
    public static Random Dice { get; private set; } = new(0);

    internal static void Seed(DateTime date) => Dice = new Random(date.Ticks.GetHashCode());
}
