namespace Modules.ZoneSimulation.Utils;

/// <summary>
/// Simple loops over lists. Note that <c>All</c> and <c>Any</c> always call the predicate for every element, because it may draw random
/// numbers. It may also replace elements of the list, so the loops use indices.
/// </summary>
public static class ListExtensions
{
    public static bool All<T>(this List<T> list, Func<T, bool> predicate)
    {
        var result = true;
        for (var i = 0; i < list.Count; i++)
            result &= predicate(list[i]);

        return result;
    }

    public static bool Any<T>(this List<T> list, Func<T, bool> predicate)
    {
        var result = false;
        for (var i = 0; i < list.Count; i++)
            result |= predicate(list[i]);

        return result;
    }

    public static bool Contains<T>(this List<T> list, Func<T, bool> func) => list.FindIndexReadOnly(func) >= 0;

    public static bool ContainsReadOnly<T>(this IReadOnlyList<T> list, Func<T, bool> func) => list.FindIndexReadOnly(func) >= 0;

    public static int Count<T>(this List<T> list, Func<T, bool> cb)
    {
        var count = 0;
        for (var i = 0; i < list.Count; i++)
            count += cb(list[i]) ? 1 : 0;

        return count;
    }

    /// <summary>Adds the numbers. An overflow wraps around, whereas the framework's own method throws.</summary>
    public static int Sum(this List<int> list) => list.Sum(FunctionUtils.Identity);

    /// <inheritdoc cref="Sum(List{int})"/>
    public static int Sum<T>(this List<T> list, Func<T, int> mapFunc)
    {
        var sum = 0;
        foreach (var element in list)
            sum += mapFunc(element);

        return sum;
    }

    /// <summary>The first match, or the default value.</summary>
    public static T? ReadOnlyFind<T>(this IReadOnlyList<T> list, Func<T, bool> searchFunction)
    {
        var index = list.FindIndexReadOnly(searchFunction);
        return index < 0 ? default : list[index];
    }

    public static int FindIndexReadOnly<T>(this IReadOnlyList<T> list, Func<T, bool> searchFunction)
    {
        for (var i = 0; i < list.Count; i++)
        {
            if (searchFunction(list[i]))
                return i;
        }

        return -1;
    }

    public static bool TryFindIndex<T>(this List<T> list, Func<T, bool> searchFunction, out int index) =>
        list.TryFindIndexReadOnly(searchFunction, out index);

    public static bool TryFindIndexReadOnly<T>(this IReadOnlyList<T> list, Func<T, bool> searchFunction, out int index)
    {
        index = list.FindIndexReadOnly(searchFunction);
        return index >= 0;
    }

    public static int IndexOfReadOnly<T>(this IReadOnlyList<T> list, T item) =>
        list.FindIndexReadOnly(element => EqualityComparer<T>.Default.Equals(element, item));

    /// <summary>The first index in a sorted list whose element isn't less than the value, or -1.</summary>
    public static int BinarySearchRangeIndex(this List<int> list, int value)
    {
        var low = 0;
        var high = list.Count;
        while (low < high)
        {
            var middle = (low + high) / 2;
            if (list[middle] < value)
                low = middle + 1;
            else
                high = middle;
        }

        return low < list.Count ? low : -1;
    }

    /// <summary>The first element, or the default value of an empty list.</summary>
    public static T? GetFirst<T>(this List<T> list) => list.Count > 0 ? list[0] : default;

    /// <summary>The last element, or the default value of an empty list.</summary>
    public static T? GetLast<T>(this List<T> list) => list.Count > 0 ? list[^1] : default;

    public static T Last<T>(this List<T> list) => list[^1];

    public static T Last<T>(this IReadOnlyList<T> list) => list[list.Count - 1];

    public static List<T> ReadOnlyFindAll<T>(this IReadOnlyList<T> list, Func<T, bool> searchFunction)
    {
        var matches = new List<T>();
        for (var i = 0; i < list.Count; i++)
        {
            var element = list[i];
            if (searchFunction(element))
                matches.Add(element);
        }

        return matches;
    }

    public static List<T> FilteredList<T>(this IEnumerable<T> source, Func<T, bool> searchFunction)
    {
        var matches = new List<T>();
        foreach (var element in source)
        {
            if (searchFunction(element))
                matches.Add(element);
        }

        return matches;
    }

    public static List<T> Where<T>(this IReadOnlyList<T> list, Func<T, bool> mapFunc) => list.ReadOnlyFindAll(mapFunc);

    /// <summary>Converts each element. If the list is null, the result is empty.</summary>
    public static List<TResult> Select<T, TResult>(this List<T>? list, Func<T, TResult> mapFunc)
    {
        var result = new List<TResult>(list?.Count ?? 0);
        for (var i = 0; i < list?.Count; i++)
            result.Add(mapFunc(list[i]));

        return result;
    }

    /// <inheritdoc cref="Select{T, TResult}(List{T}, Func{T, TResult})"/>
    public static List<TResult> SelectWithNullCheck<T, TResult>(this List<T>? list, Func<T, TResult> mapFunc) => list.Select(mapFunc);

    public static List<TResult> Select<T, TResult>(this IReadOnlyList<T> list, Func<T, TResult> mapFunc)
    {
        var result = new List<TResult>(list.Count);
        for (var i = 0; i < list.Count; i++)
            result.Add(mapFunc(list[i]));

        return result;
    }

    public static List<TResult> SelectMany<T, TResult>(this List<T> list, Func<T, List<TResult>> mapFunc)
    {
        var result = new List<TResult>();
        for (var i = 0; i < list.Count; i++)
            result.AddRange(mapFunc(list[i]));

        return result;
    }

    public static T[] Clone<T>(this List<T> list) => list.ToArray();

    public static List<int> Range(int start, int excludedEnd)
    {
        var range = new List<int>(excludedEnd - start);
        for (var i = start; i < excludedEnd; i++)
            range.Add(i);

        return range;
    }

    public static string Join(this List<string> list, string separator) => string.Join(separator, list);

    public static string ToDetailedString<T>(this List<T>? list) => list == null ? "null" : string.Join(", ", list);

    /// <summary>Removes the first match. If there is none, it removes the default value if the list contains that.</summary>
    public static bool Remove<T>(this List<T> list, Func<T, bool> searchFunction) => list.Remove(list.ReadOnlyFind(searchFunction)!);

    /// <summary>Adds the item if it isn't in the list yet, or removes it.</summary>
    public static void Toggle<T>(this List<T> list, T item, bool add)
    {
        if (!add)
            list.Remove(item);
        else if (!list.Contains(item))
            list.Add(item);
    }

    public static void Swap<T>(this List<T> list, int index1, int index2) => (list[index1], list[index2]) = (list[index2], list[index1]);

    public static void Swap<T>(this List<T> list, T item1, T item2) => list.Swap(list.IndexOf(item1), list.IndexOf(item2));

    /// <summary>Extends the list with default values up to this length. A longer list isn't changed.</summary>
    public static void SetLength<T>(this List<T?> list, int count)
    {
        while (list.Count < count)
            list.Add(default);
    }
}
