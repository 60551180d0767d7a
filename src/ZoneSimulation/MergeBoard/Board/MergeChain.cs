namespace Modules.ZoneSimulation.Logic;

public static class MergeChain
{
    /// <summary>
    /// Returns the items that follow one in its chain, without that one. If the design data contain a circle, it ends at the first item that
    /// would be repeated.
    /// </summary>
    public static IEnumerable<Key> After(Key start, Func<Key, Key?> next)
    {
        HashSet<Key> seen = [start];
        for (var item = next(start); item is { } found && seen.Add(found); item = next(found))
            yield return found;
    }
}
