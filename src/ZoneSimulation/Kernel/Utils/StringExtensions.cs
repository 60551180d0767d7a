/*
 * Edits and cuts strings by ordinal comparison, independent of culture. The Try methods search for
 * the last occurrence and return whether they found one.
 */
using System.Diagnostics.CodeAnalysis;

namespace Modules.ZoneSimulation.Utils;

public static class StringExtensions
{
    /// <summary>
    /// The string needs at least one character, since an empty one throws.
    /// </summary>
    public static string ToFirstUpperChar(this string value) => char.ToUpperInvariant(value[0]) + value[1..];

    public static bool TryReplaceLastOccurrence(this string source, string find, string replace, out string result)
    {
        var position = source.LastIndexOf(find, StringComparison.Ordinal);
        // Replacing "_" with "-" turns "a_b_c" into "a_b-c". Without a match, the result is the
        // source itself.
        result = position < 0 ? source : source.Remove(position, find.Length).Insert(position, replace);
        return position >= 0;
    }

    public static bool TryGetValueAfterLastOccurrence(this string source, string find, [NotNullWhen(true)] out string? result)
    {
        var position = source.LastIndexOf(find, StringComparison.Ordinal);
        // For "a/b/c" and "/", this gives "c". A match at the very end gives an empty string, not
        // null.
        result = position < 0 ? null : source[(position + find.Length)..];
        return position >= 0;
    }
}
