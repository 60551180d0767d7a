/*
 * Keeps a two-way assignment between keys and classes in a pair of dictionaries, one for each
 * direction. The usual constructor derives both from a list of keys per class, so they agree.
 * Nothing changes them afterwards.
 */
namespace Modules.GameEnums;

/// <summary>Assigns keys to classes. Each key belongs to at most one.</summary>
public interface IGenericLookUpCache<TKey, TValue>
{
    bool TryGetValue(TKey key, out TValue value);

    /// <summary>
    /// The implementation below throws KeyNotFoundException for a class without an entry.
    /// </summary>
    IEnumerable<TKey> GetKeys(TValue value);
}

public sealed class GenericLookUpCache<TKey, TValue> : IGenericLookUpCache<TKey, TValue>
    where TKey : notnull
    where TValue : notnull
{
    private readonly Dictionary<TKey, TValue> _typeLookup;
    private readonly Dictionary<TValue, IEnumerable<TKey>> _typeLookupList;

    public GenericLookUpCache(IReadOnlyDictionary<TValue, TKey[]> members)
    {
        // Flattens the lists, so A = [1, 2] becomes 1 → A and 2 → A. A key listed twice makes
        // ToDictionary throw.
        _typeLookup = members
            .SelectMany(pair => pair.Value, (pair, member) => (pair.Key, member))
            .ToDictionary(pair => pair.member, pair => pair.Key);
        _typeLookupList = members.ToDictionary(pair => pair.Key, IEnumerable<TKey> (pair) => pair.Value);
    }

    /// <summary>
    /// Takes both dictionaries as they are, so the caller must make sure that they match.
    /// </summary>
    public GenericLookUpCache(Dictionary<TKey, TValue> typeLookup, Dictionary<TValue, IEnumerable<TKey>> typeLookupList)
    {
        _typeLookup = typeLookup;
        _typeLookupList = typeLookupList;
    }

    public bool TryGetValue(TKey key, out TValue value) => _typeLookup.TryGetValue(key, out value!);

    public IEnumerable<TKey> GetKeys(TValue value) => _typeLookupList[value];
}
