using static Modules.GameEnums.ZoneTypeNames;

namespace Modules.ZoneSimulation.Logic;

public static class MergeChain
{
    /// <summary>The items that follow one after another. Design data that runs in a circle ends at the first item seen before.</summary>
    public static IEnumerable<Key> After(Key start, Func<Key, Key?> next)
    {
        HashSet<Key> seen = [start];
        for (var item = next(start); item is { } found && seen.Add(found); item = next(found))
            yield return found;
    }
}
