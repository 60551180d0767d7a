namespace Pallmere.Play.Tests;

internal static class Seeds
{
    /// <summary>For a long search by hand: MONKEY_SEEDS=100-399 runs those in place of the few that every build runs.</summary>
    public static TheoryData<int> Or(params int[] usual) =>
        Environment.GetEnvironmentVariable("MONKEY_SEEDS")?.Split('-').Select(int.Parse).ToArray() is [var first, var last]
            ? [.. Enumerable.Range(first, last - first + 1)]
            : [.. usual];
}
