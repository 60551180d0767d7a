namespace Pallmere.Shared.Utils;

[Spare]
public static class Arrangements
{
    /// <summary>
    /// Returns all orders of the items, or nothing if there are no items. Each order is the same array, rearranged, so copy it to keep it.
    /// </summary>
    public static IEnumerable<T[]> EnumerateAll<T>(T[] items)
    {
        foreach (var order in Permute([.. items], 0))
            yield return order;

        static IEnumerable<T[]> Permute(T[] list, int first)
        {
            if (first == list.Length - 1)
            {
                yield return list;
                yield break;
            }

            for (var i = first; i < list.Length; i++)
            {
                (list[first], list[i]) = (list[i], list[first]);
                foreach (var order in Permute(list, first + 1))
                    yield return order;
                (list[first], list[i]) = (list[i], list[first]);
            }
        }
    }

    /// <summary>Returns all subsets. The full set comes first and the empty one last.</summary>
    public static IEnumerable<IEnumerable<T>> SubSetsOf<T>(IEnumerable<T> source) => source.Reverse().Aggregate(
        (IEnumerable<IEnumerable<T>>)[[]], static (rest, item) => rest.Select(subset => subset.Prepend(item)).Concat(rest));
}
