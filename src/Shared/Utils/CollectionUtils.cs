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

/// <summary>Compares by a function. Equal values must have equal hash codes, unless they are arrays.</summary>
[Spare]
public sealed class LinqComparer<T>(Func<T?, T?, bool> compareFunction) : IEqualityComparer<T>
{
    public Func<T?, T?, bool> CompareFunction { get; set; } = compareFunction;

    public bool Equals(T? x, T? y) => CompareFunction(x, y);

    public int GetHashCode(T obj) => obj is null or Array ? 0 : obj.GetHashCode();
}

/// <summary>Converts collections into texts for a log.</summary>
public static class CollectionTexts
{
    public static string ToStringKeyValue<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? dictionary) => dictionary == null
        ? "null"
        : Lines($"Count: {dictionary.Count} Type: {dictionary.GetType().GetFriendlyName()}",
            dictionary.Select(static entry => $"Key: {entry.Key} Value: {entry.Value}"));

    public static string ToValueString<T>(this IReadOnlyList<T>? list) =>
        list == null ? "null" : Lines($"Count: {list.Count}", list.Select(static (item, i) => $"[{i}] {item}"));

    private static string Lines(string header, IEnumerable<string> lines) =>
        string.Concat(lines.Prepend(header).Select(static line => line + Environment.NewLine));
}
