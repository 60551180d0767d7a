/*
 * Turns a dictionary or list into a header with its count, then one line per entry in enumeration
 * order. A null collection gives the text "null".
 */
namespace Pallmere.Shared.Utils;

/// <summary>Converts collections into texts for a log.</summary>
public static class CollectionTexts
{
    public static string ToStringKeyValue<TKey, TValue>(this IReadOnlyDictionary<TKey, TValue>? dictionary) => dictionary == null
        ? "null"
        : Lines($"Count: {dictionary.Count} Type: {dictionary.GetType().GetFriendlyName()}",
            dictionary.Select(static entry => $"Key: {entry.Key} Value: {entry.Value}"));

    public static string ToValueString<T>(this IReadOnlyList<T>? list) =>
        list == null ? "null" : Lines($"Count: {list.Count}", list.Select(static (item, i) => $"[{i}] {item}"));

    /// <summary>
    /// The last line also ends with a break, so an empty list gives "Count: 0" and a break.
    /// </summary>
    private static string Lines(string header, IEnumerable<string> lines) =>
        string.Concat(lines.Prepend(header).Select(static line => line + Environment.NewLine));
}
