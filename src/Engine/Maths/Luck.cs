namespace Pallmere.Engine.Maths;

/// <summary>
/// Chance for looks and sounds, on the main thread. Each start seeds it from the clock, so a play that starts at a fixed date repeats.
/// </summary>
public static class Luck
{
    public static Random Dice { get; private set; } = new(0);

    internal static void Seed(DateTime date) => Dice = new Random(date.Ticks.GetHashCode());
}
