namespace Pallmere.Play.Tests;

internal static class Seeds
{
    /// <summary>
    /// The seeds from the environment, for a long search: MONKEY_SEEDS=100-399 runs these instead of the few that every build runs.
    /// </summary>
    private static readonly int[]? Chosen = Environment.GetEnvironmentVariable("MONKEY_SEEDS")?.Split('-').Select(int.Parse).ToArray();

    public static bool AreChosen => Chosen != null;

    public static TheoryData<int> Or(params int[] usual) =>
        Chosen is [var first, var last] ? [.. Enumerable.Range(first, last - first + 1)] : [.. usual];
}
