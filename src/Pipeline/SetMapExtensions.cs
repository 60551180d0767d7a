/*
 * Collects values in one set per key: the set is created at the key's first value, and a repeated
 * value changes nothing.
 */
namespace Pallmere.Pipeline;

internal static class SetMapExtensions
{
    public static void AddTo<TKey, TValue>(this Dictionary<TKey, HashSet<TValue>> map, TKey key, TValue value) where TKey : notnull
    {
        if (!map.TryGetValue(key, out var values))
            map.Add(key, values = []);
        values.Add(value);
    }
}
